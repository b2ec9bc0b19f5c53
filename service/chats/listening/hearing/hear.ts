import { cached } from '../words/cached'
import { comparing, likeness, signsOf } from '../words/likeness'
import { asksAboutUser, isQuestion, nameIn, otherNameIn, sentencesOf, withoutOpening } from '../words/sentences'
import { tidy } from '../words/tidy'
import { isKnown } from '../words/vectors'
import { isName, sortsOf, wordsOf } from '../words/words'
import type { Guess } from './Classifier'
import { examplesOf, type Kind, kindOfWords, kinds } from './catalogue'
import { classifier } from './learnt'
import { isBright, isClouded, isDark, isSpoilt } from './news'
import { kindInPassing, plainKindOf } from './plainKinds'
import { type Thing, thingIn } from './things'

/** What a sentence says, as far as it is understood. */
export interface Heard {
  text: string
  asks: boolean
  /** It asks about something that the user has told. */
  asksAboutUser: boolean
  /** The most likely kind, which may still be wrong. */
  kind: Kind
  sureness: number
  isSure: boolean
  mood?: 'trouble' | 'joy'
  /** What the user wants to be called. */
  name?: string
  /** The name of another person. */
  named?: string
  thing?: Thing
  words: number
  /** The whole message instead of a single sentence, for messages whose parts are unclear. */
  isWhole?: boolean
}

/**
 * The minimum probability for accepting a kind. Below it, the character reacts to the mood or asks, instead of
 * guessing.
 */
const enough = { talk: 0.5, asked: 0.25, told: 0.36 }
/** The same for what people tell, if it would be odd for a line that fits no kind. */
const enoughIfClear = 0.25
/** A mere topic is only answered if it is certain, as saying the user's words back is better than missing the point. */
const enoughForTopic = 0.4
/** Mistakes with these would hurt: nobody should be consoled, teased or sent home by accident. */
export const grave = new Set('grief petDied heartbreak lostJob someoneSick fading'.split(' '))
const rash = new Set(['tease', 'goodbye'])
const enoughForGrave = 0.42
const enoughForRash = 0.6
/** Requests should be answered, not met with another question. */
const enoughToDo = 0.3
/** Small talk is short, so a long line needs more certainty. */
const enoughForLong = 0.55
/** For short remarks within a longer message. */
const sureOfEdge = 0.5
/** These only apply to the user: "He wanted me to be a lawyer" is no goal. */
const ofOneself = new Set('aboutMe goal myLooks whereIAm myBirthday myWork'.split(' '))
/** How the user is or what they do, which "My brother is on the train" doesn't tell. */
const ofOwnState = new Set(
  'onTheWay moving tired sleepless stressed sick sleep health bored quiet chores nightShift tripBack tripSoon late bigDay'.split(
    ' ',
  ),
)
const isOfOthers = ([first = '', ...next]: string[]) =>
  /^(he|she|they)$/.test(first) ||
  (/^(my|our|the|a)$/.test(first) &&
    next.slice(0, 2).some(word => sortsOf(word).some(sort => /^(relative|partner|person)$/.test(sort))))
/** These stand for everything that the catalogue has no kind for. */
const unnamed = new Set(['else', 'special'])
/** Only congratulate when certain. */
const festive = new Set('achieved newJob passed wedding baby newPet milestone crush'.split(' '))
const isFestive = ({ name, like }: Kind) => [name, like[0] ?? ''].some(kind => festive.has(kind))
const enoughToCelebrate = 0.42
/** The minimum for recognising a sad or happy message of unknown kind. It must also resemble a known one. */
const enoughMood = 0.5
const nearEnough = 0.45

/** Of a long text, use the beginning and the end. */
const firstParts = 6
const lastParts = 2

/** Interprets a message sentence by sentence. */
export const hear = cached((text): Heard[] => {
  const parts = sentencesOf(tidy(text)).flatMap(partsOf)
  const heard = parts.filter((_, i) => i < firstParts || i >= parts.length - lastParts).flatMap(hearPart)
  const told = heard.filter(({ asks }) => !asks)
  if (told.length < 2) return heard
  // Fragments may only make sense together: "Outside the school. She said 11. It is 25 past."
  const whole = hearSentence(told.map(({ text }) => text.replace(/[.!?…]+$/, '')).join(', '))
  const best = Math.max(
    0,
    ...told.map(({ isSure, kind, sureness }) => (isSure && kind.family === 'told' ? sureness : 0)),
  )
  const isClearer =
    whole.kind.family === 'told' && whole.isSure && (!best || (whole.kind.trouble && whole.sureness > best))
  return isClearer ? [...heard, { ...whole, isWhole: true }] : heard
})

