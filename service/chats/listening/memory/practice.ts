import { readFileSync } from 'node:fs'
import { catalogue, wordings } from '../hearing/catalogue'
import { hear } from '../hearing/hear'
import { kept } from '../kept'
import { isQuestion } from '../words/sentences'
import { type Clues, cluesTo } from './clues'
import { type Fact, factsIn } from './facts'
import { scoreOf, type Weights, withNone } from './likelihoods'

interface Exercise {
  clues: Clues[]
  /** Whether each of them is right. */
  isRight: boolean[]
}

const rounds = 25
const pace = 0.2
const decay = 0.004

/** Practises on the talks in the catalogue to tell what answers a question. */
export function practise(exercises = exercisesIn(talks())): Weights {
  const weights: Weights = {}
  const steepness: Weights = {}
  for (let round = 0; round < rounds; round++)
    for (const { clues, isRight } of exercises) {
      const shares = clues.map(clue => Math.exp(scoreOf(clue, weights)))
      const all = shares.reduce((sum, share) => sum + share)
      const right = shares.reduce((sum, share, i) => sum + (isRight[i] ? share : 0), 0)
      const slopes: Weights = {}
      for (const [i, clue] of clues.entries()) {
        const error = shares[i]! / all - (isRight[i] ? shares[i]! / right : 0)
        for (const name in clue) slopes[name] = (slopes[name] ?? 0) + error * clue[name]!
      }
      for (const name in slopes) {
        const slope = slopes[name]! + decay * (weights[name] ?? 0)
        steepness[name] = (steepness[name] ?? 0.01) + slope * slope
        weights[name] = (weights[name] ?? 0) - (pace * slope) / Math.sqrt(steepness[name]!)
      }
    }
  return weights
}

interface Told {
  text: string
  /** Questions, each with what its answer contains. */
  asked: [question: string, answer: RegExp][]
}

export const talks = (): Told[][] =>
  readFileSync('service/chats/listening/catalogue/recalled.txt', 'utf8')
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

export function exercisesIn(talks: Told[][]): Exercise[] {
  const toCharacter = catalogue
    .filter(({ family }) => family !== 'told')
    .flatMap(({ phrases }) => phrases.map(phrase => wordings(phrase).at(-1)!))
    .filter(isQuestion)
  let next = 0
  return talks.flatMap((talk, t) => {
    const facts = factsIn(talk.map(({ text }) => ({ text })))
    const exercise = (question: string, facts: Fact[], isRight: (fact: Fact) => boolean, spokenOf?: number) => {
      const heard = hear(question)
      const { text } = heard.find(({ asks }) => asks) ?? heard[0]!
      const right = facts.map(isRight)
      return {
        clues: withNone(text, cluesTo(text, facts, spokenOf)),
        isRight: [!right.includes(true), ...right],
      }
    }
    const others = Array.from({ length: 5 }, () => toCharacter[(next += 37) % toCharacter.length]!)
    return [
      ...talk.flatMap(({ asked }, message) =>
        asked.flatMap(([question, answer], i) => {
          const spokenOf = i ? message : Math.floor((talk.length * ((7 * message + 3 * t) % 10)) / 10)
          const tells = (fact: Fact) => fact.message === message && answer.test(fact.text)
          const isRight = facts.some(tells) ? tells : (fact: Fact) => fact.message === message
          const without = facts.filter(fact => fact.message !== message)
          return [
            exercise(question, facts, isRight, spokenOf),
            ...((message + i) % 3 ? [] : [exercise(question, without, () => false)]),
          ]
        }),
      ),
      ...others.map(question => exercise(question, facts, () => false)),
    ]
  })
}

export const weights: Weights = JSON.parse(
  kept('remembering.json', ['catalogue', 'hearing', 'memory', 'words'], () =>
    Buffer.from(JSON.stringify(practise())),
  ).toString(),
)
