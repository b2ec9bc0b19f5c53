/*
 * Stores practised weights in a compact file and loads them back when the module is imported, so
 * the file must exist by then. `keep` scales each list by its own largest weight into 16-bit
 * integers, and `read` multiplies them back by the units in the heading.
 */
import { readFileSync, writeFileSync } from 'node:fs'
import type { Learnt } from './ranking'

/** Written by `node tools/practise.mjs`: a line with the names, then the lists of weights, in two bytes each. */
const file = 'service/chats/listening/memory/learnt.bin'
const lists = ['weights', 'pairs', 'asking'] as const
const steps = 32767

export function keep(learnt: Learnt) {
  const tops = lists.map(list => learnt[list].reduce((top, weight) => Math.max(top, Math.abs(weight)), 0))
  const head = {
    words: learnt.words,
    clues: learnt.clues,
    lengths: lists.map(list => learnt[list].length),
    units: tops.map(top => top / steps),
  }
  const bytes = lists.map((list, i) => Int16Array.from(learnt[list], weight => Math.round((weight * steps) / tops[i]!)))
  writeFileSync(
    file,
    Buffer.concat([Buffer.from(`${JSON.stringify(head)}\n`), ...bytes.map(list => Buffer.from(list.buffer))]),
  )
}

function read(bytes: Buffer): Learnt {
  const start = bytes.indexOf('\n') + 1
  const { words, clues, lengths, units } = JSON.parse(bytes.toString('utf8', 0, start))
  let end = start
  const [weights, pairs, asking] = lists.map((_, i) => {
    const at = end
    end += 2 * lengths[i]
    // The copy gets a buffer of its own, because an Int16Array needs an even offset and the
    // heading can have an odd length.
    return Float32Array.from(
      new Int16Array(new Uint8Array(bytes.subarray(at, end)).buffer),
      weight => weight * units[i],
    )
  })
  return { words, clues, weights: weights!, pairs: pairs!, asking: asking! }
}

export const learnt: Learnt = read(readFileSync(file))
