import type { Known } from '../../cast/character'
import { examplesOf } from './hearing/catalogue'
import { type Direction, dot, understand } from './meaning/understand'
import { directionOf } from './meaning/wordings'
import { isRare } from './words/vectors'
import { wordsOf } from './words/words'

/** Above this value, an entry answers a message. */
export const known = 0.72
/** The same if the message is surely about something else. */
export const surelyKnown = 0.9

/** The number of ways to say the same that are compared, for each sentence of an entry. */
const most = 2
/** The number of entries that are considered. */
const few = 3
/** How much it counts that a name or another rare word is in an entry, too. */
const ofRare = 0.15

export interface Entry {
  /** How well it fits, up to 1. */
  fit: number
  lines: string[]
}

/** What only this character can answer, searchable by meaning. */
export class Knowledge {
  readonly #entries: { lines: string[]; asked: Set<string>; words: Set<string>; wordings: Direction[] }[]

  constructor(entries: Known[]) {
    this.#entries = entries.map(({ said, lines }) => {
      const texts = wordingsIn(said)
      return {
        lines,
        asked: new Set(texts.map(inWords)),
        words: new Set([...texts, ...lines].flatMap(wordsOf)),
        wordings: texts.map(directionOf),
      }
    })
  }

  /** The entries that fit best to what somebody says, best first. */
  find(said: string): Entry[] {
    const { like } = understand(said)
    const rare = wordsOf(said).filter(isRare)
    return this.#entries
      .map(({ lines, asked, words, wordings }) => {
        if (asked.has(inWords(said))) return { lines, fit: 1 }
        const nearest = wordings.reduce((most, wording) => Math.max(most, dot(like, wording)), 0)
        const shared = rare.length && rare.filter(word => words.has(word)).length / rare.length
        return { lines, fit: nearest + ofRare * shared * (1 - nearest) }
      })
      .sort((a, b) => b.fit - a.fit)
      .slice(0, few)
  }
}

const inWords = (text: string) => wordsOf(text).join(' ')

/** The ways to say what stands after the ">" of an entry. */
export const wordingsIn = (said: string): string[] =>
  (said.match(/[^.?!]+[.?!]*/g) ?? []).flatMap(text => examplesOf(text.trim()).slice(0, most))
