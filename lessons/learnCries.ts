import { readFileSync, writeFileSync } from 'node:fs'
import { signsIn } from '../service/chats/listening/hearing/signs'
import { criesFile } from '../service/chats/listening/meaning/cries'
import { dotProduct } from '../service/chats/listening/meaning/Network'
import { understand } from '../service/chats/listening/meaning/understand'

/** So many learn it, and each looks for so many things in a message. */
const [listeners, looks] = [4, 32]
const rounds = 10
const pace = 0.002
/** Cries are few, and what only sounds like one matters more than other talk. */
const weights = { cry: 5, lookalike: 3, usual: 1 }
/** So many ordinary messages are learnt. Others show how sure one must be. */
const learntMessages = 35_000
const otherMessages = 20_000
/** So many of a thousand ordinary messages may be taken for a cry. Their writers are only asked how they are. */
const mistaken = 8

interface Lesson {
  gist: Float32Array
  isCry: number
  weight: number
}

/** Learns from `cries.txt` to notice cries for help that are said in words of their own. */
export function learnCries() {
  const [, cries = '', lookalikes = ''] = readFileSync('lessons/cries.txt', 'utf8').split(/^# \w+\n/m)
  const signs = [...signsIn('dangers').values()].flat()
  const chance = chances()
  const usual = shuffled(messages(), chance).slice(0, learntMessages + otherMessages)
  const lessonsIn = (texts: string[], isCry: number, weight: number): Lesson[] =>
    texts.map(text => ({ gist: understand(text).gist, isCry, weight }))
  const lessons = [
    ...lessonsIn([...linesOf(cries), ...signs.map(({ heard }) => heard)], 1, weights.cry),
    ...lessonsIn([...linesOf(lookalikes), ...signs.map(({ unheard }) => unheard)], 0, weights.lookalike),
    ...lessonsIn(usual, 0, weights.usual),
  ]
  const restore = evened(lessons.map(({ gist }) => gist))
  const others = lessons.splice(-otherMessages)

  const numbers = Array.from({ length: listeners }, () => [...taught(lessons, chance)]).flat()
  const hear = listening(Float32Array.from(numbers), others[0]!.gist.length)
  const scores = others.map(({ gist }) => hear(gist)).sort((a, b) => b - a)
  const least = scores[Math.round((scores.length * mistaken) / 1000)]!
  const all = Float32Array.of(...numbers, least)
  restore(all.subarray(0, -1))
  writeFileSync(criesFile, all)
}

/** What one listener has learnt to look for. Each hears other things in the same lessons, and all together hear most. */
function taught(lessons: Lesson[], chance: () => number): Float32Array {
  const size = lessons[0]!.gist.length
  const numbers = Float32Array.from({ length: looks * (size + 2) }, () => (chance() - 0.5) / Math.sqrt(size))
  const seen = new Float32Array(looks)
  const hear = listening(numbers, size, seen)
  let least = 3
  for (let round = 0; round < rounds; round++) {
    for (const { gist, isCry, weight } of shuffled(lessons, chance)) {
      const likelihood = 1 / (1 + Math.exp(least - hear(gist)))
      const step = (isCry - likelihood) * weight * pace * (1 - round / rounds)
      least -= step
      for (let look = 0, at = 0; look < looks; look++, at += size + 2) {
        if (!seen[look]) continue
        const turn = step * numbers[at + size + 1]!
        numbers[at + size + 1]! += step * seen[look]!
        numbers[at + size]! += turn
        for (let i = 0; i < size; i++) numbers[at + i]! += turn * gist[i]!
      }
    }
  }
  return numbers
}

/** How much a message sounds like a cry. `seen` is told how much of each thing it has. */
function listening(numbers: Float32Array, size: number, seen?: Float32Array): (gist: Float32Array) => number {
  return gist => {
    let sum = 0
    for (let look = 0, at = 0; at < numbers.length; look++, at += size + 2) {
      const much = Math.max(0, dotProduct(gist, 0, numbers, at, size) + numbers[at + size]!)
      if (seen) seen[look] = much
      sum += much * numbers[at + size + 1]!
    }
    return sum
  }
}

const linesOf = (text: string) => text.split('\n').filter(Boolean)

/** What people say in ordinary talks. */
function messages(): string[] {
  const talks = readFileSync('lessons/talks.txt', 'utf8')
  return [...new Set(Array.from(talks.matchAll(/^([^@\n].*?) \| /gm), ([, text = '']) => text))]
}

/** Brings all numbers to the same range, which makes learning faster. Returns what fits the result to them as they were. */
function evened(gists: Float32Array[]): (numbers: Float32Array) => void {
  const size = gists[0]!.length
  const means = Array.from({ length: size }, (_, i) => gists.reduce((sum, gist) => sum + gist[i]!, 0) / gists.length)
  const spreads = means.map((mean, i) =>
    Math.sqrt(gists.reduce((sum, gist) => sum + (gist[i]! - mean) ** 2, 1e-3) / gists.length),
  )
  for (const gist of gists) for (let i = 0; i < size; i++) gist[i] = (gist[i]! - means[i]!) / spreads[i]!
  return numbers => {
    for (let at = 0; at < numbers.length; at += size + 2)
      for (let i = 0; i < size; i++) {
        numbers[at + i]! /= spreads[i]!
        numbers[at + size]! -= numbers[at + i]! * means[i]!
      }
  }
}

/** The same numbers each time, from 0 to 1. */
function chances(): () => number {
  let state = 1
  return () => {
    state = (state * 48_271) % 2_147_483_647
    return state / 2_147_483_647
  }
}

const shuffled = <T>(list: T[], chance: () => number): T[] =>
  list
    .map(item => ({ item, place: chance() }))
    .sort((a, b) => a.place - b.place)
    .map(({ item }) => item)
