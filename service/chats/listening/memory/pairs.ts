import { cached } from '../words/cached'
import { signsOf } from '../words/likeness'
import { type Saying, sayingsIn } from '../words/sayings'
import { hashOf } from '../words/TextIndex'
import { stem, wordsOf } from '../words/words'
import type { Clause } from './facts'
import { tells } from './wanted'

/** The number of weights. Pairs share them, by their hash. */
export const slots = 2 ** 16

const dull = new Set('i my me the a an of to and or it its that this be do'.split(' '))
const asking = /^(what|who|which|how|where|when|why|whose)$/
const most = 24
/** Words that are more common tell nothing. */
const telling = 0.2

/** The words of a question, and how it begins: "how long". */
const traitsOfQuestion = (question: string): number[] => {
  const words = wordsOf(question).map(stem)
  const beginnings = words.flatMap((word, i) => (asking.test(word) && words[i + 1] ? `${word} ${words[i + 1]}` : []))
  return [...new Set([...words.filter(word => !dull.has(word)), ...beginnings])].slice(0, most).map(hashOf)
}

const traits = new WeakMap<Clause, number[]>()

/** The words of a clause, and the sorts of things and information in it. */
function traitsOf(clause: Clause): number[] {
  const known = traits.get(clause)
  if (known) return known
  const words = signsOf(clause.text).flatMap(({ root, weight }) => (weight > telling ? root : []))
  const types = Object.keys(tells).filter(type => tells[type]!(clause))
  const found = [...words, ...[...clause.sorts].map(sort => `:${sort}`), ...types.map(type => `=${type}`)].map(hashOf)
  traits.set(clause, found)
  return found
}

const slotOf = (a: number, b: number) => (Math.imul(a ^ Math.imul(b, 0x9e3779b1), 0x85ebca6b) >>> 13) & (slots - 1)

const read = cached((question): { traits: number[]; sayings: Map<number, Saying> } => ({
  traits: traitsOfQuestion(question),
  sayings: sayingsIn(question),
}))

/** Each word of a question with each of a clause, as the numbers of their weights: practice shows what answers what. */
export function pairsOf(question: string, clause: Clause): Int32Array {
  const { traits, sayings } = read(question)
  const theirs = sayingsIn(clause.text)
  const common = [...sayings].flatMap(([line, { asks }]) => {
    const saying = theirs.get(line)
    return saying ? slotOf(line, asks.size && saying.tells.size ? 1 : 2) : []
  })
  return Int32Array.from([...traits.flatMap(one => traitsOf(clause).map(other => slotOf(one, other))), ...common])
}
