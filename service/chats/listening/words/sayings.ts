import { readFileSync } from 'node:fs'
import { cached } from './cached'
import { stem, wordsOf } from './words'

/** What is said in different ways, by its first word: the other words, and the one word for all of them. */
const sayings = new Map<string, { next: string[]; one: string }[]>()
for (const line of readFileSync('service/chats/listening/catalogue/sayings.txt', 'utf8').split('\n')) {
  const [, one, ways = ''] = /^([a-z]+): (.+)$/.exec(line) ?? []
  if (!one) continue
  for (const way of [one, ...ways.split(', ')]) {
    const [first = '', ...next] = wordsOf(way).map(stem)
    sayings.set(first, [...(sayings.get(first) ?? []), { next, one }])
  }
}
for (const ways of sayings.values()) ways.sort((a, b) => b.next.length - a.next.length)

/** "Pick me up" and "gave it up" have a word in between. */
const between = /^(i|we|he|she|they|me|him|her|it|us|them|you|the|my|a|an|his|our|your|this|that|some|all)$/

/** What a text says in other words, with the words that say it: who gave up smoking, stopped it or came off it has quit. */
export const sayingsIn = cached((text): Map<string, Set<string>> => {
  const words = wordsOf(text)
  const stems = words.map(stem)
  const found = new Map<string, Set<string>>()
  for (const [at, first] of stems.entries())
    for (const { next, one } of sayings.get(first) ?? []) {
      const end = endOf(next, words, stems, at + 1)
      if (end) found.set(one, new Set([...(found.get(one) ?? []), ...stems.slice(at, end)]))
    }
  return found
})

/** Where a saying ends that goes on like this, if it does. */
function endOf(next: string[], words: string[], stems: string[], from: number): number | undefined {
  let at = from
  for (const part of next) {
    if (stems[at] !== part && between.test(words[at] ?? '')) at++
    if (stems[at] !== part) return undefined
    at++
  }
  return at
}
