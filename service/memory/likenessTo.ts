import { nearness } from '../chats/listening/words/vectors'
import { linesIn } from './vectors'
import type { Term } from './words/termsOf'

/** The weight of what a line says besides. */
const shareOfRest = 0.2
/** The maximum similarity of different words. */
const mostOfOther = 0.6

/** Compares vectors with a query, from 0 to 1. The best line of a text counts. */
export function likenessTo(vector: readonly number[]): (other: readonly number[]) => number {
  const likeness = lineLikenessTo(linesIn(vector).flat())
  // Fits the app's threshold of about 0.5.
  return other => Math.sqrt(Math.max(0, ...linesIn(other).map(likeness)))
}

function lineLikenessTo(asked: readonly Term[]): (line: readonly Term[]) => number {
  const known = asked.map(() => new Map<number, number>())
  const close = (i: number, term: Term): number => {
    let value = known[i]!.get(term.root)
    if (value === undefined) known[i]!.set(term.root, (value = closeness(asked[i]!, term)))
    return value
  }
  return line => {
    if (asked.length === 0 || line.length === 0) return 0
    const found = share(asked, (_, i) => Math.max(...line.map(term => close(i, term))))
    const rest = share(line, term => Math.max(...asked.map((_, i) => close(i, term))))
    return (1 - shareOfRest) * found + shareOfRest * rest
  }
}

function share(terms: readonly Term[], found: (term: Term, i: number) => number): number {
  let all = 0
  let sum = 0
  for (const [i, term] of terms.entries()) {
    all += term.weight
    sum += term.weight * found(term, i)
  }
  return sum / all
}

function closeness(a: Term, b: Term): number {
  if (a.root === b.root) return 1
  if (a.rank < 0 || b.rank < 0) return 0
  return Math.min(mostOfOther, Math.max(0, 1.2 * (nearness(a.rank, b.rank) - 0.2)))
}
