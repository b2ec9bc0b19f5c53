import { ask, type RequestOptions } from '../api'
import type { Account } from '../common/account'
import {
  createMessages,
  deleteMessages,
  editMessage,
  getChatMessages,
  getMaxSeq,
  getMessagesAfter,
  getMessagesUpTo,
  markDisplayed,
  type NewMessage,
} from '../contract'
import type { MessageModel } from '../models'

/**
 * One user's messages on the service, each with a number that counts over all chats. Methods return null (or false) if
 * the service was not reached or refused.
 */
export class MessageService {
  readonly #options: RequestOptions

  constructor({ gone }: Account) {
    this.#options = { signal: gone }
  }

  /** The highest number, or 0 if there are no messages, and the messages that have changed since a given change. */
  async state(changed: number | null) {
    const { data } = await ask(getMaxSeq, { changed }, this.#options)
    return data.seq < 0 ? null : data
  }

  /** Waits a while for something to happen. Returns the new state, or the same one if nothing has. */
  async news(seen: string, signal: AbortSignal): Promise<string | null> {
    const { result, data } = await ask(getMaxSeq, { seen }, { signal })
    return result ? data.state : null
  }

  async markDisplayed(clientMsgIdList: readonly string[]): Promise<boolean> {
    return (await ask(markDisplayed, { clientMsgIdList }, this.#options)).result
  }

  /** The messages after a number, in ascending order. */
  async after(seq: number, pageSize: number): Promise<MessageModel[] | null> {
    return (await ask(getMessagesAfter, { seq, pageSize }, this.#options)).data.history
  }

  /** The messages up to a number, in descending order. */
  async upTo(seq: number, pageSize: number): Promise<MessageModel[] | null> {
    return (await ask(getMessagesUpTo, { seq, pageSize }, this.#options)).data.history
  }

  /** The newest messages of one chat. */
  async newest(botId: string, pageSize: number): Promise<MessageModel[] | null> {
    return (await ask(getChatMessages, { botId, pageSize, sendTime: 0 }, this.#options)).data.history
  }

  /** Stores pins, deletions and records of calls. Returns them with their numbers. */
  async create(messages: readonly MessageModel[]): Promise<MessageModel[] | null> {
    const { data } = await ask(createMessages, { messages: messages.map(created) }, this.#options)
    if (data.status !== 'accepted' || data.accepted !== messages.length) return null
    const numbers = new Map(data.messages.map(({ clientMsgId, seq }) => [clientMsgId, seq]))
    return messages.map(message => ({ ...message, seq: numbers.get(message.client_msg_id) ?? message.seq }))
  }

  /** Returns the new content, and the new id if there is one. */
  async edit(clientMsgId: string, content: string, lastUserSentClientMsgId: string) {
    const { data } = await ask(editMessage, { clientMsgId, content, lastUserSentClientMsgId }, this.#options)
    return data.content ? data : null
  }

  /** `rewind`: the conversation continues from before these messages. */
  async delete(botId: string, seqList: readonly number[], { rewind = false } = {}): Promise<boolean> {
    return (await ask(deleteMessages, { botId, seqList, action: rewind ? 2 : null }, this.#options)).result
  }
}

export const created = (message: MessageModel): NewMessage => ({
  userId: message.user_id,
  botId: message.bot_id,
  clientMsgId: message.client_msg_id,
  msgFrom: message.msg_from,
  contentType: message.content_type,
  content: message.content || '{}',
  sendTime: message.send_time,
  senderPlatformId: message.sender_platform_id,
  sessionType: message.session_type,
  status: message.status,
  attachedInfo: message.attached_info,
  ex: message.ex,
})
