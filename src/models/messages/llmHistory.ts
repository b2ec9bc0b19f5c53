import { kindOf, MessageType } from './kinds'
import { isFromCharacter, isFromUser, type MessageModel, MessageStatus } from './MessageModel'
import { audioContent, contentObject } from './payloads'
import { isSpoken } from './rules'

/** Whether the language model may receive the message as part of the conversation. */
export function isLlmHistoryCandidate(message: MessageModel): boolean {
  if (message.status !== MessageStatus.succeeded) return false
  if (!isFromUser(message) && !isFromCharacter(message)) return false
  if (isSpoken(message.content_type) && audioContent(message).streamNotFinish) return false
  return llmContent(message) !== null
}

/** A question as the request contains it: its text, or its payload without data that is only for this device. */
export function structuredSource({ content_type: type, content }: MessageModel): string | object {
  if (type === MessageType.text || type === MessageType.goOn) return content
  const { sourcePath, soundPath, ...source } = contentObject(content)
  return source
}

/** What the language model receives of a message, or null if it says nothing. */
export function llmContent(message: MessageModel): string | object | null {
  const { recalled, answered } = kindOf(message.content_type)
  if (typeof recalled === 'function') return recalled(message)
  const source = contentObject(message.content)
  const said = texts(source, recalled)
  if (Object.keys(said).length === 0) return null
  if (isFromUser(message) && answered !== 'no') return structuredSource(message)
  return isSpoken(message.content_type) ? { ...said, ...texts(source, ['character_id', 'character_image_name']) } : said
}

const hasText = (value: unknown) => typeof value === 'string' && value.trim() !== ''

const texts = (source: Record<string, unknown>, keys: readonly string[]) =>
  Object.fromEntries(keys.filter(key => hasText(source[key])).map(key => [key, source[key]]))
