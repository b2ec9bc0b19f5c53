/*
 * Loads the questions creators ask and keeps them by language outside the class, so opening the
 * page again in the same language needs no request.
 */
import { makeAutoObservable, observableRef } from 'mobx'
import { ask } from '../../../api'
import { type FAQModel, getCreatorFaq } from '../../../contract'
import { currentLocale } from '../../../i18n'

declare module '../../../navigation' {
  interface Routes {
    '/creatorClub': undefined
  }
}

/** Kept while the app runs, by its language. */
const known = new Map<string, readonly FAQModel[]>()

/** What creators ask, with the answers. */
export class CreatorClubLogic {
  questions: readonly FAQModel[] | null = known.get(currentLocale()) ?? null
  hasFailed = false
  readonly #gone: AbortSignal

  constructor(_: undefined, gone: AbortSignal) {
    this.#gone = gone
    makeAutoObservable(this, { questions: observableRef }, { autoBind: true })
    if (!this.questions) void this.load()
  }

  async load() {
    this.hasFailed = false
    // Taken before the wait, so the answer is filed under the language that was current when it
    // was asked for.
    const locale = currentLocale()
    const { result, data } = await ask(getCreatorFaq, {}, { signal: this.#gone })
    if (result) known.set(locale, data.faqList)
    this.loaded(result ? data.faqList : null)
  }

  /**
   * A method of its own because MobX doesn't count what follows an await as part of the action. A
   * failure keeps the questions already there.
   */
  loaded(questions: readonly FAQModel[] | null) {
    this.hasFailed = !questions
    if (questions) this.questions = questions
  }
}
