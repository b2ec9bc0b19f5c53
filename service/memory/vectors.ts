import { type Term, termsOf } from './words/termsOf'

const parts = 3
const endOfLine = [0, 0, 0]

/**
 * The vector of a text is the list of its words, with three numbers for each: by them texts can be compared better than by
 * one direction for all that they say.
 */
export const vectorOf = (text: string): number[] =>
  text
    .split('\n')
    .flatMap(line => [...termsOf(line).flatMap(({ rank, root, weight }) => [rank, root, weight]), ...endOfLine])

/** The words of each line again. */
export function linesIn(vector: readonly number[]): Term[][] {
  const lines: Term[][] = [[]]
  for (let i = 0; i + parts <= vector.length; i += parts) {
    const [rank, root, weight] = vector.slice(i, i + parts) as [number, number, number]
    if (weight === 0) lines.push([])
    else lines.at(-1)!.push({ rank, root, weight })
  }
  return lines
}

/** As the app reads it: Base64 of numbers of four bytes, the lowest byte first. */
export function packed(vector: readonly number[]): string {
  const view = new DataView(new ArrayBuffer(4 * vector.length))
  for (const [i, value] of vector.entries()) view.setFloat32(4 * i, value, true)
  return Buffer.from(view.buffer).toString('base64')
}
