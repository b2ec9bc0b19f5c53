/*
 * Lets the user pick a language and save it, for the app or for chats depending on `type`. Tapping
 * a row only changes `selectedCode`; `onTapSave` opens a sheet that does the saving, and the page
 * closes if that succeeds.
 */
import { makeAutoObservable } from 'mobx'
import { track } from '../../../common/track'
import { chatLanguages, currentLocale, findLanguage, type LocaleTag, locales } from '../../../i18n'
import type { Language } from '../../../models'
import { closePage } from '../../../navigation'
import { answerLanguage, answerLanguages, supportedLanguages } from '../../../session'
import { type LanguageType, showLanguageSheet } from './showLanguageSheet'

declare module '../../../navigation' {
  interface Routes {
    /** The language that characters answer in. */
    '/language': undefined
    /** The language of the app. */
    '/localLanguage': undefined
  }
}

/** Selects the language of the app, or the one that characters answer in. */
export class LanguageLogic {
  readonly type: LanguageType
  selectedCode: string
  /** The list of languages failed to load. */
  failed = false
  readonly #gone: AbortSignal

  constructor(type: LanguageType, gone: AbortSignal) {
    this.type = type
    this.#gone = gone
    // Needs `type` to be set already, as `current` depends on it.
    this.selectedCode = this.current.languageCode
    makeAutoObservable(this, {}, { autoBind: true })
    track(type === 'app' ? 'AppLanguageShow' : 'ChatLanguageShow')
    void this.load()
  }

  get current(): Language {
    return this.type === 'app' ? findLanguage(currentLocale()) : answerLanguage()
  }

  get languages(): Language[] {
    return this.type === 'app' ? appLanguages() : answerLanguages()
  }

  get canSave(): boolean {
    return this.selectedCode !== this.current.languageCode
  }

  onTapLanguageItem({ languageCode }: Language) {
    if (this.type === 'app') track('AppLanguageSwitchClick', { type: languageCode })
    this.selectedCode = languageCode
  }

  async onTapSave() {
    // Nothing is found, and nothing happens, if the list doesn't have the selected code, for
    // instance before it has loaded.
    const language = this.languages.find(({ languageCode }) => languageCode === this.selectedCode)
    if (language && (await showLanguageSheet(this.type, language))) closePage(this.#gone)
  }

  /**
   * Runs for both types, as the sheet looks into `answerLanguages()` for the app's language too.
   * Clearing `failed` first brings the dots back during a retry.
   */
  async load() {
    this.setFailed(false)
    this.setFailed(!(await supportedLanguages().load()))
  }

  setFailed(failed: boolean) {
    this.failed = failed
  }
}

/** The most common languages, listed first. */
const first = 'en es fr it pt de tr pl ru ar id zh-Hant ja ko th vi bg cs el fi hi hr hu lt nl ro sv uk no'

function appLanguages(): Language[] {
  const known = chatLanguages()
  // A set keeps the first place of a code that comes twice. If `locales` were en, sk and th, en
  // and th would stay where `first` has them and sk would follow at the end.
  const codes = new Set([...(first.split(' ') as LocaleTag[]), ...locales])
  // Relies on `chatLanguages()` having an entry for every code here.
  return [...codes].map(code => known.find(({ languageCode }) => languageCode === code)!)
}
