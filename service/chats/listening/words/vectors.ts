import { readFileSync } from 'node:fs'

/** How many numbers tell the meaning of a word. */
export const size = 64

const file = readFileSync('service/chats/listening/catalogue/vectors.bin')
const end = file.indexOf('\n')
const numbers = new Int8Array(file.buffer, file.byteOffset + end + 1)
/** The words, the most frequent first. */
const rows = new Map(
  file
    .toString('latin1', 0, end)
    .split(' ')
    .map((word, row) => [word, row]),
)
const lengths = Float32Array.from({ length: rows.size }, (_, row) => {
  let sum = 0
  for (let i = row * size; i < (row + 1) * size; i++) sum += numbers[i]! ** 2
  return Math.sqrt(sum) || 1
})

/** How rare a word is: 0 for "the", 80,000 for the rarest, Infinity for one that nobody knows. Its meaning has this number, too. */
export const rankOf = (word: string): number => rows.get(word) ?? Number.POSITIVE_INFINITY

export const isKnown = (word: string): boolean => rows.has(word)

/** How near the meanings of two known words are: 1 is the same, 0 has nothing in common. */
export function nearness(a: number, b: number): number {
  let dot = 0
  for (let i = a * size, j = b * size, end = i + size; i < end; i++, j++) dot += numbers[i]! * numbers[j]!
  return dot / (lengths[a]! * lengths[b]!)
}

/** How much a word tells: next to nothing for "the", nearly 1 for "lasagne". */
export function weightOf(word: string): number {
  const rank = rankOf(word)
  return rank === Number.POSITIVE_INFINITY ? 1 : rank / (rank + 400)
}

/** The meaning of several words together, as a direction of length 1. */
export function meaningOf(words: string[]): Float32Array {
  const sum = new Float32Array(size)
  for (const word of words) {
    const row = rows.get(word)
    if (row === undefined) continue
    const weight = weightOf(word) + 0.05
    for (let i = 0; i < size; i++) sum[i]! += numbers[row * size + i]! * weight
  }
  const length = Math.hypot(...sum) || 1
  return sum.map(value => value / length)
}
