import { askForStream } from '../api'
import { modeOfMessage } from '../characters'
import type { Account } from '../common/account'
import { event } from '../common/event'
import { log } from '../common/log'
import { isObject } from '../common/record'
import { serviceTime } from '../common/serviceTime'
import { streamReply } from '../contract'
import { messages } from '../messages'
import {
  AttachedInfoMessageModel,
  ExtendMessageModel,
  effectivePrice,
  isFromUser,
  isQuestion,
  isSpoken,
  kindOf,
  llmContent,
  MessageFrom,
  MessageModel,
  MessageStatus,
  MessageType,
  messageReceived,
  messageText,
  structuredSource,
} from '../models'
import { userManager } from '../session'
import { contextLimits } from './ChatContextLimitsService'
import { decodeReply, normalized } from './ChatSseDecoder'
import { ChatStreamAccumulator, type ChatStreamMessage, isCount, structuredReply } from './ChatStreamAccumulator'
import { ChatStreamException, isConnectionError, rule } from './ChatStreamException'
import type { Reply } from './Reply'
import { recall, withoutForgotten } from './recall'
import { buildStructuredPreview, previewId } from './structuredReply'

export interface PaidReply {
  /** The last message of the reply. */
  messageId: string
  /** In gems. */
  cost: number
}
/** A reply was paid for with gems. */
export const replyPaid = event<PaidReply>()

/** How often pages receive new text, in milliseconds. */
const showInterval = 50
/** The longest time to read without a pause, in milliseconds. */
const longestWork = 10

const previewKeys = new Map<string, string>()
const keyOf = (messageId: string): string => previewKeys.get(messageId) ?? messageId
/** Identifies a message's row, and stays the same when the final message replaces its preview. */
export const rowKey = (message: MessageModel): string => keyOf(message.client_msg_id)

/** Requests one reply, publishes it while it arrives, and stores its messages. */
export class ReplyWriter {
  readonly #reply: Reply
  readonly #userMessage: MessageModel
  readonly #gone: AbortSignal
  #accumulator = new ChatStreamAccumulator()
  /** The published messages by row key, and the next ones to publish. */
  readonly #rows = new Map<string, MessageModel>()
  readonly #news = new Map<string, ChatStreamMessage>()
  #document: ChatStreamMessage | null = null
  #lastTime: number
  #timer: ReturnType<typeof setTimeout> | undefined

  constructor(reply: Reply, userMessage: MessageModel, account: Account) {
    this.#reply = reply
    this.#userMessage = userMessage
    this.#gone = AbortSignal.any([account.gone, reply.cancelled])
    this.#lastTime = userMessage.send_time
  }

