import { type Term, termsOf } from './words/termsOf'

const parts = 3
const endOfLine = [0, 0, 0]

/**
 * The vector of a text lists its words, with three numbers for each. Comparing words one by one is more precise than
 * comparing a single direction.
 */
export const vectorOf = (text: string): number[] =>
  text
    .split('\n')
    .flatMap(line => [...termsOf(line).flatMap(({ rank, root, weight }) => [rank, root, weight]), ...endOfLine])

/** Splits a vector into the words of each line. */
export function linesIn(vector: readonly number[]): Term[][] {
  const lines: Term[][] = [[]]
  for (let i = 0; i + parts <= vector.length; i += parts) {
    const [rank, root, weight] = vector.slice(i, i + parts) as [number, number, number]
    if (weight === 0) lines.push([])
    else lines.at(-1)!.push({ rank, root, weight })
  }
  return lines
}

/** Encodes a vector as little-endian 32-bit floats in Base64. */
export function packed(vector: readonly number[]): string {
  const view = new DataView(new ArrayBuffer(4 * vector.length))
  for (const [i, value] of vector.entries()) view.setFloat32(4 * i, value, true)
  return Buffer.from(view.buffer).toString('base64')
}
