import type { Known } from '../../cast/character'
import { examplesOf } from './hearing/catalogue'
import { kept, type Matrix, times } from './meaning/matrix'
import { understand } from './meaning/understand'
import { dimensions, matrixFor } from './meaning/wordings'
import { signsOf } from './words/likeness'

/** Above this value, an entry answers a message. */
export const known = 0.82
/** The same if the message is surely about something else. */
export const surelyKnown = 0.98

/** The number of ways to say the same that are compared, for each sentence of an entry. */
const most = 2
/** The number of entries that are considered, and in which words are looked for. */
const few = 3
const several = 30
/** How much it counts that the words of a message are in an entry, compared to the meaning of both. */
const ofAllWords = 0.15
/** What is said in a single sentence of a message counts a bit less. */
const ofPart = 0.03
/** Entries that are farther away are not looked at. */
const unrelated = 0.6

export interface Entry {
  /** How well it fits: 1 if it says the same. */
  fit: number
  lines: string[]
}

interface Answer extends Known {
  /** The number of its wordings. */
  ways: number
}

/** What can be answered, searchable by meaning. */
export class Knowledge {
  readonly #answers: Answer[] = []
  /** The meanings of all wordings. */
  readonly #meanings: Matrix

  /** What is looked through with every character stays in memory. */
  constructor(entries: Known[], stays = false) {
    const groups = entries.map(({ said }) => wordingsIn(said))
    for (const [i, { said, lines }] of entries.entries()) this.#answers.push({ said, lines, ways: groups[i]!.length })
    const meanings = matrixFor(groups)
    this.#meanings = stays ? kept(meanings) : meanings
  }

  /** The entries that fit best to what somebody says, best first. */
  find(said: string, lastSaid = ''): Entry[] {
    const words = signsOf(said).map(({ word, weight }) => ({
      word: word.replace(/(?<=\w{4})(ing|ed|es|s|e)$/, ''),
      weight,
    }))
    const all = words.reduce((sum, { weight }) => sum + weight, 0) || 1
    return this.#nearest(said, lastSaid)
      .sort((a, b) => b.near - a.near)
      .slice(0, several)
      .map(({ said, lines, near }) => {
        const text = [said, ...lines].join(' ').toLowerCase()
        const common = words.reduce((sum, { word, weight }) => sum + (text.includes(word) ? weight : 0), 0) / all
        return { lines, fit: near + ofAllWords * common }
      })
      .sort((a, b) => b.fit - a.fit)
      .slice(0, few)
  }

  /** How near a message comes to each answer: to the nearest of its wordings, and to the middle of them. */
  #nearest(said: string, lastSaid: string): (Answer & { near: number })[] {
    const { likes } = understand(said, lastSaid)
    const likeness = times(likes, likes.length / dimensions, this.#meanings)
    const all = this.#meanings.columns
    const found: (Answer & { near: number })[] = []
    let start = 0
    for (const answer of this.#answers) {
      const end = start + answer.ways
      let [near, middle] = [0, 0]
      for (let at = 0; at < likeness.length; at += all)
        for (let wording = start; wording < end; wording++) {
          const like = likeness[at + wording]! - (at ? ofPart : 0)
          if (like > near) [near, middle] = [like, likeness[at + end]!]
        }
      if (near > unrelated) found.push({ ...answer, near: (near + middle) / 2 })
      start = end + 1
    }
    return found
  }
}

/** The sentences after the ">" of an entry, each with its alternatives. */
export const waysIn = (said: string): string[] => (said.match(/[^.?!]+[.?!]*/g) ?? []).map(text => text.trim())

/** The ways to say what stands there. */
export const wordingsIn = (said: string): string[] => waysIn(said).flatMap(way => examplesOf(way).slice(0, most))
