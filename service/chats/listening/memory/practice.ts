/*
 * Trains the weights that choose which told clause answers a question, and measures how well
 * remembering works. `practise` turns the talks of one catalogue file into exercises, adjusts the
 * weights by gradient steps over several rounds, then trains a separate list for recognising such
 * questions. `examine` gives another file's talks to a `Memory` and counts right and mistaken
 * answers. Both use questions to the character as cases that nothing told answers.
 */
import { readFileSync } from 'node:fs'
import { cast } from '../../../cast'
import { catalogue, wordings } from '../hearing/catalogue'
import { isQuestion, withoutOpening } from '../words/sentences'
import { hashOf } from '../words/TextIndex'
import { tidy } from '../words/tidy'
import { size } from '../words/vectors'
import { wordsOf } from '../words/words'
import { askingIn, likelihoodOf, manyTraits, traitsOf } from './asking'
import { type Clues, cluesTo } from './clues'
import { type Fact, factsIn } from './facts'
import { Memory, sureEnough } from './Memory'
import { slots } from './pairs'
import { cluesToNone, type Learnt, likelihoods, type Options, optionsFor, shareOf } from './ranking'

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
            i % 2
              ? []
              : question.split(' / ').map(wording => [wording, new RegExp(asked[i + 1]!, 'i')] as [string, RegExp]),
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
  // A share of 0.2 keeps every fifth talk. Rounding makes other shares approximate: 0.7 keeps them
  // all.
  const talks = talksIn('unseen.txt').filter((_, i) => i % Math.round(1 / share) === 0)
  for (const [i, talk] of talks.entries()) {
    const memory = new Memory(messagesOf(talk))
    for (const [message, { asked }] of talk.entries())
      for (const [question, answer] of asked) {
        const found = memory.answerTo(asHeard(question))
        all++
        if (found.sureness > sureEnough && (found.message === message || answer.test(found.told ?? ''))) right++
      }
    // One such question per talk, which is why `mistaken` is divided by the talks and `right` by
    // the questions.
    if (memory.answerTo(asHeard(toCharacter[(i * 53) % toCharacter.length]!)).sureness > sureEnough) mistaken++
  }
  return { right: right / all, mistaken: mistaken / talks.length }
}

const asHeard = (question: string) => withoutOpening(tidy(question))

interface Exercise extends Options {
  isRight: boolean[]
}

const rounds = 12
const pace = 0.06
const paceOfPairs = 0.1
const decay = 0.001
/** Of the questions' words, the most frequent. */
const manyWords = 80

/** Practises on the talks in the catalogue to tell what answers a question. */
export function practise(): Learnt {
  const { exercises, words, clues } = exercisesIn(talksIn('recalled.txt'))
  const width = clues.length + size
  // One row per question trait, in the order of `optionsFor`: the constant 1, the meaning, then
  // the frequent words. Each row has a column for every clue, then for every part of a clause's
  // meaning.
  const weights = new Float32Array((1 + size + words.length) * width)
  const steepness = new Float32Array(weights.length).fill(0.01)
  // Averages the later rounds, which is more stable than using the last one.
  const settled = new Float32Array(weights.length)
  const pairs = new Float32Array(slots)
  const steepnessOfPairs = new Float32Array(slots).fill(0.01)
  const settledPairs = new Float32Array(slots)
  for (let round = 0; round < rounds; round++) {
    for (const exercise of exercises) {
      const { question, options, isRight } = exercise
      const shares = likelihoods(exercise, { weights, pairs })
      const right = shares.reduce((sum, share, i) => sum + (isRight[i] ? share : 0), 1e-9)
      const errors = new Float32Array(width)
      for (const [i, option] of options.entries()) {
        // The gradient of the negative logarithm of the right options' joint share. With shares
        // 0.5, 0.3 and 0.2 and only the second right, the errors are 0.5, -0.7 and 0.2. Several
        // right options split the credit by their shares.
        const error = shares[i]! - (isRight[i] ? shares[i]! / right : 0)
        for (let j = 0; j < width; j++) errors[j]! += error * option[j]!
        const slope = error * shareOf(exercise.pairs[i]!)
        for (const slot of exercise.pairs[i]!) {
          // Squared slopes add up per weight, so weights that are often adjusted take ever smaller
          // steps while rare ones still learn quickly.
          steepnessOfPairs[slot]! += slope * slope
          pairs[slot]! -= (paceOfPairs * slope) / Math.sqrt(steepnessOfPairs[slot]!)
        }
      }
      for (const [row, trait] of question.entries())
        if (trait)
          for (let j = 0, at = row * width; j < width; j++, at++) {
            const slope = trait * errors[j]! + decay * weights[at]!
            steepness[at]! += slope * slope
            weights[at]! -= (pace * slope) / Math.sqrt(steepness[at]!)
          }
    }
    // Rounds 0 to 5 only train; rounds 6 to 11 each add a sixth of their weights to the average.
    if (round < rounds / 2) continue
    for (let i = 0; i < weights.length; i++) settled[i]! += weights[i]! / (rounds / 2)
    for (let i = 0; i < slots; i++) settledPairs[i]! += pairs[i]! / (rounds / 2)
  }
  return { words, clues, weights: settled, pairs: settledPairs, asking: learnToHear(talksIn('recalled.txt').flat()) }
}

