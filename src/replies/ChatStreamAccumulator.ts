/*
 * Turns the decoded events of one reply stream into message snapshots, and throws as soon as an
 * event doesn't fit what came before. `handle` picks a method by event type, which checks the
 * fields and builds new snapshots; they enter the shared map only afterwards, so a broken rule
 * leaves the map as it was. New ids go through `#created`, while deltas and later completions go
 * through `#continued`, which demands a message that is still streaming. Feed events in order,
 * stop once `finish` is set, and call `requireEnded` if the stream closes before that.
 */
import { isObject, type JsonObject } from '../common/record'
import { isSpoken, kindOf, MessageFrom, MessageType, saidKind } from '../models'
import { type ChatStreamEvent, ChatStreamEventType, normalized } from './ChatSseDecoder'
import { ChatStreamException, rule } from './ChatStreamException'
import { isFilled, savedContent } from './structuredReply'

/** A document whose parts become messages when it is complete. It isn't a message itself. */
export const structuredReply = 131
/** Of a message. Nobody reads more, and the app would stand still. */
const mostLetters = 50_000

/** A message of a reply as received so far, with the service's fields. */
export interface ChatStreamMessage {
  readonly status: 'streaming' | 'complete'
  readonly message_id: string
  readonly content_type: number
  readonly message: string | JsonObject
  readonly msg_from: number
  readonly send_time: number
  readonly seq: number
  readonly [key: string]: unknown
}

/** Assembles the messages of one reply. Throws if the stream breaks its rules. */
export class ChatStreamAccumulator {
  readonly #messages = new Map<string, ChatStreamMessage>()
  /** The data of the final event. */
  finish: JsonObject | null = null

  get messages(): ChatStreamMessage[] {
    return [...this.#messages.values()]
  }

  /** Returns the messages that an event changed. */
  handle({ type, data }: ChatStreamEvent): ChatStreamMessage[] {
    rule(!this.finish, '生成流结束后仍收到业务事件')
    const changed = this.#changed(type, data)
    // Setting a known id keeps its place in the map, so `messages` stays in the order in which the
    // ids first appeared.
    for (const message of changed) this.#messages.set(message.message_id, message)
    return changed
  }

  /** Call this at the end of the stream. */
  requireEnded() {
    // `isConnectionError` accepts this code, so `ReplyWriter` can request the reply again, which
    // it doesn't do after a broken rule.
    if (!this.finish) throw new ChatStreamException('unexpected_eof', '生成流未收到 f 或 e 就已关闭')
  }

  #changed(type: ChatStreamEvent['type'], data: JsonObject): ChatStreamMessage[] {
    switch (type) {
      case ChatStreamEventType.messageStart:
        return [this.#started(data)]
      case ChatStreamEventType.messageDelta:
        return [this.#appended(data)]
      case ChatStreamEventType.messageComplete:
        // The key decides, not its value: an empty `saved_messages` goes to `#saved` and fails
        // there instead of completing an ordinary message.
        return 'saved_messages' in data ? this.#saved(data) : [this.#completed(data)]
      case ChatStreamEventType.done:
        this.#finished(data)
        return []
      case ChatStreamEventType.error:
        rule(isFilled(data.code), 'code 必须为非空字符串')
        throw new ChatStreamException(data.code, isFilled(data.message) ? data.message : data.code)
    }
  }

  #started(data: JsonObject): ChatStreamMessage {
    const message = this.#created(data, 'streaming')
    // Streamed text must start empty, so that the result consists of the deltas alone. A spoken
    // payload may bring other fields at the start, but its `content` must be empty for the same
    // reason.
    if (isText(message.content_type)) {
      rule(message.message === '', 's.message 必须为空字符串')
    } else {
      rule(isSpoken(message.content_type), '该消息类型不支持增量')
      rule(isObject(message.message) && message.message.content === '', '103/132 的 s 必须包含空 content')
    }
    return message
  }

  #appended(data: JsonObject): ChatStreamMessage {
    const current = this.#continued(data)
    const { delta } = data
    rule(typeof delta === 'string', 'delta 必须为字符串')
    const { message, content_type } = current
    const text = `${isObject(message) ? message.content : message}${delta}`
    // The limit applies to the sum: at 49,990 letters, a delta of 20 adds 10, and later ones add
    // nothing. A document is exempt, because cut JSON couldn't be parsed at the end.
    const shown = content_type === structuredReply ? text : text.slice(0, mostLetters)
    return { ...current, message: isObject(message) ? { ...message, content: shown } : shown }
  }

  #completed(data: JsonObject): ChatStreamMessage {
    // An unknown id means that the message arrives whole, without a start or deltas, so it must
    // bring its own type and content.
    if (!this.#messages.has(idOf(data))) return this.#created(data, 'complete')
    const current = this.#continued(data)
    rule(current.content_type !== structuredReply, '131 完成缺少 saved_messages')
    // `send_time` and `seq` are left out of `more` because `current` already holds the checked
    // values. Spread from here, a null would overwrite a known time.
    const { message: patch, send_time, seq, ...more } = data
    if (patch === undefined) return { ...current, ...more, status: 'complete' }

    rule(isObject(patch) && isObject(current.message), 'c 仅接受结构化消息元信息补丁')
    rule(patch.content === undefined || typeof patch.content === 'string', 'c.content 必须为字符串')
    rule(!('choices' in patch), '流式文本 c 不能携带 choices')
    // A `content` in the patch replaces the streamed text and isn't appended to it. Payload fields
    // that the patch doesn't mention survive.
    return { ...current, ...more, message: { ...current.message, ...patch }, status: 'complete' }
  }

