import type { Account } from '../common/account'
import { type JsonObject, list, maybe, record, text, whole } from '../common/record'
import { XMPPMessageModel } from '../models'
import { newOperationId, xmppNetRequest } from './services'

const History = record({ history: maybe(list(XMPPMessageModel)) })
const Edited = record({ content: text(), msgId: text() })
const Created = record({
  status: text(),
  accepted: whole(),
  messages: list(record({ clientMsgId: text(), seq: whole() })),
})

/**
 * The messages of one user as the service keeps them, each under a number that counts up over all chats. Answers are null
 * (or false) when the service was not reached or refused.
 */
export class MessageService {
  readonly #account: Account

  constructor(account: Account) {
    this.#account = account
  }

  /** The highest number; 0 without any message. */
  async maximum(): Promise<number | null> {
    const { seq } = record({ seq: whole(-1) }).read(await this.#post('/msg/get_max_seq'))
    return seq < 0 ? null : seq
  }

  /** The messages after a number, the lowest first. */
  after(seq: number, pageSize: number): Promise<XMPPMessageModel[] | null> {
    return this.#history('/msg/get_msg/asc', { seq, pageSize })
  }

  /** The messages up to a number, the highest first. */
  upTo(seq: number, pageSize: number): Promise<XMPPMessageModel[] | null> {
    return this.#history('/msg/get_msg', { seq, pageSize })
  }

  /** The newest messages of one chat. */
  newest(botId: string, pageSize: number): Promise<XMPPMessageModel[] | null> {
    return this.#history('/msg/history', { botId, pageSize, sendTime: 0 })
  }

  /** Hands over pins, deletions and records of calls. Gives them with their numbers. */
  async create(messages: readonly XMPPMessageModel[]): Promise<XMPPMessageModel[] | null> {
    const answer = Created.read(await this.#post('/msg/v2/batch_create/client', { messages: messages.map(created) }))
    if (answer.status !== 'accepted' || answer.accepted !== messages.length) return null
    const numbers = new Map(answer.messages.map(({ clientMsgId, seq }) => [clientMsgId, seq]))
    return messages.map(message => ({ ...message, seq: numbers.get(message.client_msg_id) ?? message.seq }))
  }

  /** Gives the new content, and the id if the message has got another one. */
  async edit(clientMsgId: string, content: string, lastUserSentClientMsgId: string) {
    const answer = await this.#post('/msg/reset_msg', { clientMsgId, content, lastUserSentClientMsgId })
    const edited = Edited.read(answer)
    return edited.content ? edited : null
  }

  /** `rewind`: the chat goes on from before these messages. */
  async delete(botId: string, seqList: readonly number[], { rewind = false } = {}): Promise<boolean> {
    return (await this.#post('/msg/del_msg', { botId, seqList, ...(rewind && { action: 2 }) })) !== undefined
  }

  async #history(path: string, body: JsonObject): Promise<XMPPMessageModel[] | null> {
    return History.read(await this.#post(path, body)).history
  }

  /** Gives the data of the answer, and `undefined` when there is none. */
  async #post(path: string, body: JsonObject = {}): Promise<unknown> {
    const { gone, userId } = this.#account
    const { result, data } = await xmppNetRequest.post(
      path,
      { operationId: newOperationId(), userId, ...body },
      { signal: gone },
    )
    return result ? (data ?? null) : undefined
  }
}

const created = (message: XMPPMessageModel) => ({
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
