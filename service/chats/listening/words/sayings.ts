import { readFileSync } from 'node:fs'
import { cached } from './cached'
import { hashOf } from './TextIndex'
import { stem, wordsOf } from './words'

/** A way to say something: its other words, the line of the catalogue with it, and whether one asks with it. */
interface Way {
  next: string[]
  line: number
  asks: boolean
}

/** By their first word. */
const ways = new Map<string, Way[]>()

function add(texts: string, line: number, asks: boolean) {
  for (const text of texts.split(', ')) {
    const [first = '', ...next] = wordsOf(text).map(stem)
    ways.set(first, [...(ways.get(first) ?? []), { next, line, asks }])
  }
}

for (const file of ['sayings', 'otherwise'])
  for (const text of readFileSync(`service/chats/listening/catalogue/${file}.txt`, 'utf8').split('\n')) {
    const [, asked, told] = /^([\w' ,-]+): (.+)$/.exec(text) ?? []
    if (!asked || !told) continue
    // What was learnt about a line still holds after others have changed.
    const line = hashOf(asked)
    add(asked, line, true)
    add(told, line, file === 'sayings')
  }

/** "Pick me up" and "gave it up" have a word in between. */
const between = /^(i|we|he|she|they|me|him|her|it|us|them|you|the|my|a|an|his|our|your|this|that|some|all)$/

/** The words of a text that belong to a line of the catalogue. */
export interface Saying {
  asks: Set<string>
  tells: Set<string>
}

/** What a text says in other words: who gave up smoking, stopped it or came off it has quit, and a cello is an instrument. */
export const sayingsIn = cached((text): Map<number, Saying> => {
  const words = wordsOf(text)
  const stems = words.map(stem)
  const found = new Map<number, Saying>()
  for (const [at, first] of stems.entries())
    for (const { next, line, asks } of ways.get(first) ?? []) {
      const end = endOf(next, words, stems, at + 1)
      if (!end) continue
      const saying = found.get(line) ?? { asks: new Set(), tells: new Set() }
      found.set(line, saying)
      for (const word of stems.slice(at, end)) saying[asks ? 'asks' : 'tells'].add(word)
    }
  return found
})

/** Compared to the same word. */
const synonym = 0.9
const kind = 0.85
const member = 0.6

/** How near a text comes to words of a question by saying them otherwise. */
export function nearIn(asked: Map<number, Saying>, told: Map<number, Saying>): Map<string, number> {
  const near = new Map<string, number>()
  const add = (words: Set<string>, value: number) => {
    for (const word of words) near.set(word, Math.max(value, near.get(word) ?? 0))
  }
  for (const [line, { asks, tells }] of asked) {
    const theirs = told.get(line)
    if (!theirs) continue
    add(asks, theirs.tells.size ? kind : synonym)
    if (theirs.asks.size) add(tells, member)
  }
  return near
}

/** Where a way to say something ends that goes on like this, if it does. */
function endOf(next: string[], words: string[], stems: string[], from: number): number | undefined {
  let at = from
  for (const part of next) {
    if (stems[at] !== part && between.test(words[at] ?? '')) at++
    if (stems[at] !== part) return undefined
    at++
  }
  return at
}
