import type { Character } from './Characters'

export type Score = (character: Character) => number

/** Equally popular characters stay in their order. */
export const mostFirst = (characters: Character[], score: Score): Character[] =>
  characters.toSorted((a, b) => score(b) - score(a))
