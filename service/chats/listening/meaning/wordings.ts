import { existsSync, openSync, readSync, statSync, writeFileSync } from 'node:fs'
import { hashOf, TextIndex } from '../words/TextIndex'
import { product } from './Network'
import { type Direction, understand } from './understand'

/** What the cast can be asked, understood in advance: the hashes of all wordings, then their directions in bytes. */
const path = 'service/chats/listening/meaning/wordings.bin'
const size = 128
const sizeOfHash = 4
/** The number that a byte of 1 stands for. No part of a direction is longer than half of it. */
const unit = 1 / 254

// Only the hashes stay in memory. The rest is read when somebody talks with a character.
const file = existsSync(path) ? openSync(path, 'r') : undefined
const count = file === undefined ? 0 : statSync(path).size / (sizeOfHash + size)
const rows = new TextIndex(count)
for (const [row, hash] of new Uint32Array(read(0, count * sizeOfHash).buffer).entries()) rows.add(hash, row)

function read(from: number, length: number): Uint8Array {
  const bytes = new Uint8Array(length)
  if (file !== undefined) readSync(file, bytes, 0, length, from)
  return bytes
}

/** What these ways to say something mean, one after the other, in bytes. Only new ones take time. */
export function meaningsOf(wordings: string[]): Int8Array {
  const meanings = new Int8Array(wordings.length * size)
  for (const [i, wording] of wordings.entries()) {
    const row = rows.get(wording)
    meanings.set(row === undefined ? inBytes(understand(wording).like) : known(row), i * size)
  }
  return meanings
}

const known = (row: number) => new Int8Array(read(count * sizeOfHash + row * size, size).buffer)
const inBytes = (like: Direction) =>
  Int8Array.from(like, value => Math.max(-127, Math.min(127, Math.round(value / unit))))

/** How near a text comes to one of these, up to 1. The first numbers matter most: if these differ, the others can't help. */
export function likeness(like: Direction, meanings: Int8Array, at: number): number {
  const main = product(like, 0, meanings, at * size, first) * unit
  return main < farAway ? main : main + product(like, first, meanings, at * size + first, size - first) * unit
}
const first = 32
const farAway = 0.4

/** Understands all of these again, after the network has changed. */
export function keep(wordings: string[]) {
  const texts = [...new Set(wordings)]
  const bytes = texts.map(text => Buffer.from(inBytes(understand(text).like).buffer))
  writeFileSync(path, Buffer.concat([Buffer.from(Uint32Array.from(texts, hashOf).buffer), ...bytes]))
}
