import { cached } from '../words/cached'
import { comparing, likeness, signsOf } from '../words/likeness'
import { asksAboutUser, isQuestion, nameIn, otherNameIn, sentencesOf, withoutOpening } from '../words/sentences'
import { tidy } from '../words/tidy'
import { isKnown } from '../words/vectors'
import { isName, wordsOf } from '../words/words'
import type { Guess } from './Classifier'
import { type Kind, kindOfWords, kinds, wordings } from './catalogue'
import { classifier } from './learnt'
import { isBright, isClouded, isSpoilt } from './news'
import { kindInPassing, plainKindOf } from './plainKinds'
import { type Thing, thingIn } from './things'

/** What a sentence says, as far as it is understood. */
export interface Heard {
  text: string
  asks: boolean
  /** It asks for something that the user has told of themselves. */
  asksAboutUser: boolean
  /** The likeliest kind; whether it can be believed is another matter. */
  kind: Kind
  sureness: number
  isSure: boolean
  mood?: 'trouble' | 'joy'
  /** The name by which the user wants to be called. */
  name?: string
  /** The name of somebody else. */
  named?: string
  thing?: Thing
  words: number
  /** Not one sentence, but all that was told: in bits it may not have been clear. */
  isWhole?: boolean
}

/** From here on a kind is believed. Below, the character goes by the mood, or asks back, instead of guessing. */
const enough = { talk: 0.34, asked: 0.2, told: 0.32 }
/** Nobody is to be condoled with by mistake, nor teased, nor sent home. */
export const grave = new Set('grief petDied heartbreak lostJob someoneSick fading'.split(' '))
const rash = new Set(['tease', 'goodbye'])
const enoughForGrave = 0.5
/** Whoever asks for something wants an answer, not a question back. */
const enoughToDo = 0.3
/** Small talk is short: a long line is seldom only that. */
const enoughForLong = 0.42
/** What is said in passing, word for word, but with more around it. */
const sureOfEdge = 0.5
/** These are told of nobody else: "He wanted me to be a lawyer" is no goal. */
const ofOneself = new Set('aboutMe goal myLooks whereIAm myBirthday myWork'.split(' '))
/** One congratulates on these only when it is sure. */
const festive = new Set('achieved newJob passed wedding baby newPet milestone crush'.split(' '))
const enoughToCelebrate = 0.45
/** From here on a line is taken for a sad or a glad one, though nobody knows which; it must also come near to some known one. */
const enoughMood = 0.5
const nearEnough = 0.45

/** Of a letter one takes up the beginning and the end. */
const firstParts = 6
const lastParts = 2

/** What a message says, sentence by sentence. */
export const hear = cached((text): Heard[] => {
  const parts = sentencesOf(tidy(text)).flatMap(partsOf)
  const heard = parts.filter((_, i) => i < firstParts || i >= parts.length - lastParts).flatMap(hearPart)
  const told = heard.filter(({ asks }) => !asks)
  if (told.length < 2) return heard
  // What is told in bits may be clear only as a whole: "Outside the school. She said 11. It is 25 past."
  const whole = hearSentence(told.map(({ text }) => text.replace(/[.!?…]+$/, '')).join(', '))
  const best = Math.max(
    0,
    ...told.map(({ isSure, kind, sureness }) => (isSure && kind.family === 'told' ? sureness : 0)),
  )
  const isClearer =
    whole.kind.family === 'told' && whole.isSure && (!best || (whole.kind.trouble && whole.sureness > best))
  return isClearer ? [...heard, { ...whole, isWhole: true }] : heard
})

/** Many put a comma where others put a full stop. */
const partsOf = (sentence: string) =>
  isQuestion(sentence) ? [sentence] : sentence.split(/(?<=\S+ \S+ \S+), (?=\S+ \S+ \S)/)

/** "And" is looked behind only if the whole tells nothing. */
function hearPart(part: string): Heard[] {
  const whole = hearSentence(part)
  return whole.asks || whole.isSure || whole.mood ? [whole] : part.split(joined).slice(0, 3).map(hearSentence)
}
const joined = /(?<=\S+ \S+ \S+),? (?:and|but|so) (?=(?:I|my|he|she|it|we|they|our|his|her|now|there)\b \S+ \S)/i

