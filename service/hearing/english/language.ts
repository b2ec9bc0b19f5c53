/*
 * Loads the packed language model once and tells how likely a word is after the two before it. A
 * word's number is its position among the texts and leads to its entry in the singles. That entry
 * gives the range of its pairs, and a pair gives the range of its triples. The longest sequence
 * found decides, and shorter ones stand in for it.
 */
import { read } from './files'

// Which words follow which, as packed lists of pairs and triples. They are sorted from the last word backwards.

const book = read('en-us.lm.bin')
const wordCount = book.readUInt32LE(20)
const pairCount = book.readUInt32LE(24)
const tripleCount = book.readUInt32LE(28)

const bitsFor = (count: number) => 32 - Math.clz32(count)
const wordBits = bitsFor(wordCount)
const tripleBits = bitsFor(tripleCount)
const pairSize = wordBits + 32 + tripleBits
const tripleSize = wordBits + 16

const weights = 36
const singles = weights + 3 * 65_536 * 4
/**
 * There is one entry more than there are words, because a range ends where the next entry's range
 * starts.
 */
const pairs = singles + 12 * (wordCount + 1)
const triples = pairs + (((1 + pairCount) * pairSize + 7) >>> 3) + 8
const texts = triples + (((1 + tripleCount) * tripleSize + 7) >>> 3) + 8

export const words = book.toString('latin1', texts + 4).split('\0')
const ids = new Map(words.map((word, id) => [word, id]))
export const idOf = (word: string): number | undefined => ids.get(word)
export const sentenceStart = ids.get('<s>')!
export const sentenceEnd = ids.get('</s>')!

/**
 * Works for up to 25 bits, since as many as 7 of the 32 are shifted out. Position 19 means byte 2,
 * shifted by 3.
 */
const bitsAt = (from: number, at: number, count: number) =>
  (book.readUInt32LE(from + (at >>> 3)) >>> (at & 7)) & (2 ** count - 1)
const weight = (table: number, i: number) => book.readFloatLE(weights + 4 * (65_536 * table + i))

/** Finds a word in a sorted part of a list, or returns -1. */
function find(from: number, size: number, start: number, end: number, word: number): number {
  let low = start
  let high = end
  while (low < high) {
    const middle = (low + high) >> 1
    const here = bitsAt(from, middle * size, wordBits)
    if (here === word) return middle
    if (here < word) low = middle + 1
    else high = middle
  }
  return -1
}

/**
 * Pairs are grouped by their second word, so only that word's range is searched for the first.
 */
const findPair = (first: number, second: number) =>
  find(
    pairs,
    pairSize,
    book.readUInt32LE(singles + 12 * second + 8),
    book.readUInt32LE(singles + 12 * second + 20),
    first,
  )

/** How common a word is. */
export const commonness = (word: number): number => book.readFloatLE(singles + 12 * word)

/** How likely a word is after two others, as a logarithm. -1 stands for no word. */
export function likelihood(word: number, before: number, earlier: number): number {
  const pair = before < 0 ? -1 : findPair(before, word)
  const known = before < 0 || earlier < 0 ? -1 : findPair(earlier, before)
  const fallback = known < 0 ? 0 : weight(1, bitsAt(pairs, known * pairSize + wordBits, 16))
  // Triples hang on a pair, so without one only the word's own commonness is left, lowered or
  // raised by the fallback weights of what came before.
  if (pair < 0)
    return 1e-4 * (commonness(word) + fallback + (before < 0 ? 0 : book.readFloatLE(singles + 12 * before + 4)))
  const triplesFrom = (i: number) => bitsAt(pairs, i * pairSize + wordBits + 32, tripleBits)
  const triple = earlier < 0 ? -1 : find(triples, tripleSize, triplesFrom(pair), triplesFrom(pair + 1), earlier)
  if (triple >= 0) return 1e-4 * weight(2, bitsAt(triples, triple * tripleSize + wordBits, 16))
  return 1e-4 * (weight(0, bitsAt(pairs, pair * pairSize + wordBits + 16, 16)) + fallback)
}
