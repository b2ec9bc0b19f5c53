import { existsSync, openSync, readSync, statSync, writeFileSync } from 'node:fs'
import { lazily } from '../../../../src/common/lazily'
import { hashOf, TextIndex } from '../words/TextIndex'
import { type Matrix, matrixOf } from './matrix'
import { product, productOfBytes } from './Network'
import { understand } from './understand'

/** What the cast can be asked, understood in advance: the hashes of all wordings, then their directions in bytes. */
const path = 'service/chats/listening/meaning/wordings.bin'
/** Of the meaning of a text. */
export const dimensions = 128
const sizeOfHash = 4
/** The number that a byte of 1 stands for. No part of a direction is longer than 0.8. */
const unit = 1 / 160

/** Only the hashes stay in memory. The rest is read when somebody talks with a character. */
const known = lazily(() => {
  const file = existsSync(path) ? openSync(path, 'r') : undefined
  const count = file === undefined ? 0 : statSync(path).size / (sizeOfHash + dimensions)
  const read = (from: number, length: number): Int8Array => {
    const bytes = new Int8Array(length)
    if (file !== undefined) readSync(file, bytes, 0, length, from)
    return bytes
  }
  const rows = new TextIndex(count)
  for (const [row, hash] of new Uint32Array(read(0, count * sizeOfHash).buffer).entries()) rows.add(hash, row)
  return {
    rows,
    meaningsAt: (row: number, length: number) => read(count * sizeOfHash + row * dimensions, length * dimensions),
  }
})

/** What these ways to say something mean, one after the other, in bytes. Only new ones take time. */
export function meaningsOf(wordings: string[]): Int8Array {
  const meanings = new Int8Array(wordings.length * dimensions)
  const { rows: all, meaningsAt } = known()
  const rows = wordings.map(wording => all.get(wording))
  for (let i = 0, end = 1; i < rows.length; i = end++) {
    const row = rows[i]
    if (row === undefined) {
      meanings.set(bytesOf(understand(wordings[i]!).likes.subarray(0, dimensions)), i * dimensions)
      continue
    }
    // What belongs together mostly stands together.
    while (rows[end] === row + end - i) end++
    meanings.set(meaningsAt(row, end - i), i * dimensions)
  }
  return meanings
}

const bytesOf = (like: Float32Array) =>
  Int8Array.from(like, value => Math.max(-127, Math.min(127, Math.round(value / unit))))

/** How near the direction of a text comes to one of these meanings, up to 1. */
export const likenessTo = (likes: Float32Array, from: number, meanings: Int8Array, wording: number): number =>
  productOfBytes(likes, from, meanings, wording * dimensions, dimensions) * unit

/** The middle of each group of meanings. Multiplied by it, the direction of a text tells how near it comes to each. */
export function middlesOf(meanings: Int8Array, groups: string[][]): Matrix {
  const all = new Int8Array(groups.length * dimensions)
  let from = 0
  for (const [i, { length }] of groups.entries())
    all.set(middleOf(meanings.subarray(from, (from += length * dimensions))), i * dimensions)
  const part = { rows: dimensions, columns: groups.length, down: 1, across: dimensions }
  return matrixOf(all, part, new Float32Array(groups.length).fill(unit))
}

function middleOf(meanings: Int8Array): Float32Array {
  const sum = new Float32Array(dimensions)
  for (let at = 0; at < meanings.length; at += dimensions)
    for (let i = 0; i < dimensions; i++) sum[i]! += meanings[at + i]!
  const length = Math.sqrt(product(sum, 0, sum, 0, dimensions)) * unit || 1
  return sum.map(value => Math.max(-127, Math.min(127, value / length)))
}

/** Keeps what these mean, for all further starts. */
export function keep(wordings: string[], meanings: Uint8Array) {
  const hashes = Uint32Array.from(wordings, hashOf)
  writeFileSync(path, Buffer.concat([Buffer.from(hashes.buffer), meanings]))
}
