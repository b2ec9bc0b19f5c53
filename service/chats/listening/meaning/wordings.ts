import { existsSync, openSync, readSync, rmSync, statSync, writeFileSync } from 'node:fs'
import { lazily } from '../../../../src/common/lazily'
import { ownFile } from '../../../storage/ownFiles'
import { hashOf, TextIndex } from '../words/TextIndex'
import { type Matrix, matrixOf } from './matrix'
import { dotProduct, dotProductOfBytes } from './Network'
import { understand } from './understand'

/** What the cast can be asked, understood in advance: the hashes of all wordings, then their directions in bytes. */
const path = ownFile('chats/listening/meaning/wordings.bin')
/** Of the meaning of a text. */
export const dimensions = 128
const sizeOfHash = 4
/** The number that a byte of 1 stands for. No part of a direction is longer than 0.8. */
const unit = 1 / 160

/** Only the hashes stay in memory. The rest is read when it is needed. */
const known = lazily(() => {
  const file = existsSync(path) ? openSync(path, 'r') : undefined
  const count = file === undefined ? 0 : statSync(path).size / (sizeOfHash + dimensions)
  const read = (to: Int8Array | Uint32Array, from: number) => {
    if (file !== undefined) readSync(file, to, 0, to.byteLength, from)
  }
  const rows = new TextIndex(count)
  const hashes = new Uint32Array(count)
  read(hashes, 0)
  for (const [row, hash] of hashes.entries()) rows.add(hash, row)
  return {
    rows,
    readMeanings: (to: Int8Array, row: number) => read(to, count * sizeOfHash + row * dimensions),
  }
})

/** What many ways to say something mean. Only new ones take time, and room in memory. */
export class Meanings {
  /** Where each stands in the file. Below 0, they count the new ones. */
  readonly #rows: Int32Array
  readonly #added: Int8Array[] = []

  constructor(wordings: string[]) {
    const { rows } = known()
    this.#rows = Int32Array.from(
      wordings,
      wording => rows.get(wording) ?? -this.#added.push(bytesOf(understand(wording).likes.subarray(0, dimensions))),
    )
  }

  /** Some of them, one after the other, in bytes. They stay there until others are read. */
  of(from = 0, to = this.#rows.length): Int8Array {
    const size = (to - from) * dimensions
    if (room.length < size) room = new Int8Array(size)
    const meanings = room.subarray(0, size)
    for (let i = from, end = from + 1; i < to; i = end++) {
      const row = this.#rows[i]!
      if (row < 0) {
        meanings.set(this.#added[-row - 1]!, (i - from) * dimensions)
        continue
      }
      // What belongs together mostly stands together.
      while (end < to && this.#rows[end] === row + end - i) end++
      known().readMeanings(meanings.subarray((i - from) * dimensions, (end - from) * dimensions), row)
    }
    return meanings
  }
}

/** For the meanings that are looked at, since new memory for each reading would only be given back much later. */
let room = new Int8Array(2 ** 14)

const bytesOf = (like: Float32Array) =>
  Int8Array.from(like, value => Math.max(-127, Math.min(127, Math.round(value / unit))))

/** How near the direction of a text comes to one of these meanings, up to 1. */
export const likenessTo = (likes: Float32Array, from: number, meanings: Int8Array, wording: number): number =>
  dotProductOfBytes(likes, from, meanings, wording * dimensions, dimensions) * unit

/**
 * The middle of each group of meanings, by the ends of the groups. Multiplied by it, the direction of a text tells how near it
 * comes to each.
 */
export function middlesOf(meanings: Meanings, ends: Uint32Array): Matrix {
  const all = new Int8Array(ends.length * dimensions)
  for (const [i, end] of ends.entries()) all.set(middleOf(meanings.of(ends[i - 1], end)), i * dimensions)
  const part = { rows: dimensions, columns: ends.length, down: 1, across: dimensions }
  return matrixOf(all, part, new Float32Array(ends.length).fill(unit))
}

function middleOf(meanings: Int8Array): Float32Array {
  const sum = new Float32Array(dimensions)
  for (let at = 0; at < meanings.length; at += dimensions)
    for (let i = 0; i < dimensions; i++) sum[i]! += meanings[at + i]!
  const length = Math.sqrt(dotProduct(sum, 0, sum, 0, dimensions)) * unit || 1
  return sum.map(value => Math.max(-127, Math.min(127, value / length)))
}

/** Keeps what these mean, for all further starts. */
export function keep(wordings: string[], meanings: Uint8Array) {
  const hashes = Uint32Array.from(wordings, hashOf)
  // A running service goes on with the old file.
  rmSync(path, { force: true })
  writeFileSync(path, Buffer.concat([Buffer.from(hashes.buffer), meanings]))
}