/** But not in "my son, Tom, who sings", which is one thing. */
const apart =
  /(?<=\S+ \S+ \S+)(?<!, \p{Lu}\p{L}+), (?!(?:who|whose|which|where|when|what|how)\b|\p{Lu}\p{L}+, )(?=\S+ \S+ \S)/u

/** Many people put a comma where others put a full stop. */
const partsOf = (sentence: string) => (isQuestion(sentence) ? [sentence] : sentence.split(apart))

/** Only split at "and" if the whole is unclear. */
function hearPart(part: string): Heard[] {
  const whole = hearSentence(part)
  return whole.asks || whole.isSure || whole.mood ? [whole] : part.split(joined).slice(0, 3).map(hearSentence)
}
const joined = /(?<=\S+ \S+ \S+),? (?:and|but|so) (?=(?:I|my|he|she|it|we|they|our|his|her|now|there)\b \S+ \S)/i

/** "Tell me a joke before I go to bed" asks for a joke, while "She is angry because I was late" is about anger. */
const asideInQuestion = /(?<=\S+ \S+ \S+),? (?:before|while|until|because|so that|that I can|I can) .*$|, if .*$/i
/** Who lost their job, and has a cat, lost no cat. */
const asideInStatement =
  /(?<=\S+ \S+ \S+),? because .*$|(?<=\b(?:lost|losing) (?:my|our) \w+(?: \w+)?),? (?:and|but|so) .*$/i
/** Replaces names by general words: nobody knows Freya, but everybody knows what a friend is. */
const withoutNames = (text: string) =>
  text
    .replace(/^\p{Lu}\p{L}+(?= (?:is|has|did|does|was|will|can|never|just|\w+s|\w+ed)\b)/u, name =>
      isName(name.toLowerCase()) ? 'my friend' : name,
    )
    .replace(/(?<=\b(?:[Mm]y|[Oo]ur) \w+),? (\p{Lu}\p{L}+)(?= [a-z])/gu, (all, name) =>
      isName(name.toLowerCase()) ? '' : all,
    )

/** A message is heard several times, as it was typed and without the character's name, but with the same sentences. */
const hearSentence = cached((sentence): Heard => {
  const text = withoutOpening(sentence)
  const asks = isQuestion(text)
  const core = asks ? text.replace(asideInQuestion, '?') : withoutNames(text.replace(asideInStatement, ''))
  const words = wordsOf(core)
  const plain = kindOfWords(wordsOf(sentence)) ?? plainKindOf(core, asks)
  const isTheirs = !asks && isOfOthers(words)
  const isOwn = /^(i|we|my|one day)\b/i.test(core)
  // Questions aren't news, and statements don't ask.
  const mayBe = (name: string) =>
    kinds.get(name)?.family !== (asks ? 'told' : 'asked') &&
    (isOwn || !ofOneself.has(name)) &&
    !(isTheirs && ofOwnState.has(name))
  const guesses = plain ? [{ name: plain, likelihood: 1 }] : compared(classifier.kindsOf(core, mayBe), core)
  const [first] = guesses as [Guess]
  const other = guesses.find(({ name }) => name === 'else')?.likelihood ?? 0
  const enoughFor = (kind: Kind) => enoughOf(kind, asks, words.length, other)
  const isClear = first.likelihood > enoughFor(kinds.get(first.name)!)
  const likeliest = (!isClear && familyOf(first, guesses)) || first
  const edge = likeliest.likelihood < sureOfEdge ? kindInPassing(words) : undefined
  const kind = kinds.get(edge ?? likeliest.name)!
  const sureness = edge ? sureOfEdge : likeliest.likelihood
  const name = nameIn(text)
  return {
    text,
    asks,
    asksAboutUser: asksAboutUser(text),
    kind,
    sureness,
    isSure: !unnamed.has(kind.name) && sureness > enoughFor(kind) && !(isFestive(kind) && isClouded(text)),
    mood: asks ? undefined : moodOf(guesses, core),
    name,
    named: name ? undefined : otherNameIn(text),
    thing: thingIn(text),
    words: words.length,
  }
})

