import { audioContent, contentObject, novelChoices } from './payloads'
import { selectedTextChoice } from './rules'
import {
  isFromCharacter,
  isFromUser,
  isSpoken,
  type XMPPMessageModel,
  XMPPMsgStatus,
  XMPPMsgType,
} from './XMPPMessageModel'

type Content = string | Record<string, unknown>

const historyTypes: readonly number[] = [
  XMPPMsgType.text,
  XMPPMsgType.image,
  XMPPMsgType.audio,
  XMPPMsgType.video,
  XMPPMsgType.richMedia,
  XMPPMsgType.multiTextChoices,
  XMPPMsgType.rolePlayNarration,
]

/** May go to the language model as part of what was said before. */
export function isLlmHistoryCandidate(message: XMPPMessageModel): boolean {
  if (message.status !== XMPPMsgStatus.succeeded || !historyTypes.includes(message.content_type)) return false
  if (!isFromUser(message) && !isFromCharacter(message)) return false
  if (isSpoken(message.content_type) && audioContent(message).streamNotFinish) return false
  return llmContent(message) !== null
}

/** A message as a request carries it: its text, or its payload without what only this device knows. */
export function structuredSource(message: XMPPMessageModel): Content {
  if (message.content_type === XMPPMsgType.text) return message.content
  if (message.content_type === XMPPMsgType.goOn) return ''
  if (message.content_type === XMPPMsgType.multiTextChoices) {
    const choice = selectedTextChoice(message)
    return { choices: choice ? [choice] : [] }
  }
  const { sourcePath, soundPath, ...source } = contentObject(message.content)
  return source
}

/** What the language model reads of a message; null when it says nothing. */
export function llmContent(message: XMPPMessageModel): Content | null {
  const { content_type: type } = message
  if (type === XMPPMsgType.multiTextChoices) {
    const chosen = selectedTextChoice(message)
    return chosen ? choices([{ ...chosen, selected: true }]) : null
  }
  if (type === XMPPMsgType.novelChoices) return choices(novelChoices(message).choices)

  const source = structuredSource(message)
  if (typeof source === 'string') return hasText(source) ? source : null
  if (isFromUser(message) && (type === XMPPMsgType.image || type === XMPPMsgType.audio)) {
    return hasText(source.content) ? source : null
  }
  const said = texts(source, spokenKeys(type))
  if (Object.keys(said).length === 0) return null
  return isSpoken(type) ? { ...said, ...texts(source, ['character_id', 'character_image_name']) } : said
}

function spokenKeys(type: number): string[] {
  if (type === XMPPMsgType.image || type === XMPPMsgType.video) return ['content', 'textMsg']
  return [type === XMPPMsgType.richMedia ? 'text' : 'content']
}

const hasText = (value: unknown): value is string => typeof value === 'string' && value.trim() !== ''

const texts = (source: Record<string, unknown>, keys: string[]) =>
  Object.fromEntries(keys.filter(key => hasText(source[key])).map(key => [key, source[key]]))

function choices(all: { msgId: string; content: string; selected?: true }[]): Content | null {
  const said = all
    .filter(choice => hasText(choice.content))
    .map(({ msgId, content, selected }) => ({ content, ...(msgId && { msgId }), ...(selected && { selected }) }))
  return said.length > 0 ? { choices: said } : null
}
