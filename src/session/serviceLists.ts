import { netRequest, newOperationId } from '../api'
import { type Account, perAccount } from '../common/account'
import { type Field, list, record, text } from '../common/record'
import type { Language } from '../i18n'
import { FeedbackConfigModel, OutfitModel, SelfiePromptModel } from '../models'
import { type Stored, stored } from '../storage'
import { languageChanged } from './language'

/** Lists that the service keeps. The device has them from last time. */
class ServiceList<T> {
  readonly #kept: Stored<T>
  readonly #ask: () => Promise<T | null>
  #loading: Promise<boolean> | null = null

  constructor(kept: Stored<T>, ask: () => Promise<T | null>) {
    this.#kept = kept
    this.#ask = ask
  }

  get value(): T {
    return this.#kept.get()
  }

  /** Asks once, however many want it; when that fails, the next one asks again. Tells whether it is up to date. */
  load(): Promise<boolean> {
    this.#loading ??= this.#load()
    return this.#loading
  }

  /** The next one asks again. */
  outdate() {
    this.#loading = null
  }

  async #load(): Promise<boolean> {
    const value = await this.#ask()
    if (value === null) this.outdate()
    else await this.#kept.set(value)
    return value !== null
  }
}

/** Words that neither a profile nor a character may hold. */
export const botInfoForbiddenWords = perAccount(
  ({ gone }) =>
    new ServiceList(stored('BOT_INFO_FORBIDDEN_WORDS', list(text())), async () => {
      const { result, data } = await netRequest.get('/character/info/forbiddenWords', {}, { signal: gone })
      return result ? record({ forbiddenWords: list(text()) }).read(data).forbiddenWords : null
    }),
)

/** What a user can complain about, for each kind of thing, in the app's language. */
export const feedbackConfig = perAccount(
  account => new ServiceList(stored('FEEDBACK_CONFIG', list(FeedbackConfigModel)), () => feedbackPages(account)),
)

languageChanged.on(() => feedbackConfig().outdate())

const pageSize = 20

async function feedbackPages({ gone }: Account): Promise<FeedbackConfigModel[] | null> {
  const all: FeedbackConfigModel[] = []
  for (let page = 1; ; page++) {
    const parameters = { operationId: newOperationId(), page, pageSize }
    const { result, data } = await netRequest.get('/user/feedback/config', parameters, { signal: gone })
    if (!result) return null
    const found = record({ list: list(FeedbackConfigModel) }).read(data).list
    all.push(...found)
    if (found.length < pageSize) return all
  }
}

const LanguageDataModel: Field<Language> = record({
  language: text(),
  languageCode: text(),
  languageLocalCode: text(),
  localTranslation: text(),
  languageI18n: text(),
})

/** The languages in which characters can answer. */
export const supportedLanguages = perAccount(
  ({ gone }) =>
    new ServiceList(stored('SUPPORTED_CHAT_LANGUAGES', list(LanguageDataModel)), async () => {
      const parameters = { operationId: newOperationId() }
      const { result, data } = await netRequest.get('/chat/supportedLang', parameters, { signal: gone })
      return result ? record({ languages: list(LanguageDataModel) }).read(data).languages : null
    }),
)

languageChanged.on(() => supportedLanguages().outdate())

const SelfieData = record({
  promptList: list(SelfiePromptModel),
  outfitList: list(OutfitModel),
  forbiddenWords: list(text()),
})

/** What pictures of a character can be made of, and the words that may not ask for them. */
export const selfieData = perAccount(
  ({ userId, gone }) =>
    new ServiceList(stored('SELFIE_PROMPT_LIST', SelfieData), async () => {
      const body = { operationID: newOperationId(), userId }
      const { result, data } = await netRequest.post('/img/prompt/list/v2', body, { signal: gone })
      return result ? SelfieData.read(data) : null
    }),
)
