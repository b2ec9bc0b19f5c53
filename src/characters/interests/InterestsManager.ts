import { makeAutoObservable } from 'mobx'
import { ask } from '../../api'
import { track } from '../../common/track'
import { getInterests, Interests, type InterestsModel, WaitingPageStats } from '../../contract'
import { currentLocale } from '../../i18n'

/** The interests that users can choose from, in the app's language. */
class InterestsManager {
  interests: InterestsModel[] = []
  waitingPageStats = WaitingPageStats.make()
  /** Until then, it isn't known whether there are any. */
  hasCome = false
  failed = false
  #loadedFor: string | null = null
  #load: { locale: string; done: Promise<void> } | null = null

  constructor() {
    makeAutoObservable(this)
  }

  /** Resolves when the catalogue has loaded or failed to. Concurrent calls share one request. */
  async load(): Promise<void> {
    const locale = currentLocale()
    if (this.interests.length && this.#loadedFor === locale) return
    if (this.#load?.locale !== locale) {
      const load = { locale, done: this.#fetch(locale) }
      this.#load = load
      void load.done.finally(() => {
        if (this.#load === load) this.#load = null
      })
    }
    await this.#load?.done
  }

  /** The user has chosen these. `from` is the place where it happened, by its name in events. */
  trackChoice(from: string, ids: readonly string[]) {
    const chosen = this.interests.filter(({ interest_id }) => ids.includes(interest_id))
    track('InterestSave', {
      from,
      tag_number: chosen.length,
      tag_name: chosen.map(({ interest }) => interest).join(),
    })
  }

  async #fetch(locale: string) {
    const { result, data } = await ask(getInterests)
    if (currentLocale() === locale) this.loaded(locale, result, data)
  }

  loaded(locale: string, result: boolean, data: unknown) {
    this.failed = !result
    if (!result) return
    this.hasCome = true
    const { list, waitingPageStats } = Interests.read(Array.isArray(data) ? { list: data } : data)
    if (list) this.interests = list
    if (waitingPageStats) this.waitingPageStats = waitingPageStats
    this.#loadedFor = locale
  }
}

export const interestsManager = new InterestsManager()