/** "Tell me a joke before I go to bed" asks for a joke, "She is angry because I was late" tells of anger. */
const asideInQuestion = /(?<=\S+ \S+ \S+),? (?:before|while|until|because|so that|that I can|I can) .*$|, if .*$/i
const asideInStatement = /(?<=\S+ \S+ \S+),? because .*$/i
/** Nobody knows Freya or Jean, but everybody knows what a friend is, and a wife. */
const withoutNames = (text: string) =>
  text
    .replace(/^\p{Lu}\p{L}+(?= (?:is|has|did|does|was|will|can|never|just|\w+s|\w+ed)\b)/u, name =>
      isName(name.toLowerCase()) ? 'my friend' : name,
    )
    .replace(/(?<=\b(?:[Mm]y|[Oo]ur) \w+),? (\p{Lu}\p{L}+)(?= [a-z])/gu, (all, name) =>
      isName(name.toLowerCase()) ? '' : all,
    )

function hearSentence(sentence: string): Heard {
  const text = withoutOpening(sentence)
  const asks = isQuestion(text)
  const core = asks ? text.replace(asideInQuestion, '?') : withoutNames(text.replace(asideInStatement, ''))
  const words = wordsOf(core)
  const plain = kindOfWords(wordsOf(sentence)) ?? plainKindOf(core, asks)
  // Nobody tells of themselves in a question, nor asks in a statement.
  const mayBe = (name: string) =>
    kinds.get(name)?.family !== (asks ? 'told' : 'asked') &&
    (!ofOneself.has(name) || /^(i|we|my|one day)\b/i.test(core))
  const guesses = plain ? [{ name: plain, likelihood: 1 }] : classifier.kindsOf(core, mayBe)
  const [likeliest] = guesses as [Guess]
  const guess = plain ? 1 : likeliest.likelihood * nearestIn(likeliest.name, core)
  const edge = guess < sureOfEdge ? kindInPassing(words) : undefined
  const kind = kinds.get(edge ?? likeliest.name)!
  const sureness = edge ? sureOfEdge : guess
  const name = nameIn(text)
  return {
    text,
    asks,
    asksAboutUser: asksAboutUser(text),
    kind,
    sureness,
    isSure: sureness > enoughFor(kind, asks, words.length) && !(festive.has(kind.name) && isClouded(text)),
    mood: asks ? undefined : moodOf(guesses, core),
    name,
    named: name ? undefined : otherNameIn(text),
    thing: thingIn(text),
    words: words.length,
  }
}

/** How sure one must be of a kind to answer it. */
function enoughFor({ name, family }: Kind, asks: boolean, length: number): number {
  if (grave.has(name) || (!asks && rash.has(name))) return enoughForGrave
  if (festive.has(name)) return enoughToCelebrate
  if (family !== 'talk') return enough[family]
  return asks ? enoughToDo : length > 6 ? enoughForLong : enough.talk
}

/** That a mother was spoken of tells nothing of how she is. */
const someone = /\b(my|our) \w+/gi

/** Whether all that a line may mean is mostly sad, or mostly glad. */
function moodOf(guesses: Guess[], text: string): Heard['mood'] {
  const mood = (['trouble', 'joy'] as const).find(mood => {
    const some = guesses.filter(({ name }) => kinds.get(name)?.[mood])
    return (
      some.reduce((sum, { likelihood }) => sum + likelihood, 0) > enoughMood &&
      nearestIn(some[0]!.name, text.replace(someone, '')) > nearEnough
    )
  })
  if (mood !== 'joy' || (isBright(text) && !isClouded(text))) return mood
  return isSpoilt(text) ? 'trouble' : undefined
}

/** So many wordings of a phrase are enough to know it by. */
const most = 6

/** How near a line comes to something known of its kind: the classifier has to choose some kind, this tells whether it knew what it was talking about. */
function nearestIn(name: string, text: string): number {
  const compare = comparing(signsOf(text))
  return Math.max(...phrasesOf(name).map(phrase => likeness(compare(phrase))))
}
const phrasesOf = cached(name =>
  (kinds.get(name)?.phrases ?? []).flatMap(phrase => {
    const all = wordings(phrase)
    return all.filter((_, i) => i % Math.ceil(all.length / most) === 0).map(signsOf)
  }),
)

/** Fingers on the keyboard, and nothing meant. */
export const isNoise = (text: string): boolean => {
  const words = wordsOf(tidy(text))
  return (
    words.length > 0 &&
    words.every(
      word => /^\p{L}{5,}$/u.test(word) && !isKnown(word) && (/[^aeiouy]{5}/.test(word) || /(.)\1{3}/.test(word)),
    )
  )
}
