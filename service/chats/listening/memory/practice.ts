import { readFileSync } from 'node:fs'
import { catalogue, wordings } from '../hearing/catalogue'
import { isQuestion, withoutOpening } from '../words/sentences'
import { tidy } from '../words/tidy'
import { size } from '../words/vectors'
import { wordsOf } from '../words/words'
import { type Clues, cluesTo } from './clues'
import { type Fact, factsIn } from './facts'
import { Memory } from './Memory'
import { cluesToNone, type Learnt, likelihoods, type Options, optionsFor } from './ranking'

interface Told {
  text: string
  /** Questions, each with what its answer contains. */
  asked: [question: string, answer: RegExp][]
}

/** The talks in a file of the catalogue. */
const talksIn = (file: string): Told[][] =>
  readFileSync(`service/chats/listening/catalogue/${file}`, 'utf8')
    .trim()
    .split(/\n\n+/)
    .slice(1)
    .map(talk =>
      talk.split('\n').map(line => {
        const [text = '', ...asked] = line.split(' | ')
        return {
          text,
          asked: asked.flatMap((question, i) =>
            i % 2 ? [] : [[question, new RegExp(asked[i + 1]!, 'i')] as [string, RegExp]],
          ),
        }
      }),
    )

const messagesOf = (talk: Told[]) => talk.map(({ text }) => ({ text }))

/** Questions to the character, which nothing answers that the user has told. */
const toCharacter = catalogue
  .filter(({ family }) => family !== 'told')
  .flatMap(({ phrases }) => phrases.map(phrase => wordings(phrase).at(-1)!))
  .filter(isQuestion)

/**
 * How often the right thing is remembered in talks that were never practised on, or in a share of them, and how often
 * something by mistake.
 */
export function examine(share = 1): { right: number; mistaken: number } {
  let [all, right, mistaken] = [0, 0, 0]
  const talks = talksIn('unseen.txt').filter((_, i) => i % Math.round(1 / share) === 0)
  for (const [i, talk] of talks.entries()) {
    const memory = new Memory(messagesOf(talk))
    for (const [message, { asked }] of talk.entries())
      for (const [question, answer] of asked) {
        const found = memory.answerTo(asHeard(question))
        all++
        if (found.sureness > 0.5 && (found.message === message || answer.test(found.told ?? ''))) right++
      }
    if (memory.answerTo(asHeard(toCharacter[(i * 53) % toCharacter.length]!)).sureness > 0.5) mistaken++
  }
  return { right: right / all, mistaken: mistaken / talks.length }
}

const asHeard = (question: string) => withoutOpening(tidy(question))

interface Exercise extends Options {
  isRight: boolean[]
}

const rounds = 12
const pace = 0.06
const decay = 0.001
/** Of the questions' words, the most frequent. */
const manyWords = 80

/** Practises on the talks in the catalogue to tell what answers a question. */
export function practise(): Learnt {
  const { exercises, words, clues } = exercisesIn(talksIn('recalled.txt'))
  const width = clues.length + size
  const weights = new Float32Array((1 + size + words.length) * width)
  const steepness = new Float32Array(weights.length).fill(0.01)
  // Averages the later rounds, which is more stable than using the last one.
  const settled = new Float32Array(weights.length)
  for (let round = 0; round < rounds; round++) {
    for (const exercise of exercises) {
      const { question, options, isRight } = exercise
      const shares = likelihoods(exercise, weights)
      const right = shares.reduce((sum, share, i) => sum + (isRight[i] ? share : 0), 1e-9)
      const errors = new Float32Array(width)
      for (const [i, option] of options.entries()) {
        const error = shares[i]! - (isRight[i] ? shares[i]! / right : 0)
        for (let j = 0; j < width; j++) errors[j]! += error * option[j]!
      }
      for (const [row, trait] of question.entries())
        if (trait)
          for (let j = 0, at = row * width; j < width; j++, at++) {
            const slope = trait * errors[j]! + decay * weights[at]!
            steepness[at]! += slope * slope
            weights[at]! -= (pace * slope) / Math.sqrt(steepness[at]!)
          }
    }
    if (round >= rounds / 2) for (let i = 0; i < weights.length; i++) settled[i]! += weights[i]! / (rounds / 2)
  }
  return { words, clues, weights: settled }
}

function exercisesIn(talks: Told[][]) {
  let next = 0
  const all = talks.flatMap((talk, t) => {
    const facts = factsIn(messagesOf(talk))
    const exercise = (asked: string, facts: Fact[], isRight: (fact: Fact) => boolean, spokenOf?: number) => {
      const question = asHeard(asked)
      const right = facts.map(isRight)
      return { question, facts, clues: cluesTo(question, facts, spokenOf), isRight: [!right.includes(true), ...right] }
    }
    const others = Array.from({ length: 10 }, () => toCharacter[(next += 37) % toCharacter.length]!)
    return [
      ...talk.flatMap(({ asked }, message) =>
        asked.flatMap(([question, answer], i) => {
          const spokenOf = i ? message : Math.floor((talk.length * ((7 * message + 3 * t) % 10)) / 10)
          const tells = (fact: Fact) => fact.message === message && answer.test(fact.text)
          const isRight = facts.some(tells) ? tells : (fact: Fact) => fact.message === message
          const without = facts.filter(fact => fact.message !== message)
          return [
            exercise(question, facts, isRight, spokenOf),
            ...((message + i) % 4 ? [] : [exercise(question, without, () => false)]),
          ]
        }),
      ),
      ...others.map(question => exercise(question, facts, () => false)),
    ]
  })
  const names = (clues: Clues[]) => new Set(clues.flatMap(Object.keys))
  const clues = [...names([cluesToNone(''), ...all.flatMap(({ clues }) => clues)])]
  const words = mostFrequent(all.flatMap(({ question }) => wordsOf(question)))
  const exercises = all.map(
    ({ question, facts, clues: found, isRight }): Exercise => ({
      ...optionsFor(question, facts, found, { words, clues }),
      isRight,
    }),
  )
  return { exercises, words, clues }
}

function mostFrequent(words: string[]): string[] {
  const counts = new Map<string, number>()
  for (const word of words) counts.set(word, (counts.get(word) ?? 0) + 1)
  return [...counts.keys()].sort((a, b) => counts.get(b)! - counts.get(a)!).slice(0, manyWords)
}
