import { cached } from './cached'
import { nearness, rankOf, weightOf } from './vectors'
import { isName, stem, wordsOf } from './words'

/** A word of a text: its stem, the position of its meaning, and how informative it is. */
export interface Keyword {
  root: string
  word: string
  rank: number
  weight: number
}

/** Below this, two words are unrelated. */
const strangers = 0.45

/** The distinct words of a text. */
export const keywordsOf = cached((text): Keyword[] => {
  const words = new Map(wordsOf(text).map(word => [stem(word), word]))
  return [...words].map(([root, word]) => ({ root, word, rank: rankOf(word), weight: weightOf(word) + 0.03 }))
})

/** Very frequent words have little meaning of their own, and unknown names have none. */
const meaningful = 50
const hasMeaning = ({ rank }: Keyword) => rank >= meaningful && rank < Number.POSITIVE_INFINITY

const isProper = ({ word, root }: Keyword) => isName(word) || isName(root)

/** The similarity of two words: 1 for the same word, at most 0.8 for synonyms. */
function closeness(a: Keyword, b: Keyword): number {
  if (a.root && a.root === b.root) return 1
  if (!hasMeaning(a) || !hasMeaning(b)) return 0
  const near = nearness(a.rank, b.rank)
  // Friday is no Sunday, and Anna no Julia.
  return near > strangers && !(isProper(a) && isProper(b)) ? 0.8 * near * near : 0
}

/** The overlap of two texts. */
interface Common {
  /** The share of the first text that the other covers, and the reverse, from 0 to 1. */
  there: number
  back: number
}

/** Compares a text with many others, looking at each of their words only once. */
export function comparing(keywords: Keyword[]): (others: Keyword[]) => Common {
  const rows = new Map<string, number[]>()
  const rowOf = (other: Keyword) => {
    const known = rows.get(other.root)
    if (known) return known
    const row = keywords.map(keyword => closeness(keyword, other))
    rows.set(other.root, row)
    return row
  }
  return others => {
    const best = keywords.map(() => 0)
    const near = others.map(other => {
      const row = rowOf(other)
      let top = 0
      for (let i = 0; i < row.length; i++) {
        if (row[i]! > top) top = row[i]!
        if (row[i]! > best[i]!) best[i] = row[i]!
      }
      return top
    })
    return { there: share(keywords, best), back: share(others, near) }
  }
}

function share(keywords: Keyword[], found: number[]): number {
  let all = 0
  let sum = 0
  for (let i = 0; i < keywords.length; i++) {
    all += keywords[i]!.weight
    sum += keywords[i]!.weight * found[i]!
  }
  return all ? sum / all : 0
}
