import { existsSync, openSync, readSync, statSync, writeFileSync } from 'node:fs'
import { hashOf, TextIndex } from '../words/TextIndex'
import { productOfBytes } from './Network'
import { type Direction, understand } from './understand'

/** What the cast can be asked, understood in advance: the hashes of all wordings, then their directions in bytes. */
const path = 'service/chats/listening/meaning/wordings.bin'
const size = 128
const sizeOfHash = 4
/** The number that a byte of 1 stands for. No part of a direction is longer than 0.8. */
const unit = 1 / 160

// Only the hashes stay in memory. The rest is read when somebody talks with a character.
const file = existsSync(path) ? openSync(path, 'r') : undefined
const count = file === undefined ? 0 : statSync(path).size / (sizeOfHash + size)
const rows = new TextIndex(count)
for (const [row, hash] of new Uint32Array(read(0, count * sizeOfHash).buffer).entries()) rows.add(hash, row)

function read(from: number, length: number): Int8Array {
  const bytes = new Int8Array(length)
  if (file !== undefined) readSync(file, bytes, 0, length, from)
  return bytes
}

/** What these ways to say something mean, one after the other, in bytes. Only new ones take time. */
export function meaningsOf(wordings: string[]): Int8Array {
  const meanings = new Int8Array(wordings.length * size)
  const known = wordings.map(wording => rows.get(wording))
  // What belongs together mostly stands together.
  const first = known.reduce((least: number, row = count) => Math.min(least, row), count)
  const last = known.reduce((most: number, row = 0) => Math.max(most, row), 0)
  const isTogether = last - first < 2 * wordings.length
  const all = isTogether ? read(placeOf(first), Math.max(0, last + 1 - first) * size) : undefined
  for (const [i, row] of known.entries()) {
    if (row === undefined) meanings.set(inBytes(understand(wordings[i]!).likes[0]!), i * size)
    else if (all) meanings.set(all.subarray((row - first) * size, (row - first + 1) * size), i * size)
    else meanings.set(read(placeOf(row), size), i * size)
  }
  return meanings
}

const placeOf = (row: number) => count * sizeOfHash + row * size
const inBytes = (like: Direction) =>
  Int8Array.from(like, value => Math.max(-127, Math.min(127, Math.round(value / unit))))

/** How near a text comes to one of these, up to 1. The first numbers matter most: if these differ, the others can't help. */
export function likeness(like: Direction, meanings: Int8Array, at: number): number {
  const main = productOfBytes(like, 0, meanings, at * size, first) * unit
  return main < farAway ? main : main + productOfBytes(like, first, meanings, at * size + first, size - first) * unit
}
const first = 32
const farAway = 0.4

/** Keeps what these mean, for all further starts. */
export function keep(wordings: string[], meanings: Uint8Array) {
  const hashes = Uint32Array.from(wordings, hashOf)
  writeFileSync(path, Buffer.concat([Buffer.from(hashes.buffer), meanings]))
}
