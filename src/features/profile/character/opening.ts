/*
 * Turns the greeting blocks of a story into the parts of its first scene. A block becomes
 * narration or a character's speech, then its text goes through withNames, and parts that end up
 * blank are dropped.
 */
import { withNames } from '../../../characters'
import { type GreetingBlock, type RolePlayCharacter, storyOf, type UserModel } from '../../../models'

/** A part of a story's first scene. Without a speaker, it is told by the narrator. */
export interface OpeningPart {
  /** With actions between asterisks. */
  text: string
  speaker?: { name: string; avatarUrl: string }
}

export const openingOf = (story: UserModel): OpeningPart[] =>
  storyOf(story)
    .greeting.blocks.map(block => partOf(block, story.characters))
    .map(part => ({ ...part, text: withNames(part.text, story) }))
    .filter(({ text }) => text.trim() !== '')

function partOf(block: GreetingBlock, cast: readonly RolePlayCharacter[]): OpeningPart {
  const { type, text, parts, character_id: id, character_name } = block
  if (type !== 'character') return { text }
  const name = character_name.trim()
  // The id decides if the block has one, otherwise a non-empty name does. Exactly one match
  // counts: two members named "Mia" leave the speaker unknown, so the block's own name is shown
  // with an empty avatar URL.
  const known = cast.filter(member => (id ? member.characterId === id : name && member.name.trim() === name))
  const [speaker] = known.length === 1 ? known : []
  // Dialogue "Hi" followed by another part "waves" becomes "Hi*waves*". With no parts the result
  // is empty, and the block's own text is used below.
  const said = parts.map(part => (part.type === 'dialogue' ? part.text : `*${part.text}*`)).join('')
  return { text: said || text, speaker: { name: speaker?.name || name, avatarUrl: speaker?.avatarUrl ?? '' } }
}
