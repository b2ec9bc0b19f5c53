import { plain } from '../words/words'
import type { Clues } from './clues'

/** How much each clue counts. */
export type Weights = Record<string, number>

/** Signs that a question isn't about what the user has told, or that it is. */
const cluesToNone = (question: string): Clues => {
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

/** The probability of each clause to be the answer, after the one that there is none. */
export function likelihoods(question: string, clues: Clues[], weights: Weights): number[] {
  const scores = withNone(question, clues).map(clues => scoreOf(clues, weights))
  const top = Math.max(...scores)
  const shares = scores.map(score => Math.exp(score - top))
  const sum = shares.reduce((sum, share) => sum + share)
  return shares.map(share => share / sum)
}

export const withNone = (question: string, clues: Clues[]): Clues[] => [cluesToNone(question), ...clues]

export function scoreOf(clues: Clues, weights: Weights): number {
  let sum = 0
  for (const clue in clues) sum += clues[clue]! * (weights[clue] ?? 0)
  return sum
}
