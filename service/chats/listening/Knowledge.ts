import type { Known } from '../../cast/character'
import type { LongList } from '../../cast/LongList'
import { examplesOf } from './hearing/catalogue'
import { kept, type Matrix, matmul } from './meaning/matrix'
import { understand } from './meaning/understand'
import { dimensions, likenessTo, Meanings, middlesOf } from './meaning/wordings'
import { isDenied } from './words/denied'
import { keywordsOf } from './words/keywords'
import { isQuestion } from './words/sentences'
import { tidy } from './words/tidy'

/** Above this value, an entry answers a message. */
export const known = 0.82
/** An entry must be as near as this where the message is surely about something else. */
export const surelyKnown = 0.98

/** The number of ways to say the same that are compared, for each sentence of an entry. */
const mostWordings = 2
/** The number of entries that are considered, in which words are looked for, and whose wordings are compared one by one. */
const mostFound = 5
const mostSearched = 20
const mostCompared = 40
/** How much it counts that the words of a message are in an entry, compared to the meaning of both. */
const ofAllWords = 0.15
/** What is said in a single sentence of a message counts a bit less. */
const ofPart = 0.03
/** What says the opposite uses nearly the same words: "I like chess", "I don't like chess". */
const ofOpposite = 0.08
const seldom = 0.3
const mostly = 0.7
/** Entries that are farther away are not looked at. */
const unrelated = 0.6

export interface Entry {
  /** How well it fits: 1 if it says the same. */
  fit: number
  /** What it is an answer to. */
  said: string
  lines: string[]
}

/** What can be answered, searchable by meaning. */
export class Knowledge {
  readonly #entries: Known[] | LongList
  /** Where the wordings of each entry end. */
  readonly #ends: Uint32Array
  /** The meanings of all wordings, and the middle of each entry. */
  readonly #meanings: Meanings
  readonly #middles: Matrix

  /** What is looked through with every character stays in memory. */
  constructor(entries: Known[] | LongList, stays = false) {
    this.#entries = entries
    const groups = Array.from(entries, ({ said }) => wordingsIn(said))
    let end = 0
    this.#ends = Uint32Array.from(groups, ({ length }) => (end += length))
    this.#meanings = new Meanings(groups.flat())
    const middles = middlesOf(this.#meanings, this.#ends)
    this.#middles = stays ? kept(middles) : middles
  }

  /** The entries that fit best to what somebody says, best first. */
  find(said: string, lastSaid = ''): Entry[] {
    const words = keywordsOf(said).map(({ word, weight }) => ({
      word: word.replace(/(?<=\w{4})(ing|ed|es|s|e)$/, ''),
      weight,
    }))
    const isOpposite = isQuestion(tidy(said)) ? () => false : oppositesOf(said)
    const all = words.reduce((sum, { weight }) => sum + weight, 0) || 1
    return this.#nearest(said, lastSaid)
      .sort(([, a], [, b]) => b - a)
      .slice(0, mostSearched)
      .map(([entry, near]) => {
        const { said, lines } = this.#entries.at(entry)!
        const text = [said, ...lines].join('\n').toLowerCase()
        const common = words.reduce((sum, { word, weight }) => sum + (text.includes(word) ? weight : 0), 0) / all
        return { said, lines, fit: near + ofAllWords * common - (isOpposite(said) ? ofOpposite : 0) }
      })
      .sort((a, b) => b.fit - a.fit)
      .slice(0, mostFound)
  }

  /** How near a message comes to the likeliest entries: to the nearest of their wordings, and to the middle of them. */
  #nearest(said: string, lastSaid: string): [entry: number, near: number][] {
    const { likes } = understand(said, lastSaid)
    const { columns } = this.#middles
    const parts = likes.length / dimensions
    const toMiddles = matmul(likes, parts, this.#middles)
    const likely: [entry: number, near: number][] = []
    for (let entry = 0; entry < this.#ends.length; entry++) {
      let near = toMiddles[entry]!
      for (let part = 1; part < parts; part++) near = Math.max(near, toMiddles[part * columns + entry]! - ofPart)
      if (near > unrelated) likely.push([entry, near])
    }
    return likely
      .sort(([, a], [, b]) => b - a)
      .slice(0, mostCompared)
      .map(([entry]) => {
        const meanings = this.#meanings.of(this.#ends[entry - 1], this.#ends[entry])
        let best = 0
        for (let part = 0; part < parts; part++) {
          let near = 0
          for (let wording = 0; wording < meanings.length / dimensions; wording++)
            near = Math.max(near, likenessTo(likes, part * dimensions, meanings, wording))
          best = Math.max(best, (near + toMiddles[part * columns + entry]!) / 2 - (part ? ofPart : 0))
        }
        return [entry, best]
      })
  }
}

/** Tells of an entry whether people say the opposite there. */
function oppositesOf(said: string): (entry: string) => boolean {
  const denies = isDenied(said)
  return entry => {
    const ways = waysIn(entry)
    const denied = ways.filter(isDenied).length
    return denies ? denied < seldom * ways.length : denied > mostly * ways.length
  }
}

/** The sentences after the ">" of an entry, each with its alternatives. */
export const waysIn = (said: string): string[] => (said.match(/[^.?!]+[.?!]*/g) ?? []).map(text => text.trim())

/** The ways to say what stands there. */
export const wordingsIn = (said: string): string[] =>
  waysIn(said).flatMap(way => examplesOf(way).slice(0, mostWordings))
