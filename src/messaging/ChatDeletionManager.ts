/*
 * Deletes chats with a few workers that share one queue, and takes each deleted id off a stored
 * list, so that an interrupted run can go on. `start` stores the list and hands over to `resume`,
 * which lets the workers run between `begin` and `end`. Meanwhile the conversation list hides
 * these chats, and `end` lets those that are left show again. A stored flag tells a failed run
 * from an interrupted one.
 */
import { makeAutoObservable } from 'mobx'
import { characters } from '../characters'
import { type Account, perAccount } from '../common/account'
import { log } from '../common/log'
import { flag, list, text } from '../common/record'
import { track } from '../common/track'
import { UserModel } from '../models'
import { userManager } from '../session'
import { type Stored, storedPerUser } from '../storage'
import { conversations } from './ConversationStore'
import { deleteChat } from './chats'

const atOnce = 5

/** Deletes all chats, a few at a time. Continues after a restart. */
class ChatDeletionManager {
  status: 'idle' | 'running' | 'success' | 'failed'
  /** The number of chats at the start. */
  total = 0
  readonly #account: Account
  /** Ids of the remaining chats. */
  readonly #left: Stored<string[]>
  readonly #hasFailed: Stored<boolean>

  constructor(account: Account) {
    this.#account = account
    this.#left = storedPerUser('CHAT_DELETION_TASK', list(text()), { account })
    this.#hasFailed = storedPerUser('CHAT_DELETION_FAILED', flag(), { account })
    this.status = this.#hasFailed.get() ? 'failed' : 'idle'
    makeAutoObservable(this, {}, { autoBind: true })
  }

  /**
   * With a total of 8 and 3 ids left, this is 5. A retry sets the total anew, so it counts from
   * the chats that were left.
   */
  get deleted(): number {
    return this.total - this.#left.get().length
  }

  async start() {
    if (this.status === 'running') return
    await this.#left.set(conversations().all.map(({ conversationId }) => conversationId))
    await this.resume()
  }

  /** Finishes what the end of the app interrupted. Failed chats wait for the user, who may have gone on with them. */
  async restore() {
    if (this.status === 'idle') await this.resume()
  }

  /** Also retries what failed. */
  async resume() {
    const ids = this.#left.get()
    if (this.status === 'running' || ids.length === 0) return
    // Sets the status before the first await, so that a second call returns above instead of
    // starting more workers.
    this.begin(ids.length)
    // With the flag gone during the run, an interrupted one starts as `idle` next time, and
    // `restore` continues it.
    await this.#hasFailed.remove()
    const waiting = [...ids]
    const worker = async () => {
      // Nothing is awaited between reading and removing an id, so no two workers get the same one.
      // Offline, they take no more, and the rest counts as failed.
      for (let id = waiting.shift(); id && !userManager.isOffline; id = waiting.shift()) await this.#delete(id)
    }
    await Promise.all(Array.from({ length: atOnce }, worker))
    // After a change of account, no result is stored or reported for the old one.
    this.#account.gone.throwIfAborted()
    await this.#hasFailed.set(this.#left.get().length > 0)
    this.end()
  }

  begin(total: number) {
    this.total = total
    this.status = 'running'
    conversations().setLeaving(this.#left.get())
  }

  /** The user knows that all is done. */
  acknowledge() {
    if (this.status === 'success') this.status = 'idle'
  }

  end() {
    const failed_count = this.#left.get().length
    const event = { total_count: this.total, failed_count }
    this.status = failed_count > 0 ? 'failed' : 'success'
    conversations().setLeaving([])
    if (failed_count === 0) track('DeleteChatSuccess', event)
    else track('DeleteChatFail', { ...event, failure_type: userManager.isOffline ? 'network' : 'other' })
  }

  async #delete(id: string) {
    const character = characters().get(id) ?? UserModel.make({ userId: id })
    const isGone = await deleteChat(character).catch(error => {
      this.#account.gone.throwIfAborted()
      log.error('a chat cannot be deleted', 'CHAT_DELETION', error)
      return false
    })
    // Reads the list after the await, since other workers may have shortened it; an older copy
    // would bring their ids back.
    if (isGone) await this.#left.set(this.#left.get().filter(other => other !== id))
  }
}

export const chatDeletion = perAccount(account => new ChatDeletionManager(account))
