import { createParser, type EventSourceMessage } from 'eventsource-parser'
import { isObject, type JsonObject } from '../common/record'
import { ChatStreamException } from './ChatStreamException'

/** The events of a reply, by their names in the stream. */
export const ChatStreamEventType = {
  /** A message begins. */
  messageStart: 's',
  /** Text to append. */
  messageDelta: 'd',
  /** The message is final. */
  messageComplete: 'c',
  /** The whole reply is complete. */
  done: 'f',
  error: 'e',
} as const
export type ChatStreamEventType = (typeof ChatStreamEventType)[keyof typeof ChatStreamEventType]

export interface ChatStreamEvent {
  readonly type: ChatStreamEventType
  readonly data: JsonObject
}

const largestEvent = 4_194_304
const known = new Set<unknown>(Object.values(ChatStreamEventType))

/** Reads events from a response body as they arrive. Throws on unreadable data instead of skipping it. */
export async function* decodeReply(body: ReadableStream<Uint8Array>): AsyncGenerator<ChatStreamEvent> {
  const arrived: EventSourceMessage[] = []
  let tooLarge = false
  const parser = createParser({
    maxBufferSize: largestEvent,
    onEvent: event => arrived.push(event),
    onError: ({ type }) => (tooLarge ||= type === 'max-buffer-size-exceeded'),
  })
  const decoder = new TextDecoder('utf-8', { fatal: true })
  const reader = body.getReader()
  try {
    for (;;) {
      const { done, value } = await reader.read()
      if (done) return
      parser.feed(readable(() => decoder.decode(value, { stream: true })))
      for (const { event, data } of arrived.splice(0)) {
        if (known.has(event)) yield { type: event as ChatStreamEventType, data: normalized(parsed(data)) }
      }
      if (tooLarge) throw new ChatStreamException('event_too_large', 'SSE 事件超过客户端可处理大小')
    }
  } finally {
    reader.cancel().catch(() => {})
  }
}

/** Some keys have two spellings. */
export function normalized(data: JsonObject): JsonObject {
  return {
    ...('messageId' in data && { message_id: data.messageId }),
    ...('contentType' in data && { content_type: data.contentType }),
    ...('sendTime' in data && { send_time: data.sendTime }),
    ...data,
  }
}

function parsed(data: string): JsonObject {
  const json: unknown = readable(() => JSON.parse(data))
  if (!isObject(json)) throw new ChatStreamException('invalid_event', 'SSE data 必须为 JSON 对象')
  return json
}

function readable<T>(read: () => T): T {
  try {
    return read()
  } catch {
    throw new ChatStreamException('invalid_encoding', '生成流包含无效 UTF-8 或 JSON')
  }
}
