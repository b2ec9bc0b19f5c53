/*
 * Keeps an account's own starter lines in storage, grouped by type, and repeats there what the
 * service has accepted. Reading uses the stored copy. A load replaces that copy as a whole, while
 * a successful save or deletion rewrites one group. A counter ties the two together, so that a
 * load overtaken by a change can't undo it.
 */
import { makeAutoObservable } from 'mobx'
import { ask, type NetResultData } from '../../../api'
import { type Account, perAccount } from '../../../common/account'
import { list } from '../../../common/record'
import {
  addChatStarter,
  type ChatStarter,
  ChatStarterList,
  deleteChatStarter,
  getChatStarters,
  type StarterType,
  updateChatStarter,
} from '../../../contract'
import { type Stored, storedPerUser } from '../../../storage'

/** The lines that the user keeps for chats. */
class ChatStarters {
  readonly #gone: AbortSignal
  readonly #kept: Stored<ChatStarterList[]>
  /** Counts changes, to detect outdated responses. */
  #changes = 0

  constructor(account: Account) {
    this.#gone = account.gone
    this.#kept = storedPerUser('CHAT_STARTERS', list(ChatStarterList), { account })
    makeAutoObservable(this)
  }

  /** The line that was added or changed last comes first. */
  of(type: StarterType): readonly ChatStarter[] {
    return this.#kept.get().find(kept => kept.type === type)?.list ?? []
  }

  async load() {
    // If the counter is 4 when the request leaves and a save raises it to 5 before the answer
    // comes, the answer may lack the new line and is dropped.
    const before = this.#changes
    const { result, data } = await ask(getChatStarters, {}, { signal: this.#gone })
    if (result && before === this.#changes) await this.#kept.set(data.list)
  }

  /** Adds a line, or changes it if it has an id. Pass the same `attempt` for retries, so that only one is added. */
  async save(type: StarterType, { contentId, content }: ChatStarter, attempt: string): Promise<NetResultData> {
    const options = { signal: this.#gone }
    if (contentId) {
      const answer = await ask(updateChatStarter, { contentId, content }, options)
      if (answer.result) await this.#put(type, contentId, { contentId, content })
      return answer
    }
    const answer = await ask(addChatStarter, { operationId: attempt, type, content }, options)
    const { contentId: newId } = answer.data
    if (answer.result) await this.#put(type, newId, { contentId: newId, content })
    return answer
  }

  async delete(type: StarterType, { contentId }: ChatStarter): Promise<NetResultData> {
    const answer = await ask(deleteChatStarter, { contentId }, { signal: this.#gone })
    if (answer.result) await this.#put(type, contentId)
    return answer
  }

  #put(type: StarterType, contentId: string, starter?: ChatStarter): Promise<void> {
    // Comes before the write, so that a load that ends while the write is still going on is
    // already outdated.
    this.#changes++
    // Taking the line out first covers each case: a changed line moves to the front without a
    // duplicate, and without `starter` it is gone.
    const others = this.of(type).filter(other => other.contentId !== contentId)
    const changed = { type, name: '', list: starter ? [starter, ...others] : others }
    return this.#kept.set([...this.#kept.get().filter(kept => kept.type !== type), changed])
  }
}

export const chatStarters = perAccount(account => new ChatStarters(account))
