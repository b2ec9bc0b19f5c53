/*
 * Repeatedly picks the candidate with the best balance of score and novelty until none is left.
 * Scores stay unchanged, so the result needn't be sorted by them.
 */
import { jaccardSimilarity, tokenize } from './texts'

/** Moves candidates back that repeat a better one. A smaller `lambda` moves them further. */
export function mmrRerank<T extends { content: string; score: number }>(candidates: readonly T[], lambda: number): T[] {
  const left = candidates.map(candidate => ({ candidate, words: tokenize(candidate.content), redundancy: 0 }))
  const selected: T[] = []
  while (left.length > 0) {
    const values = left.map(({ candidate, redundancy }) => lambda * candidate.score - (1 - lambda) * redundancy)
    const [{ candidate, words }] = left.splice(values.indexOf(Math.max(...values)), 1) as [(typeof left)[0]]
    selected.push(candidate)
    // Keeps the highest similarity to any selected candidate. With `lambda` 0.7, score 0.8 and
    // redundancy 0.5, the value is 0.56 - 0.15 = 0.41.
    for (const other of left) other.redundancy = Math.max(other.redundancy, jaccardSimilarity(other.words, words))
  }
  return selected
}
