import { type Account, perAccount } from '../common/account'
import { maybe } from '../common/record'
import { NovelDetailModel } from '../models'
import { boxes, type Stored, storedPerUser } from '../storage'

/** What readers need of the novels that they have opened, stored on the device. Observable. */
class NovelStore {
  readonly #account: Account
  readonly #details = new Map<string, Stored<NovelDetailModel | null>>()
  /** How often the reader has changed their role in a novel, to know what an answer doesn't know yet. */
  readonly #choices = new Map<string, number>()

  constructor(account: Account) {
    this.#account = account
  }

  get(novelId: string): NovelDetailModel | undefined {
    return (novelId && this.#detail(novelId).get()) || undefined
  }

  /** Call this before a request, and pass the result to `save`. */
  choicesIn(botId: string): number {
    return this.#choices.get(botId) ?? 0
  }

  /** Keeps an answer of the service. A role that the reader has chosen since the request stays. */
  save(detail: NovelDetailModel, choices: number): NovelDetailModel {
    const known = this.get(detail.novelId)
    const isOld = known && choices < this.choicesIn(detail.botId)
    const { novelPersonaId, enableCustomPersona } = isOld ? known : detail
    const saved = { ...detail, novelPersonaId, enableCustomPersona }
    void this.#detail(detail.novelId).set(saved)
    return saved
  }

  /** The reader plays somebody else, or can no longer choose. */
  setRole(novelId: string, role: Pick<NovelDetailModel, 'novelPersonaId'> & Partial<NovelDetailModel>) {
    const known = this.get(novelId)
    if (!known) return
    this.#choices.set(known.botId, this.choicesIn(known.botId) + 1)
    void this.#detail(novelId).set({ ...known, ...role })
  }

  #detail(novelId: string): Stored<NovelDetailModel | null> {
    let detail = this.#details.get(novelId)
    if (!detail) {
      const options = { box: boxes.data, account: this.#account }
      detail = storedPerUser(`NOVEL_DETAIL_${novelId}`, maybe(NovelDetailModel), options)
      this.#details.set(novelId, detail)
    }
    return detail
  }
}

export const novels = perAccount(account => new NovelStore(account))
