import { cached } from '../words/cached'
import { hashOf, TextIndex } from '../words/TextIndex'
import { isKnown, meaningOf, nearness, rankOf, size } from '../words/vectors'
import { sortsOf, stem, wordsOf } from '../words/words'

export interface Learnt {
  kinds: string[]
  /** The rows of the features. */
  rows: TextIndex
  /** One row per dimension of a line's meaning, then one per feature, with a weight for each kind. */
  weights: Float32Array | Int8Array
  /** The value that represents a weight of 1. */
  unit: number
  /** The words among the features: their ranks by frequency, and their rows. */
  words: [rank: number, row: number][]
}

/** The influence of a line's meaning compared to its words. */
const ofMeaning = 2

/** Similar words count as well: a molar is a tooth. So many of them, how similar, and how much for a known word. */
const similar = 20
const alike = 0.4
const besidesItself = 0.3
/** The most frequent words have hardly any meaning. */
const meaningful = 100

/** The features of a line: its words, word pairs, and the sorts of things that it names. */
export function marksOf(text: string): Set<string> {
  const words = wordsOf(text)
  const stems = words.map(stem)
  const marks = new Set(text.includes('?') ? ['?'] : [])
  for (const [i, word] of stems.entries()) {
    const before = stems[i - 1] ?? '^'
    marks.add(word).add(`${before} ${word}`)
    if (i > 1) marks.add(`${stems[i - 2]} _ ${word}`)
    for (const sort of sortsOf(words[i]!)) marks.add(`#${sort}`).add(`${before} #${sort}`)
  }
  marks.add(`${stems.at(-1)} $`)
  if (stems.length < 4) marks.add(`length ${stems.length}`)
  return marks
}

/** The first rows belong to the meaning. */
export function rowsOf(marks: string[]): TextIndex {
  const rows = new TextIndex(marks.length)
  for (const [i, mark] of marks.entries()) rows.add(hashOf(mark), size + i)
  return rows
}

/** The rows that apply to a line, with their factors. */
export function touched(text: string, rows: TextIndex): [row: number, share: number][] {
  const own = [...marksOf(text)].map(mark => rows.get(mark)).filter(row => row !== undefined)
  const share = 1 / Math.sqrt(own.length || 1)
  const meaning = [...meaningOf(wordsOf(text))]
  return [
    ...own.map((row): [number, number] => [row, share]),
    ...meaning.map((value, i): [number, number] => [i, value * ofMeaning]),
  ]
}

/** Sums the weights for each kind and turns them into probabilities. */
export function weigh(scores: Float64Array, weights: Learnt['weights'], rows: [number, number][]) {
  const count = scores.length
  scores.fill(0)
  for (const [row, share] of rows)
    for (let i = 0, at = row * count; i < count; i++, at++) scores[i]! += weights[at]! * share
  const top = Math.max(...scores)
  let sum = 0
  for (let i = 0; i < count; i++) sum += scores[i] = Math.exp(scores[i]! - top)
  for (let i = 0; i < count; i++) scores[i]! /= sum
}

export interface Guess {
  name: string
  likelihood: number
}

/** Classifies lines by logistic regression over their features and meaning. */
export class Classifier {
  readonly #learnt: Learnt

  readonly #similarTo = cached((word): [row: number, share: number][] => {
    const rank = rankOf(word)
    if (!isKnown(word) || rank < meaningful) return []
    const factor = this.#learnt.rows.get(stem(word)) === undefined ? 1 : besidesItself
    const found: [number, number][] = []
    for (const [other, row] of this.#learnt.words) {
      const near = other === rank ? 0 : nearness(rank, other)
      if (near > alike) found.push([row, near * factor])
    }
    return found.sort((a, b) => b[1] - a[1]).slice(0, similar)
  })

  constructor(learnt: Learnt) {
    this.#learnt = learnt
  }

  /** The possible kinds, most likely first, without those that are less likely than by chance. */
  kindsOf(text: string, mayBe: (name: string) => boolean): Guess[] {
    const { kinds, weights, unit } = this.#learnt
    const scores = new Float64Array(kinds.length)
    const own = touched(text, this.#learnt.rows)
    const share = 1 / Math.sqrt(Math.max(1, own.length - size))
    const others = wordsOf(text).flatMap(this.#similarTo)
    const rows = [...own, ...others.map(([row, near]): [number, number] => [row, near * share])]
    weigh(
      scores,
      weights,
      rows.map(([row, share]) => [row, share * unit]),
    )
    for (const [i, name] of kinds.entries()) if (!mayBe(name)) scores[i] = 0
    const sum = scores.reduce((sum, score) => sum + score) || 1
    return kinds
      .flatMap((name, i) => (scores[i]! * kinds.length < sum ? [] : [{ name, likelihood: scores[i]! / sum }]))
      .sort((a, b) => b.likelihood - a.likelihood)
  }
}
