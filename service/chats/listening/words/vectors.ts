import { readFileSync } from 'node:fs'
import { ownFile } from '../../../storage/ownFiles'
import { hashesIn, TextIndex } from './TextIndex'

/** The number of dimensions of a word's meaning. */
const size = 64

const manyWords = 80_000

const file = readFileSync(ownFile('chats/listening/catalogue/vectors.bin'))
const end = file.indexOf('\n')
const numbers = new Int8Array(file.buffer, file.byteOffset + end + 1)
/** The words, most frequent first. */
const rows = new TextIndex(manyWords)
let count = 0
for (const hash of hashesIn(file.subarray(0, end))) rows.add(hash, count++)
const lengths = Float32Array.from({ length: count }, (_, row) => {
  let sum = 0
  for (let i = row * size; i < (row + 1) * size; i++) sum += numbers[i]! ** 2
  return Math.sqrt(sum) || 1
})

/**
 * The rank of a word by frequency: 0 for "the", 80,000 for the rarest, Infinity if unknown. It is also the index of its
 * meaning.
 */
export const rankOf = (word: string): number => rows.get(word) ?? Number.POSITIVE_INFINITY

/** Some names have common words in them, such as Nils Next-Door. */
export const isRare = (word: string): boolean => rankOf(word.toLowerCase()) > commonWords
const commonWords = 3000

export const isKnown = (word: string): boolean => rows.get(word) !== undefined

/** The similarity of two known words' meanings: 1 is identical, 0 is unrelated. */
export function nearness(a: number, b: number): number {
  let dot = 0
  for (let i = a * size, j = b * size, end = i + size; i < end; i++, j++) dot += numbers[i]! * numbers[j]!
  return dot / (lengths[a]! * lengths[b]!)
}

/** How informative a word is: nearly 0 for "the", nearly 1 for "lasagne". */
export function weightOf(word: string): number {
  const rank = rankOf(word)
  return rank === Number.POSITIVE_INFINITY ? 1 : rank / (rank + 400)
}
