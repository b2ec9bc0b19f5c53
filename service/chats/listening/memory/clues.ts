import { cached } from '../words/cached'
import { bestOf, signsOf } from '../words/likeness'
import { nearIn, sayingsIn } from '../words/sayings'
import { dot, meaningOf } from '../words/vectors'
import { plain, sortsOf, stem, wordsOf } from '../words/words'
import type { Clause, Fact } from './facts'
import { asks, satisfies, tells } from './wanted'

/** How a clause relates to a question, by name. Practice shows how much each clue counts. */
export type Clues = Record<string, number>

/** Words that don't say what a question is about. */
const empty = new Set(
  signsOf(
    'what who whom whose which when where why how do did does be is am are was i my me we our you your the a an of to and or it its that this again still remember remind can could would will there about if please just kind sort type ok so well now long often far many',
  ).map(({ root }) => root),
)
/** The weight of words that are no topic: "What were they about?" */
const slight = 0.3
/** These words name the type of information that is wanted, and rarely stand in the answer. */
const typeOnly = new Set(['job', 'name', 'age', 'colour'])
/** What one person says of themselves doesn't hold for another. */
const personal = new Set(['job', 'age'])
const owners = new Set(['relative', 'person', 'partner', 'pet'])
/** These sorts are also verbs: who works isn't a nurse yet. */
const verbs = /^(work|live|living|eat|job|profession)$/
/** Compared to the same word. */
const sameSort = 0.8
/** From here on, a word is taken for another way to say it. */
const alike = 0.6
/** It goes on from what was said before. */
const hangs =
  /^(?:(?:so|and|but|now|then|just) )*(it|he|she|they|that|his|her|their|its|there|one|we|the|not|for|at|in|on|with|from|\w+ing|got|went|did|had|made|took|was)\b/
const denied = /\b(not|never|nobody|none|no)\b/

