import { cached } from '../words/cached'
import { meaningOf, size } from '../words/vectors'
import { plain, wordsOf } from '../words/words'
import type { Clues } from './clues'
import type { Clause } from './facts'
import { pairsOf } from './pairs'

/**
 * What practice has taught: how much each clue and each part of a clause's meaning count (the columns), for each trait
 * of a question (the rows). Questions for an animal and for a reason are answered by different clauses.
 */
export interface Learnt {
  /** The words by which questions differ most. */
  words: string[]
  clues: string[]
  weights: Float32Array
  /** How well words of a question and a clause go together: see `pairsOf`. */
  pairs: Float32Array
  /** How much each trait of a message tells that it asks for something told: see `asksBack`. */
  asking: Float32Array
}

/** A question, and what could answer it. The first option is that nothing does. */
export interface Options {
  question: Float32Array
  options: Float32Array[]
  pairs: Int32Array[]
}

export function optionsFor(
  question: string,
  clauses: Clause[],
  clues: Clues[],
  { words, clues: names }: Pick<Learnt, 'words' | 'clues'>,
): Options {
  const asked = new Set(wordsOf(question))
  const marks = words.map(word => (asked.has(word) ? 0.5 : 0))
  const optionOf = (clues: Clues, meaning: Float32Array) =>
    Float32Array.from([...names.map(name => clues[name] ?? 0), ...meaning])
  return {
    question: Float32Array.from([1, ...meaningIn(question), ...marks]),
    options: [
      optionOf(cluesToNone(question), new Float32Array(size)),
      ...clauses.map(({ text }, i) => optionOf(clues[i]!, meaningIn(text))),
    ],
    pairs: [new Int32Array(), ...clauses.map(clause => pairsOf(question, clause))],
  }
}

/** The probability of each option. */
export function likelihoods(
  { question, options, pairs }: Options,
  { weights, pairs: ofPairs }: Pick<Learnt, 'weights' | 'pairs'>,
): number[] {
  const width = options[0]!.length
  const counts = new Float32Array(width)
  for (const [row, trait] of question.entries())
    if (trait) for (let i = 0; i < width; i++) counts[i]! += trait * weights[row * width + i]!
  const scores = options.map(
    (option, i) =>
      option.reduce((sum, value, j) => sum + value * counts[j]!, 0) +
      shareOf(pairs[i]!) * pairs[i]!.reduce((sum, slot) => sum + ofPairs[slot]!, 0),
  )
  const top = Math.max(...scores)
  const shares = scores.map(score => Math.exp(score - top))
  const sum = shares.reduce((sum, share) => sum + share)
  return shares.map(share => share / sum)
}

/** Long clauses have more pairs, but don't answer more. */
export const shareOf = ({ length }: Int32Array): number => 1 / Math.sqrt(length + 10)

const meaningIn = cached(text => meaningOf(wordsOf(text)))

/** Signs that a question isn't about what the user has told, or that it is. */
export const cluesToNone = (question: string): Clues => {
  const words = plain(question)
  const [first = ''] =
    /\b(you(r|rs|rself)?|i|my|me|we|our)\b/.exec(
      words.replace(/\b((do|can) )?you (still |even |also )?(know|remember|recall)\b/, ''),
    ) ?? []
  return {
    none: 1,
    noneYou: /^you/.test(first) ? 1 : 0,
    noneAgain: /\b(again|remember|remind|i (said|told|mentioned))\b/.test(words) ? 1 : 0,
    noneShould: /\b(should|shall|can|could|would) (i|we)\b/.test(words) ? 1 : 0,
  }
}
