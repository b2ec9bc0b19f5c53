import { observable, runInAction } from 'mobx'
import { type Account, perAccount } from '../common/account'
import type { XMPPMessageModel } from '../models'
import { Reply } from './Reply'
import { ReplyWriter } from './ReplyWriter'

/** The replies of characters, one at a time in each chat. They go on while no page shows them. */
class ChatStreamService {
  readonly #account: Account
  readonly #replies = observable.map<string, Reply>({}, { deep: false })

  constructor(account: Account) {
    this.#account = account
  }

  /** The reply that is being written in a chat, or the last one that was. */
  of(botId: string): Reply | undefined {
    return this.#replies.get(botId)
  }

  isGenerating(botId: string): boolean {
    return this.of(botId)?.state === 'writing'
  }

  /** Asks the character for a reply to the user's message. Tells, when all is over, whether it came whole. */
  async generateReply(message: XMPPMessageModel): Promise<boolean> {
    if (!this.#account.userId || !message.bot_id || this.isGenerating(message.bot_id)) return false
    const reply = new Reply()
    runInAction(() => this.#replies.set(message.bot_id, reply))
    return new ReplyWriter(reply, message, this.#account).write()
  }

  /** Ends the reply that is being written, because the chat has changed under it. */
  cancelGeneration(botId: string) {
    this.of(botId)?.cancel()
  }
}

export const replies = perAccount(account => new ChatStreamService(account))
