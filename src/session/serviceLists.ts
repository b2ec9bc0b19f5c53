import { ask } from '../api'
import { type Account, perAccount } from '../common/account'
import { list, packed, text } from '../common/record'
import {
  getChatLanguages,
  getFeedbackOptions,
  getForbiddenWords,
  getPictureIdeas,
  getTagGroups,
  UGCTagSuggestConfig,
} from '../contract'
import { FeedbackConfigModel, Language } from '../models'
import { type Stored, stored, storedPerUser } from '../storage'
import { languageChanged } from './language'

/** A list from the service, with the last copy kept on the device. */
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

  /**
   * Fetches the list once, however many callers there are; after a failure, the next call tries again. Returns whether
   * it is up to date.
   */
  load(): Promise<boolean> {
    this.#loading ??= this.#load()
    return this.#loading
  }

  /** Makes the next `load` fetch again. */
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

/** Words that are not allowed in profiles and characters. */
export const botInfoForbiddenWords = perAccount(
  ({ gone }) =>
    new ServiceList(stored('BOT_INFO_FORBIDDEN_WORDS', list(text())), async () => {
      const { result, data } = await ask(getForbiddenWords, {}, { signal: gone })
      return result ? data.forbiddenWords : null
    }),
)

/** Tags for characters, in groups. */
export const tagGroups = perAccount(
  account =>
    new ServiceList(storedPerUser('UGC_TAG_LIST_CONFIG', list(packed(UGCTagSuggestConfig)), { account }), async () => {
      const { result, data } = await ask(getTagGroups, {}, { signal: account.gone })
      return result ? data : null
    }),
)

/** The reasons for a complaint, by subject, in the app's language. */
export const feedbackConfig = perAccount(
  account => new ServiceList(stored('FEEDBACK_CONFIG', list(FeedbackConfigModel)), () => feedbackPages(account)),
)

languageChanged.on(() => feedbackConfig().outdate())

const pageSize = 20

async function feedbackPages({ gone }: Account): Promise<FeedbackConfigModel[] | null> {
  const all: FeedbackConfigModel[] = []
  for (let page = 1; ; page++) {
    const { result, data } = await ask(getFeedbackOptions, { page, pageSize }, { signal: gone })
    if (!result) return null
    all.push(...data.list)
    if (data.list.length < pageSize) return all
  }
}

/** The languages that characters can answer in. */
export const supportedLanguages = perAccount(
  ({ gone }) =>
    new ServiceList(stored('SUPPORTED_CHAT_LANGUAGES', list(Language)), async () => {
      const { result, data } = await ask(getChatLanguages, {}, { signal: gone })
      return result ? data.languages : null
    }),
)

languageChanged.on(() => supportedLanguages().outdate())

/** Ideas for pictures of a character, and words that are not allowed in requests for them. */
export const selfieData = perAccount(
  ({ gone }) =>
    new ServiceList(stored('SELFIE_PROMPT_LIST', getPictureIdeas.answer), async () => {
      const { result, data } = await ask(getPictureIdeas, {}, { signal: gone })
      return result ? data : null
    }),
)
