/*
 * Holds one list of decorations per account, starting with the stored copy until the service
 * answers. Looking up what somebody wears also starts a load when an id isn't in the list. A
 * successful load replaces the list, stores it and passes the ids on as possible news; a failed
 * one is repeated after a reconnect.
 */
import { makeAutoObservable, observableRef } from 'mobx'
import { ask } from '../../api'
import { type Account, perAccount } from '../../common/account'
import { list } from '../../common/record'
import { BotDecorationModel, listDecorations } from '../../contract'
import type { UserModel } from '../../models'
import { onReconnect } from '../../session'
import { type Stored, storedPerUser } from '../../storage'
import { noticeNew } from '../../ui'

/** What characters can wear. */
class Decorations {
  all: readonly BotDecorationModel[]
  readonly #kept: Stored<readonly BotDecorationModel[]>
  readonly #account: Account
  #isLoading = false

  constructor(account: Account) {
    this.#account = account
    this.#kept = storedPerUser('DECORATIONS', list(BotDecorationModel), { account })
    this.all = this.#kept.get()
    // The list is only ever replaced whole, so tracking the reference is enough to update whoever
    // reads it.
    makeAutoObservable(this, { all: observableRef }, { autoBind: true })
  }

  /**
   * What a character or persona wears: what the user has chosen, or else their creator. Observable; what isn't known yet
   * is fetched.
   */
  of({
    decorationConfig,
    creatorDecorationConfig: byCreator,
  }: Pick<UserModel, 'decorationConfig'> & Partial<Pick<UserModel, 'creatorDecorationConfig'>>): Partial<
    Record<'frame' | 'bubble', BotDecorationModel>
  > {
    // Frame and bubble fall back separately, so a user's own frame can go with the creator's
    // bubble.
    const avatarFrame = decorationConfig.avatarFrame || byCreator?.avatarFrame
    const chatBubble = decorationConfig.chatBubble || byCreator?.chatBubble
    const [frame, bubble] = [avatarFrame, chatBubble].map(id =>
      this.all.find(({ decorationId }) => decorationId === id),
    )
    if ((avatarFrame && !frame) || (chatBubble && !bubble)) void this.load()
    return { ...(frame && { frame }), ...(bubble && { bubble }) }
  }

  install(all: readonly BotDecorationModel[]) {
    this.all = all
    void this.#kept.set(all)
    void noticeNew(
      'decoration',
      'READ_DECORATION_DATA',
      all.map(({ decorationId }) => decorationId),
    )
  }

  /** Finds out what there is, once while the app runs. */
  async load() {
    // Stays set after a success, so an id that is still missing can't start a request on every
    // lookup. After a failure it also holds until the reconnect.
    if (this.#isLoading) return
    this.#isLoading = true
    const { gone } = this.#account
    const { result, data } = await ask(listDecorations, { botId: '', scene: 'bot' }, { signal: gone })
    if (result) this.install(data.list.flatMap(({ decorationList }) => decorationList))
    // What the service doesn't know isn't asked for again.
    else onReconnect(() => this.#again(), gone)
  }

  /**
   * The flag must be cleared first, or load would return at once.
   */
  #again() {
    this.#isLoading = false
    void this.load()
  }
}

export const decorations = perAccount(account => new Decorations(account))