/** The certainty needed to answer a kind. `other` is how likely it is that the line fits none. */
function enoughOf(kind: Kind, asks: boolean, length: number, other: number): number {
  const { name, family, trouble, joy } = kind
  if (grave.has(name)) return enoughForGrave
  if (!asks && rash.has(name)) return enoughForRash
  if (joy) return enoughToCelebrate
  if (family === 'asked') return enough.asked
  if (family === 'talk') return asks ? enoughToDo : length > 6 ? enoughForLong : enough.talk
  if (trouble) return enough.told
  return other < enoughIfClear / 2 && length > 2 ? enoughIfClear : enoughForTopic
}

/** Mentioning a mother doesn't say how she is. */
const someone = /\b(my|our) \w+/gi

/** Whether the possible meanings of a line are mostly sad or mostly happy. */
function moodOf(guesses: Guess[], text: string): Heard['mood'] {
  if (!isDark(text) && !isBright(text) && !isSpoilt(text)) return undefined
  const mood = (['trouble', 'joy'] as const).find(mood => {
    const some = guesses.filter(({ name }) => kinds.get(name)?.[mood])
    return (
      some.reduce((sum, { likelihood }) => sum + likelihood, 0) > enoughMood &&
      nearestTo(text.replace(someone, ''))(some[0]!.name) > nearEnough
    )
  })
  if (mood === 'joy' && isBright(text) && !isClouded(text)) return mood
  return isDark(text) || (mood === 'joy' && isSpoilt(text)) ? mood && 'trouble' : undefined
}

/** The number of kinds whose phrases are compared with a line, and how much that counts. */
const candidates = 12
const ofNearness = 4

/** Judges the likeliest kinds again, by how near a line comes to what people say then. */
function compared(guesses: Guess[], text: string): Guess[] {
  const nearestIn = nearestTo(text)
  const judged = guesses.slice(0, candidates).map(({ name, likelihood }) => ({
    name,
    likelihood: Math.sqrt(likelihood) * Math.exp(ofNearness * nearestIn(name)),
  }))
  const all = judged.reduce((sum, { likelihood }) => sum + likelihood, 0)
  return judged
    .map(({ name, likelihood }) => ({ name, likelihood: likelihood / all }))
    .sort((a, b) => b.likelihood - a.likelihood)
}

/** The kind that a guess is like, if it is clear at least that this is meant: illness, whichever it is. */
function familyOf({ name }: Guess, guesses: Guess[]): Guess | undefined {
  const kind = kinds.get(name)!
  const parent = kinds.get(kind.like[0] ?? name)
  if (!parent || parent.family !== kind.family || !parent.trouble !== !kind.trouble || (parent.joy && !kind.joy))
    return undefined
  const isOfIt = ({ name }: Guess) => name === parent.name || kinds.get(name)!.like[0] === parent.name
  return { name: parent.name, likelihood: guesses.filter(isOfIt).reduce((sum, { likelihood }) => sum + likelihood, 0) }
}

/** The number of wordings of a phrase that are compared. */
const most = 6

/**
 * The similarity of a line to known phrases of a kind. The classifier always picks some kind; this shows whether it had
 * a basis for that.
 */
function nearestTo(text: string): (name: string) => number {
  const compare = comparing(signsOf(text))
  return name => phrasesOf(name).reduce((most, phrase) => Math.max(most, likeness(compare(phrase))), 0)
}
const phrasesOf = cached(name =>
  (kinds.get(name)?.phrases ?? []).flatMap(phrase => examplesOf(phrase).slice(0, most).map(signsOf)),
)

/** Random typing without a meaning. */
export const isNoise = (text: string): boolean => {
  const words = wordsOf(tidy(text))
  return (
    words.length > 0 &&
    words.every(
      word => /^\p{L}{5,}$/u.test(word) && !isKnown(word) && (/[^aeiouy]{5}/.test(word) || /(.)\1{3}/.test(word)),
    )
  )
}
