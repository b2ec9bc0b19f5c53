import { existsSync, openSync, readSync, statSync, writeFileSync } from 'node:fs'
import { hashOf, TextIndex } from '../words/TextIndex'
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

/** The direction of a way to ask for something. Only new ones take time. */
export function directionOf(wording: string): Direction {
  const row = rows.get(wording)
  if (row === undefined) return understand(wording).like
  return Float32Array.from(new Int8Array(read(count * sizeOfHash + row * size, size).buffer), value => value * unit)
}

/** Understands all of these again, after the network has changed. */
export function keep(wordings: string[]) {
  const texts = [...new Set(wordings)]
  const directions = texts.flatMap(text => [...understand(text).like])
  const bytes = Int8Array.from(directions, value => Math.max(-127, Math.min(127, Math.round(value / unit))))
  writeFileSync(path, Buffer.concat([Buffer.from(Uint32Array.from(texts, hashOf).buffer), Buffer.from(bytes.buffer)]))
}
