import type { Character } from '../../cast/character'
import { wordings } from './hearing/catalogue'
import { cached } from './words/cached'
import { comparing, type Sign, signsOf } from './words/likeness'
import { isQuestion } from './words/sentences'
import { apart, averageOf, dot, meaningOf } from './words/vectors'
import { wordsOf } from './words/words'

/** Above this value, only this character can answer. */
export const known = 0.72
/** The same if nothing in the catalogue fits. */
export const maybeKnown = 0.69
/** The same for what somebody does instead of asking. */
export const maybeMeant = 0.6
/** The same if something else fits, too. */
export const surelyKnown = 0.9

/** The factor for a question that matches an entry written for statements. */
const turned = 0.7

/** The factor for one that asks for something else: "Who works here?" isn't "Since when do you work here?" */
const ofOtherType = 0.9
const types = [
  /\b(since when|how long|when)\b/i,
  /\bwho(se|m)?\b/i,
  /\bwhere\b/i,
  /\bwhy\b/i,
  /\bhow (many|much|old)\b/i,
  /\bhow\b/i,
  /\b(what|which)\b/i,
  /^(are|is|was|were|do|does|did|have|has|had|can|could|will|would|should)\b/i,
]
const typeOf = (question: string) => types.findIndex(type => type.test(question))

/** The same words, though perhaps in another order. */
export const same = 0.97

/** The number of wordings of a question that are compared. */
const most = 24

/** How much it counts that the answer itself contains what is asked. */
const ofAnswer = 0.4

/** How much the question before counts for one that goes on from it. */
const ofBefore = 0.4

/** How much it counts that a question is about the same as an entry, in whatever words. */
const ofSubject = 0.8

interface WeighedSign extends Sign {
  /** How informative the word is in general, while its weight only refers to these entries. */
  worth: number
}

export interface Entry {
  fit: number
  lines: string[]
}

/** A character's own story, searchable by meaning. */
export class Knowledge {
  readonly #entries: {
    lines: string[]
    answer: Sign[]
    subject: Float32Array
    wordings: { signs: WeighedSign[]; asks: boolean; type: number }[]
  }[]
  /** What all entries are about. Only what sets an entry apart tells whether it is meant. */
  readonly #common: Float32Array
  /** The number of entries that contain a word. A word that is everywhere in a story says little about it. */
  readonly #spread = new Map<string, number>()

  constructor(entries: Character['knows']) {
    const read = entries.map(({ said, lines }) => {
      const texts = (said.match(/[^.?!]+[.?!]*/g) ?? []).flatMap(text => evenly(wordings(text.trim())))
      return {
        lines,
        meaning: meaningOf([...new Set(texts.flatMap(wordsOf))]),
        wordings: texts.map(text => ({ signs: signsOf(text), asks: isQuestion(text), type: typeOf(text) })),
      }
    })
    for (const { wordings } of read)
      for (const root of new Set(wordings.flatMap(({ signs }) => signs.map(({ root }) => root))))
        this.#spread.set(root, (this.#spread.get(root) ?? 0) + 1)
    this.#common = averageOf(read.map(({ meaning }) => meaning))
    this.#entries = read.map(({ lines, meaning, wordings }) => ({
      lines,
      subject: apart(meaning, this.#common),
      answer: signsOf(lines[0] ?? ''),
      wordings: wordings.map(wording => ({ ...wording, signs: this.#weighed(wording.signs) })),
    }))
  }

  /** Returns the best entry for a message and how well it fits, from 0 to 1. Statements don't match questions. */
  find(text: string): Entry {
    return this.#best(this.#fits(text))
  }
  findTold(text: string): Entry {
    return this.#best(this.#fitsTold(text))
  }

  /** The same for a question that goes on from another one: "And were you scared?" */
  findAfter(before: string, text: string, isNew: (lines: string[]) => boolean): Entry {
    const earlier = this.#fits(before)
    const fits = this.#fits(text).map((fit, i) =>
      isNew(this.#entries[i]!.lines) ? (1 - ofBefore) * fit + ofBefore * earlier[i]! : 0,
    )
    return this.#best(fits)
  }

  #best(fits: number[]): Entry {
    const fit = Math.max(0, ...fits)
    return { fit, lines: this.#entries[fits.indexOf(fit)]?.lines ?? [] }
  }

  readonly #fits = cached(text => this.#compare(text, false))
  readonly #fitsTold = cached(text => this.#compare(text, true))

  /** How well each entry fits. */
  #compare(text: string, isTold: boolean): number[] {
    const compare = comparing(this.#weighed(signsOf(text)))
    const asked = typeOf(text)
    const subject = apart(meaningOf(wordsOf(text)), this.#common)
    return this.#entries.map(({ answer, subject: other, wordings }) => {
      const hints = isTold ? 0 : either(ofAnswer * compare(answer).there, ofSubject * Math.max(0, dot(subject, other)))
      let best = 0
      for (const { signs, asks, type } of wordings) {
        if (asks && isTold) continue
        const { there, back, near } = compare(signs)
        // Common words such as "you" and "see" are not enough to connect two texts, unless these are the same.
        const isSame = there > same && back > same
        const evidence = isSame ? 1 : signs.reduce((most, { worth }, i) => Math.max(most, worth * near[i]!), 0)
        // Covering the question counts more than what else the message says.
        const share = (0.45 * there + 0.55 * back) * Math.min(1, 1.6 * evidence)
        const isOther = asks && asked >= 0 && type >= 0 && asked !== type
        const fit = share * (asks || isTold ? 1 : turned) * (isOther ? ofOtherType : 1)
        best = Math.max(best, either(fit, hints))
      }
      return best
    })
  }

  #weighed(signs: Sign[]): WeighedSign[] {
    return signs.map(sign => ({
      ...sign,
      worth: sign.weight,
      weight: sign.weight / (1 + (this.#spread.get(sign.root) ?? 0) / 4),
    }))
  }
}

const evenly = (list: string[]) => list.filter((_, i) => i % Math.ceil(list.length / most) === 0)

/** The probability of one or the other. */
const either = (a: number, b: number) => a + (1 - a) * b
