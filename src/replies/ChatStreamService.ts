import { observable, runInAction } from 'mobx'
import { type Account, perAccount } from '../common/account'
import type { MessageModel } from '../models'
import { Reply } from './Reply'
import { ReplyWriter } from './ReplyWriter'

/** The characters' replies, one at a time per chat. They continue while no page shows them. */
class ChatStreamService {
  readonly #account: Account
  readonly #replies = observable.map<string, Reply>({}, { deep: false })

  constructor(account: Account) {
    this.#account = account
  }

  /** The current or last reply in a chat. */
  of(botId: string): Reply | undefined {
    return this.#replies.get(botId)
  }

  /** In any chat. */
  get isWriting(): boolean {
    return [...this.#replies.values()].some(({ state }) => state === 'writing')
  }

  isGenerating(botId: string): boolean {
    return this.of(botId)?.state === 'writing'
  }

  /** Requests a reply to the user's message. Resolves at the end with whether it is complete. */
  async generateReply(message: MessageModel): Promise<boolean> {
    if (!this.#account.userId || !message.bot_id || this.isGenerating(message.bot_id)) return false
    const reply = new Reply()
    runInAction(() => this.#replies.set(message.bot_id, reply))
    return new ReplyWriter(reply, message, this.#account).write()
  }

  /** Stops the current reply, because the chat is about to change. */
  cancelGeneration(botId: string) {
    this.of(botId)?.cancel()
  }
}

export const replies = perAccount(account => new ChatStreamService(account))