/** Learns to tell questions about what was told from everything else that people say. */
function learnToHear(told: Told[]): Float32Array {
  // Keeps at most three texts, evenly spread, so that phrases with many wordings don't outweigh
  // the rest: of seven, those at 0, 3 and 6.
  const some = <Text>(texts: Text[]) => texts.filter((_, i) => i % Math.ceil(texts.length / 3) === 0)
  const others = [
    ...told.map(({ text }) => text),
    ...catalogue.flatMap(({ phrases }) => phrases.flatMap(phrase => some(wordings(phrase)))),
    ...cast.flatMap(({ knows }) =>
      knows.flatMap(({ said }) => (said.match(/[^.?!]+[.?!]*/g) ?? []).flatMap(text => some(wordings(text.trim())))),
    ),
  ]
  const lines = [
    ...told.flatMap(({ asked }) => asked.map(([question]) => ({ text: question, isRight: 1 }))),
    ...others.map(text => ({ text, isRight: 0 })),
  ]
  // Half of all people forget the question mark.
  const exercises = lines.map(({ text, isRight }, i) => {
    const bare = (isRight ? askingIn(text) : text).replace(/\?$/, '')
    return { order: hashOf(text), isRight, traits: traitsOf(tidy(i % 2 || !isQuestion(bare) ? bare : `${bare}?`)) }
  })
  // Ordering by hash mixes questions with other lines, yet stays the same from run to run.
  // Otherwise each round would end on a long stretch of lines that are not right.
  exercises.sort((a, b) => a.order - b.order)
  const weights = new Float32Array(manyTraits)
  const steepness = new Float32Array(manyTraits).fill(0.01)
  for (let round = 0; round < rounds / 2; round++)
    for (const { traits, isRight } of exercises) {
      const error = (likelihoodOf(traits, weights) - isRight) / Math.sqrt(traits.length)
      for (const trait of traits) {
        steepness[trait]! += error * error
        weights[trait]! -= (pace * error) / Math.sqrt(steepness[trait]!)
      }
    }
  return weights
}

function exercisesIn(talks: Told[][]) {
  let next = 0
  const all = talks.flatMap((talk, t) => {
    const facts = factsIn(messagesOf(talk))
    const exercise = (asked: string, facts: Fact[], isRight: (fact: Fact) => boolean, spokenOf?: number) => {
      const question = asHeard(asked)
      const right = facts.map(isRight)
      // The added first entry belongs to the option that nothing answers, which `optionsFor` also
      // puts first. It is right only when no fact is.
      return { question, facts, clues: cluesTo(question, facts, spokenOf), isRight: [!right.includes(true), ...right] }
    }
    const others = Array.from({ length: 10 }, () => toCharacter[(next += 37) % toCharacter.length]!)
    return [
      ...talk.flatMap(({ asked }, message) =>
        asked.flatMap(([question, answer], i) => {
          // Later wordings are placed at the message that answers them, the first at a scattered
          // but repeatable one. In talk 1 with 8 messages, message 2 gives 17 % 10 = 7 and so
          // floor(5.6) = 5, always a valid index.
          const spokenOf = i ? message : Math.floor((talk.length * ((7 * message + 3 * t) % 10)) / 10)
          const tells = (fact: Fact) => fact.message === message && answer.test(fact.text)
          // If no single clause matches the pattern, every clause of the message counts as right.
          const isRight = facts.some(tells) ? tells : (fact: Fact) => fact.message === message
          const without = facts.filter(fact => fact.message !== message)
          // About a quarter of the questions are repeated without the facts of their message, to
          // teach that a fitting question can still have no answer.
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
  // This order fixes the weight columns, so the names must be kept together with the weights. The
  // clues for no answer are added here because the exercises only hold those of clauses.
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