/** Compares a question with everything that was told. `spokenOf` is the message that was mentioned last. */
export function cluesTo(question: string, facts: Fact[], spokenOf?: number): Clues[] {
  const asked = plain(question)
  const wants = asks.filter(([, sign]) => sign.test(asked))
  const types = wants.map(([type]) => type).filter(type => satisfies[type])
  const topic = wants.reduce(
    (text, [type, sign]) => (typeOnly.has(type) ? text.replace(new RegExp(sign, 'g'), ' ') : text),
    asked,
  )
  const signs = signsOf(topic).filter(({ root }) => !empty.has(root))
  const all = signs.reduce((sum, { weight }) => sum + weight, 0)
  // "How old am I?" has no topic but the type.
  const share = (near: number[]) =>
    all > slight ? signs.reduce((sum, { weight }, i) => sum + weight * near[i]!, 0) / all : 1

  const ways = sayingsIn(asked)
  /** Which words of the question a clause says otherwise. */
  const otherwise = (clause: Clause) => {
    const near = nearIn(ways, sayingsIn(clause.text))
    return signs.map(({ root }) => near.get(root) ?? 0)
  }
  const nearnessIn = (clause: Clause, said = otherwise(clause)) =>
    signs.map((sign, i) =>
      Math.max(
        bestOf(sign, clause.signs),
        said[i]!,
        !verbs.test(sign.word) && clause.sorts.has(sign.word) ? sameSort : 0,
      ),
    )
  const said = facts.map(otherwise)
  const own = facts.map((fact, i) => nearnessIn(fact, said[i]))
  const most = (...lists: (number[] | undefined)[]) =>
    signs.map((_, i) => Math.max(0, ...lists.map(list => list?.[i] ?? 0)))
  const inMessages = (lists: number[][]) => {
    const messages = new Map<number, number[]>()
    for (const [i, { message }] of facts.entries()) messages.set(message, most(messages.get(message), lists[i]))
    return messages
  }
  const messages = inMessages(own)
  /** What only one message says tells most. */
  const rarityIn = (messages: Map<number, number[]>) =>
    signs.map((_, i) => 1 / Math.max(1, [...messages.values()].filter(near => near[i]! > alike).length))
  const rarity = rarityIn(messages)
  const saidRarity = rarityIn(inMessages(said))
  const rarest = (near: number[], rarity: number[]) =>
    signs.reduce((most, { weight }, i) => Math.max(most, weight * rarity[i]! * near[i]!), 0)

  const meaning = meaningOf(signs.map(({ word }) => word))
  const [who] = /\b(he|she|they)\b/.exec(asked) ?? []
  const isOfMe =
    /\b(i|me|my|we|our)\b/.test(asked) && !signs.some(({ word }) => sortsOf(word).some(sort => owners.has(sort)))
  const isMyDoing = /\b(do|did|am|was|have|had|can|could|will|would|should) (i|we)\b/.test(asked)
  const [, noun = ''] = /\b(?:what|which|how many) (?:(?:kind|sort|type) of )?(\w{3,})/.exec(asked) ?? []
  const [nounSign] = signsOf(noun).filter(({ root }) => !empty.has(root))
  const repeated = new Set(signsOf(asked).flatMap(({ root }) => (small.test(root) ? [] : root)))

  return facts.map((fact, i) => {
    const { message, words, signs: theirs, sorts } = fact
    const whole = fact.asked ? most(messages.get(message), nearnessIn(fact.asked).map(half)) : messages.get(message)!
    const before = most(whole, messages.get(message - 1))
    const around = most(before, messages.get(message + 1))
    const news = types.length ? withoutWords(fact, repeated) : fact
    // My sister's job isn't mine.
    const isOther = isOfMe ? fact.isOfOthers : /^(i|we) /.test(words) && !share(own[i]!)
    const told = types.filter(
      type => !(isOther && personal.has(type)) && satisfies[type]!.some(kind => tells[kind]!(news)),
    )
    const isTold = told.length ? 1 : 0
    const hanging = hangs.test(words) ? 1 : 0
    const spoken = message === spokenOf && /\b(he|she|it|they|him|her|his|them|their)\b/.test(asked) ? 1 : 0
    // How much of the question stands in the clause, how much more in its message, and in those before and after.
    return {
      own: share(own[i]!),
      whole: share(whole) - share(own[i]!),
      before: share(before) - share(whole),
      around: share(around) - share(before),
      allWhole: Math.min(1, ...whole),
      allBefore: Math.min(1, ...before),
      allAround: Math.min(1, ...around),
      rare: rarest(whole, rarity),
      rareOwn: rarest(own[i]!, rarity),
      exact: signs.reduce((sum, { weight }, j) => sum + (own[i]![j]! > 0.95 ? weight * rarity[j]! : 0), 0),
      close: Math.max(0, dot(meaning, meaningIn(fact.whole.text))),
      said: share(said[i]!),
      rareSaid: rarest(said[i]!, saidRarity),
      same: share(signs.map(({ root }) => (theirs.some(sign => sign.root === root) ? 1 : 0))),
      spoken,
      spokenAlone: all > slight ? 0 : spoken,
      done: isMyDoing && /\b(i|we)\b/.test(words) ? 1 : 0,
      others: isOfMe && isOther ? 1 : 0,
      who: who && new RegExp(`\\b${who}\\b`).test(words) ? 1 : 0,
      noun: nounSign ? (sorts.has(noun) || sorts.has(noun.replace(/s$/, '')) ? 1 : bestOf(nounSign, theirs)) : 0,
      denied: denied.test(asked) && denied.test(words) ? 1 : 0,
      hanging,
      hangingBefore: hanging * (share(before) - share(whole)),
      toldTopic: isTold * share(before),
      toldOwn: isTold * share(whole),
      openTopic: types.length ? 0 : share(before),
      untold: types.length && !isTold ? 1 : 0,
      ...Object.fromEntries(told.map(type => [type, 1])),
    }
  })
}

/** What the character has asked doesn't count as much as what the user has said. */
const half = (near: number) => near / 2

const small = /^(be|have|i|my|the|a|an|in|on|at|to|of|for|from|with|and|it|old|name|call|year|day|week|month|time)$/

/** What a clause says beyond the question: "We got a ham" doesn't tell who got the ham. */
function withoutWords({ text, signs }: Clause, roots: Set<string>): Clause {
  const rest = text.replace(/[\p{L}\p{N}']+/gu, word => (roots.has(stem(wordsOf(word)[0] ?? '')) ? '_' : word))
  return { text: rest, words: plain(rest), signs, sorts: new Set(wordsOf(rest).flatMap(sortsOf)) }
}

const meaningIn = cached(text => meaningOf(signsOf(text).map(({ word }) => word)))
