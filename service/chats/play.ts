import { MessageType } from '../../src/models'
import type { Part } from '../stories/tell'

/** Some characters answer with a document whose blocks become separate messages. */
export type Block =
  | { type: 'narration'; text: string }
  | { type: 'character'; character_id: string; parts: { type: 'action' | 'dialogue'; text: string }[] }

/** `scene` describes what happens around the character. */
export const playOf = (botId: string, scene: string | undefined, texts: string[]): Block[] => [
  ...(scene ? [{ type: 'narration' as const, text: scene }] : []),
  ...texts.map(text => ({ type: 'character' as const, character_id: botId, parts: partsOf(text) })),
]

/** What a story tells, as a document. */
export const blockOf = ({ by, text }: Part): Block =>
  by ? { type: 'character', character_id: by.id, parts: partsOf(text) } : { type: 'narration', text }

const partsOf = (text: string) =>
  text
    .split('*')
    .map((part, i) => ({ type: i % 2 ? ('action' as const) : ('dialogue' as const), text: part.trim() }))
    .filter(part => part.text)

/** The kind of the message that the app creates from a block. */
export const typeOf = ({ type }: Block): number =>
  type === 'narration' ? MessageType.rolePlayNarration : MessageType.audio

/** The content of the message that the app creates from a block. */
export const messageOf = (block: Block) =>
  block.type === 'narration'
    ? { content: block.text, textMsg: true }
    : {
        content: block.parts.map(({ type, text }) => (type === 'action' ? `*${text}*` : text)).join('\n'),
        textMsg: true,
        character_id: block.character_id,
      }
