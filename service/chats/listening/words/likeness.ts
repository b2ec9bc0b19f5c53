import { cached } from './cached'
import { nearness, rankOf, weightOf } from './vectors'
import { stem, wordsOf } from './words'

/** A word of a text: what is left of it without its endings, where its meaning stands, and how much it tells. */
export interface Sign {
  root: string
  word: string
  rank: number
  weight: number
}

/** Below this two words have nothing to do with each other. */
const strangers = 0.45

/** The different words of a text. */
export const signsOf = cached((text): Sign[] => {
  const words = new Map(wordsOf(text).map(word => [stem(word), word]))
  return [...words].map(([root, word]) => ({ root, word, rank: rankOf(word), weight: weightOf(word) + 0.03 }))
})

/** Words that are used more often mean next to nothing by themselves; names that nobody knows mean nothing to anybody. */
const meaningful = 50
const hasMeaning = ({ rank }: Sign) => rank >= meaningful && rank < Number.POSITIVE_INFINITY

/** A doormat is a mat; a grandmother is no mother. */
const isPartOf = (part: string, whole: string) =>
  part.length > 2 &&
  whole.length > part.length + 2 &&
  whole.endsWith(part) &&
  !/^grand|^step|^(un|dis|mis)|(man|ing|one|day|body|thing|times?|ever|age|ate|ant|ion|able|ally|ness|less|ful|self)$/.test(
    whole,
  )

/** How near two words are: 1 for the same, at most 0.8 for another of the same meaning. */
function closeness(a: Sign, b: Sign): number {
  if (a.root && a.root === b.root) return 1
  if (isPartOf(a.word, b.word) || isPartOf(b.word, a.word)) return 0.7
  if (!hasMeaning(a) || !hasMeaning(b)) return 0
  const near = nearness(a.rank, b.rank)
  return near > strangers ? 0.8 * near * near : 0
}

/** How near the best of some words comes to one. */
export const bestOf = (sign: Sign, others: Sign[]): number =>
  others.reduce((best, other) => Math.max(best, closeness(sign, other)), 0)

/** What two texts have in common. */
interface Common {
  /** How much of the first is said by the other, and how much of the other by the first: from 0 to 1. */
  there: number
  back: number
  /** How near the first comes to each word of the other. */
  near: number[]
}

/** Compares a text with many others; each word of theirs is looked at once. */
export function comparing(signs: Sign[]): (others: Sign[]) => Common {
  const rows = new Map<string, number[]>()
  const rowOf = (other: Sign) => {
    const known = rows.get(other.root)
    if (known) return known
    const row = signs.map(sign => closeness(sign, other))
    rows.set(other.root, row)
    return row
  }
  return others => {
    const best = signs.map(() => 0)
    const near = others.map(other => {
      const row = rowOf(other)
      let top = 0
      for (let i = 0; i < row.length; i++) {
        if (row[i]! > top) top = row[i]!
        if (row[i]! > best[i]!) best[i] = row[i]!
      }
      return top
    })
    return { there: share(signs, best), back: share(others, near), near }
  }
}

function share(signs: Sign[], found: number[]): number {
  let all = 0
  let sum = 0
  for (let i = 0; i < signs.length; i++) {
    all += signs[i]!.weight
    sum += signs[i]!.weight * found[i]!
  }
  return all ? sum / all : 0
}

/** How much two texts have in common, and nothing beside it. */
export const likeness = ({ there, back }: Common): number => (there + back ? (2 * there * back) / (there + back) : 0)
