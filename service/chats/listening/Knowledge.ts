import type { Character } from '../../cast/character'
import { wordings } from './hearing/catalogue'
import { comparing, type Sign, signsOf } from './words/likeness'
import { isQuestion } from './words/sentences'

/** From here on something is taken for what only this character can answer. */
export const known = 0.72
/** The same when nothing in the catalogue fits. */
export const maybeKnown = 0.65
/** The same when something else fits, too. */
export const surelyKnown = 0.9

/** How much it counts when somebody asks what the entry has as told. */
const turned = 0.7

/** So many wordings of a question are enough to know it by. */
const most = 24

interface WeighedSign extends Sign {
  /** What the word tells anywhere; its weight is what it tells among these entries. */
  worth: number
}

export interface Entry {
  fit: number
  lines: string[]
}

/** A character's own story: what only they can answer, found by what it means. */
export class Knowledge {
  readonly #entries: { lines: string[]; wordings: { signs: WeighedSign[]; asks: boolean }[] }[]
  /** In how many of the entries a word stands: a chess cat is asked about chess by everybody. */
  readonly #spread = new Map<string, number>()

  constructor(entries: Character['knows']) {
    const read = entries.map(({ said, lines }) => {
      const texts = (said.match(/[^.?!]+[.?!]*/g) ?? []).flatMap(text => evenly(wordings(text.trim())))
      return { lines, wordings: texts.map(text => ({ signs: signsOf(text), asks: isQuestion(text) })) }
    })
    for (const { wordings } of read)
      for (const root of new Set(wordings.flatMap(({ signs }) => signs.map(({ root }) => root))))
        this.#spread.set(root, (this.#spread.get(root) ?? 0) + 1)
    this.#entries = read.map(({ lines, wordings }) => ({
      lines,
      wordings: wordings.map(({ signs, asks }) => ({ signs: this.#weighed(signs), asks })),
    }))
  }

  /** The entry that fits what was said best, and how well: from 0 to 1. What is told is not the answer to a question. */
  find(text: string, isTold: boolean): Entry {
    const compare = comparing(this.#weighed(signsOf(text)))
    let best: Entry = { lines: [], fit: 0 }
    for (const { lines, wordings } of this.#entries)
      for (const { signs, asks } of wordings) {
        if (asks && isTold) continue
        const { there, back, near } = compare(signs)
        // Two texts that share only "you" and "see" have nothing in common.
        const evidence = signs.reduce((most, { worth }, i) => Math.max(most, worth * near[i]!), 0)
        // That a question is asked counts more than what else is said with it.
        const fit = (0.45 * there + 0.55 * back) * Math.min(1, 1.6 * evidence) * (asks || isTold ? 1 : turned)
        if (fit > best.fit) best = { lines, fit }
      }
    return best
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
