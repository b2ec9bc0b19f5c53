import { isObject, type JsonObject, list, parseJson, record, text } from '../../../common/record'
import type { RolePlayCharacter, UserModel } from '../../../models'

/** A part of a story's first scene. Without a speaker, it is told by the narrator. */
export interface OpeningPart {
  /** With actions between asterisks. */
  text: string
  speaker?: { name: string; avatarUrl: string }
}

const Block = record({
  type: text(),
  text: text(),
  character_id: text(),
  character_name: text(),
  parts: list(record({ type: text('dialogue'), text: text() })),
})

/** How a story begins. Older stories only have a text. */
export function openingOf({ rolePlayEditingInfo, characters }: UserModel): OpeningPart[] {
  const { greeting } = rolePlayEditingInfo
  const scene = typeof greeting === 'string' ? parseJson(greeting) : greeting
  const parts = isObject(scene) && Array.isArray(scene.blocks) ? scene.blocks.filter(isObject) : null
  const told = parts
    ? parts.map(part => partOf(part, characters))
    : [{ text: typeof greeting === 'string' ? greeting : '' }]
  return told.filter(({ text }) => text.trim() !== '')
}

function partOf(source: JsonObject, cast: readonly RolePlayCharacter[]): OpeningPart {
  const { type, text, parts, character_id: id, character_name } = Block.read(source)
  if (type !== 'character') return { text }
  const name = character_name.trim()
  const known = cast.filter(member => (id ? member.characterId === id : name && member.name.trim() === name))
  const [speaker] = known.length === 1 ? known : []
  const said = parts.map(part => (part.type === 'dialogue' ? part.text : `*${part.text}*`)).join('')
  return { text: said || text, speaker: { name: speaker?.name || name, avatarUrl: speaker?.avatarUrl ?? '' } }
}