  /** Returns whether the reply is complete. */
  async write(): Promise<boolean> {
    try {
      await this.#receive()
      // The user can send the message again later.
      if (this.#accumulator.messages.every(hasRunOut))
        throw new ChatStreamException('quota_exceeded', 'no free messages left')
      await this.#confirm().catch(error => log.error('the user message is not confirmed', 'CHAT_STREAM', error))
      this.#gone.throwIfAborted()
      this.#countMessage()
      this.#reply.end('done')
      return true
    } catch (error) {
      if (this.#gone.aborted) return false
      log.warning('Chat stream interrupted', 'CHAT_STREAM', error)
      const known = error instanceof ChatStreamException
      this.#reply.end('failed', known ? error : new ChatStreamException('transport_error', '生成连接中断'))
      return false
    } finally {
      clearTimeout(this.#timer)
      if (!this.#gone.aborted) void this.#learnCosts()
    }
  }

  /**
   * The service completes every reply. If the connection breaks, the reply is requested again and continues where it
   * was.
   */
  async #receive() {
    try {
      await this.#read(await this.#ask())
    } catch (error) {
      const hasBegun = this.#accumulator.messages.length > 0
      if (this.#gone.aborted || !hasBegun || !isConnectionError(error)) throw error
      this.#accumulator = new ChatStreamAccumulator()
      this.#document = null
      this.#news.clear()
      await this.#read(await this.#ask())
    }
  }

  async #ask(): Promise<ReadableStream<Uint8Array>> {
    const message = this.#userMessage
    const { bot_id: botId, content_type: contentType } = message
    if (!isQuestion(message)) {
      throw new ChatStreamException('invalid_input', '生成接口仅接受文字、图片、录音或继续生成')
    }
    const { mode } = modeOfMessage(message)
    const [count, memoryParam] = await Promise.all([contextLimits().historyCount(botId, mode), recall(message)])
    const history = await withoutForgotten(await messages().context(message, count))
    const request = {
      botId,
      contentType,
      message: structuredSource(message),
      history: history.map(historyEntry),
      clientMsgId: crypto.randomUUID().replaceAll('-', ''),
      userMsgId: message.client_msg_id,
      sendTime: message.send_time || undefined,
      mode,
      ex: memoryParam ? ExtendMessageModel.make({ ...message.ex, memoryParam }) : (message.ex ?? undefined),
    }
    const response = await askForStream(streamReply, request, this.#gone)
    const isStream = response.headers.get('content-type')?.includes('text/event-stream')
    if (response.status !== 200 || !response.body || !isStream) {
      throw new ChatStreamException('invalid_response', '生成接口未返回 SSE')
    }
    return response.body
  }

  async #read(body: ReadableStream<Uint8Array>) {
    let rested = performance.now()
    for await (const event of decodeReply(body)) {
      // A phone that wakes up receives a lot at once. Don't block the screen for all of it.
      if (performance.now() - rested > longestWork) {
        await new Promise(resolve => setTimeout(resolve))
        rested = performance.now()
      }
      this.#gone.throwIfAborted()
      await this.#take(this.#accumulator.handle(event))
      if (this.#accumulator.finish) return
    }
    this.#accumulator.requireEnded()
  }

  async #take(changed: ChatStreamMessage[]) {
    if (changed[0]?.msg_from === MessageFrom.userMsgType) return this.#takeOwn(changed[0])
    for (const message of changed) {
      if (message.content_type === structuredReply) this.#document = message.status === 'streaming' ? message : null
      else this.#news.set(this.#rowOf(message), message)
    }
    const finished = changed.filter(
      message => message.status === 'complete' && message.content_type !== structuredReply,
    )
    if (finished.length === 0) {
      this.#timer ??= setTimeout(() => this.#show(), showInterval)
      return
    }
    // Publish before storing, so that a page never shows a message next to its own preview.
    this.#show()
    for (const { message_id } of finished) await this.#keep(this.#rows.get(keyOf(message_id))!)
  }

  /** The service reports how it understood the user, for instance the text of a voice message. */
  async #takeOwn(echo: ChatStreamMessage) {
    const message = this.#userMessage
    if (echo.message_id !== message.client_msg_id || echo.content_type !== message.content_type) {
      throw new ChatStreamException('message_collision', '识别结果与本次用户消息不匹配')
    }
    if (echo.status === 'complete') await messages().complete({ ...message, content: contentOf(echo) })
  }

  async #keep(record: MessageModel) {
    const { message, newlyCompleted } = await messages().complete(record)
    this.#gone.throwIfAborted()
    if (record.content_type === MessageType.msgCountRunOut) userManager.quota.ranOut(record.client_msg_id)
    if (message && newlyCompleted) messageReceived.emit(message)
  }

  #rowOf({ message_id, generation_id, source_path }: ChatStreamMessage): string {
    const preview = previewId(generation_id, source_path)
    if (this.#rows.has(preview)) previewKeys.set(message_id, preview)
    return keyOf(message_id)
  }

  #show() {
    clearTimeout(this.#timer)
    this.#timer = undefined
    const previews = this.#document ? buildStructuredPreview(this.#document) : []
    for (const preview of previews) this.#news.set(preview.message_id, preview)
    let changed = false
    for (const [key, message] of this.#news) {
      const before = this.#rows.get(key)
      const record = this.#recordOf(message, before)
      changed ||= record !== before
      this.#rows.set(key, record)
    }
    this.#news.clear()
    if (changed) this.#reply.show([...this.#rows.values()])
  }

  #recordOf(message: ChatStreamMessage, before?: MessageModel): MessageModel {
    const content = contentOf(message)
    const status = message.status === 'complete' ? MessageStatus.succeeded : MessageStatus.sending
    if (before?.content === content && before.status === status) return before
    const { message_id: client_msg_id, msg_from, content_type, seq, attached_info, ex } = message
    const { user_id, bot_id } = this.#userMessage
    // Local times order the messages until the service has confirmed the whole reply.
    this.#lastTime = before ? this.#lastTime : Math.max(serviceTime() * 1000, this.#lastTime + 1)
    const send_time = before?.send_time ?? this.#lastTime
    const record = MessageModel.read({
      ...{ client_msg_id, user_id, bot_id, msg_from, content_type, content },
      ...{ send_time, status, seq, attached_info, ex },
    })
    // After an interruption, the reply is streamed from its beginning again.
    const isKnown = status === MessageStatus.sending && before && messageText(before).startsWith(messageText(record))
    return isKnown ? before : record
  }

