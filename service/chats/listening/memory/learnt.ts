import { readFileSync, writeFileSync } from 'node:fs'
import type { Learnt } from './ranking'

/** Written by `node tools/practise.mjs`: a line with the names, then the weights. */
const file = 'service/chats/listening/memory/learnt.bin'

export function keep({ words, clues, weights }: Learnt) {
  const head = Buffer.from(`${JSON.stringify({ words, clues })}\n`)
  writeFileSync(file, Buffer.concat([head, new Uint8Array(weights.buffer)]))
}

function read(bytes: Buffer): Learnt {
  const end = bytes.indexOf('\n') + 1
  const { words, clues } = JSON.parse(bytes.toString('utf8', 0, end))
  return { words, clues, weights: new Float32Array(new Uint8Array(bytes.subarray(end)).buffer) }
}

export const learnt: Learnt = read(readFileSync(file))