  /** The final messages of a reply: parts of the streamed document, or complete messages. */
  #saved(data: JsonObject): ChatStreamMessage[] {
    const generation_id = idOf(data)
    const source = this.#messages.get(generation_id)
    // A known id must be a document that is still streaming. An unknown one is allowed: then the
    // saved messages bring their own content.
    rule(!source || (source.content_type === structuredReply && source.status === 'streaming'), noStream)
    const document = source && parsedDocument(source.message)
    rule(Array.isArray(data.saved_messages) && data.saved_messages.length > 0, 'saved_messages 必须为非空数组')

    const saved = data.saved_messages.map((element: unknown) => {
      rule(isObject(element), '正式消息映射必须为对象')
      const given = normalized(element)
      const message = source ? savedContent(given, document) : given.message
      const final = { ...given, message, msg_from: MessageFrom.botMsgType, generation_id }
      // One part may take over the document's id, which is otherwise taken. Without a document
      // nothing is exempt, and each id must be new.
      const created = this.#created(final, 'complete', source && generation_id)
      rule(!source || canBeSaved(created.content_type), '不支持的正式子消息类型')
      return created
    })
    // `#created` compares ids with the map only, and the siblings aren't in it yet.
    rule(new Set(saved.map(message => message.message_id)).size === saved.length, '正式子消息 ID 重复')
    // The document comes first, so a part with the same id replaces it when `handle` stores the
    // list.
    return source ? [{ ...source, status: 'complete' }, ...saved] : saved
  }

  #finished(data: JsonObject) {
    rule(isFilled(data.finish_reason), 'finish_reason 必须为非空字符串')
    rule(data.finish_reason === 'stop', '生成未正常结束')
    const { messages } = this
    rule(messages.some(isFromCharacter), 'f 缺少已完成 Bot 回复')
    rule(
      messages.every(message => message.status === 'complete'),
      'f 到达时仍有未完成消息',
    )
    // Set last, so a non-null `finish` means that all messages are complete and at least one is
    // from the character.
    this.finish = data
  }

  #created(data: JsonObject, status: ChatStreamMessage['status'], replaced?: string): ChatStreamMessage {
    const message_id = idOf(data)
    rule(message_id === replaced || !this.#messages.has(message_id), '消息重复开始或重复完成')
    const { content_type, message } = data
    rule(isWhole(content_type), '首次消息缺少类型')
    rule(typeof message === 'string' || isObject(message), 'message 必须为字符串或对象')
    rule(!isText(content_type) || typeof message === 'string', '101/131 message 必须为字符串')
    rule(!hasPayload(content_type) || isObject(message), '媒体或结构化消息必须为对象')
    // Later entries win: the service's other fields are kept, but a null `seq` becomes 0 and a
    // missing `msg_from` becomes the character's.
    return { ...data, ...checkedFields(data), message_id, content_type, message, status }
  }

  #continued(data: JsonObject): ChatStreamMessage {
    const current = this.#messages.get(idOf(data))
    rule(current?.status === 'streaming', '消息尚未开始或已经结束')
    const { send_time, seq } = checkedFields(data)
    for (const key of ['content_type', 'msg_from']) {
      rule(!(key in data) || data[key] === current[key], `同一消息的 ${key} 发生变化`)
    }
    // 0 means that no time was given. A message that started with 0 can learn 2001 from a later
    // event, but 2002 after that is an error. `seq` may change, and its latest value other than 0
    // counts.
    rule(!send_time || !current.send_time || send_time === current.send_time, '同一消息的 send_time 发生变化')
    return { ...current, send_time: send_time || current.send_time, seq: seq || current.seq }
  }
}

const noStream = 'saved_messages 缺少对应的 131 JSON 流'
/** The kinds of messages that a document may contain. */
const canBeSaved = (type: number) =>
  type === MessageType.text || type === MessageType.msgCountRunOut || kindOf(type).tellsStory

const isText = (type: number) => type === MessageType.text || type === structuredReply
const hasPayload = (type: number) => !isText(type) && saidKind(type) !== 'unknown'
const isFromCharacter = (message: ChatStreamMessage) => message.msg_from === MessageFrom.botMsgType

const isWhole = (value: unknown): value is number => Number.isInteger(value)
export const isCount = (value: unknown): value is number => isWhole(value) && value >= 0

function idOf({ message_id }: JsonObject): string {
  rule(isFilled(message_id), 'message_id 必须为非空字符串')
  return message_id
}

/** Fields that every event may contain. */
function checkedFields(data: JsonObject) {
  // This default replaces only a missing value, so a null sender is rejected, while a null
  // `send_time` or `seq` counts as 0.
  const { msg_from = MessageFrom.botMsgType } = data
  const send_time = data.send_time ?? 0
  const seq = data.seq ?? 0
  rule(isCount(send_time), 'send_time 必须为非负微秒整数')
  rule(isWhole(msg_from), 'msg_from 必须为整数')
  rule(isCount(seq), 'seq 必须为非负整数')
  for (const key of ['attached_info', 'ex']) rule(!data[key] || isObject(data[key]), `${key} 必须为对象`)
  return { send_time, msg_from, seq }
}

function parsedDocument(text: unknown): unknown {
  try {
    return JSON.parse(String(text))
  } catch {
    throw new ChatStreamException('invalid_event', '结构化回复不是完整有效的 JSON')
  }
}