  async #confirm() {
    const { finish, messages: said } = this.#accumulator
    if (finish?.user_message === undefined) return
    rule(isObject(finish.user_message), 'user_message 必须为对象')
    const { message_id, content_type, msg_from, seq = 0, send_time } = normalized(finish.user_message)
    const message = this.#userMessage
    if (
      message_id !== message.client_msg_id ||
      content_type !== message.content_type ||
      (msg_from ?? MessageFrom.userMsgType) !== MessageFrom.userMsgType
    ) {
      throw new ChatStreamException('message_collision', '用户消息确认与本次输入不匹配')
    }
    rule(isCount(seq), '用户消息 seq 必须为非负整数')
    const replies = said
      .filter(reply => reply.msg_from === MessageFrom.botMsgType && reply.content_type !== structuredReply)
      .map(reply => [reply.message_id, { sendTime: reply.send_time, seq: reply.seq }])
    const sendTime = isCount(send_time) ? send_time : 0
    await messages().confirm(message, { seq, sendTime, replies: Object.fromEntries(replies) })
  }

  #countMessage() {
    const { content_type: type, seq } = this.#userMessage
    const { quota } = userManager
    const isCare = this.#accumulator.messages.some(
      ({ attached_info }) => AttachedInfoMessageModel.read(attached_info).isCare,
    )
    // Another answer to the same message is free, and so are cries for help. Only the service knows what counted.
    if (seq > 0 || isCare) return void quota.refresh({ afterPending: true })
    if (!this.#accumulator.messages.some(hasRunOut) && kindOf(type).answered === 'counted') quota.consumeTextMessage()
    if (modeOfMessage(this.#userMessage).canTrail) quota.consumeTrial()
  }

  /** The service has taken what the answer costs, or has refused because there wasn't enough. */
  async #learnCosts() {
    const cost = effectivePrice(modeOfMessage(this.#userMessage))
    if (cost === 0) return
    void userManager.quota.refresh({ afterPending: true })
    const { gems } = userManager.user
    await userManager.refreshUser()
    const last = this.#reply.messages.at(-1)
    // Trials come first.
    if (last && userManager.user.gems <= gems - cost) replyPaid.emit({ messageId: last.client_msg_id, cost })
  }
}

/** The service reports that the free messages are used up, after an answer or instead of it. */
const hasRunOut = (message: ChatStreamMessage) => message.content_type === MessageType.msgCountRunOut

const historyEntry = (message: MessageModel) => ({
  role: isFromUser(message) ? 'user' : 'assistant',
  messageId: message.client_msg_id,
  sendTime: message.send_time || undefined,
  contentType: message.content_type,
  content: llmContent(message),
})

/** The content as stored: text, or the payload as JSON. */
function contentOf({ message, content_type: type, status, price, paidFrom }: ChatStreamMessage): string {
  if (typeof message === 'string') return message
  return JSON.stringify({
    price: price ?? undefined,
    paidFrom: paidFrom ?? undefined,
    ...message,
    ...(isSpoken(type) && { stream: true, streamNotFinish: status === 'streaming' }),
  })
}
