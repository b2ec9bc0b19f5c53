import { type Guess, understand } from '../meaning/understand'
import { cached } from '../words/cached'
import { partsOf } from '../words/partsOf'
import { pattern } from '../words/pattern'
import { isQuestion, nameIn, sentencesOf, withoutOpening } from '../words/sentences'
import { tidy } from '../words/tidy'
import { isKnown } from '../words/vectors'
import { wordsOf } from '../words/words'
import { type Kind, kinds } from './catalogue'
import { type Thing, thingIn } from './things'

/** What a message says, as far as it is understood. */
export interface Heard {
  text: string
  asks: boolean
  /** The likeliest kind, and how likely it is that a line for it fits. */
  kind: Kind
  sureness: number
  isSure: boolean
  /** The probability that it is one of these. */
  likelihoodOf(...names: string[]): number
  /** It tells of the user's own life, whatever it is. */
  isTold: boolean
  mood?: 'trouble' | 'joy'
  /** What the user wants to be called. */
  name?: string
  readonly thing?: Thing
  words: number
}

/** The minimum sureness for a kind. Below it, the character reacts to the mood or asks, instead of guessing. */
const leastSureness = 0.35
/** Mistakes with these would hurt: nobody should be consoled or sent home by accident. */
export const grave = new Set('grief petDied heartbreak lostJob someoneSick fading'.split(' '))
const rash = new Set(['tease', 'goodbye'])
const leastSurenessOfGrave = 0.45
/** Nobody offers condolences unless one of these was said. */
const ofLoss = pattern('i')`
  \b(
    die[ds]?|dead|death|dying|passed|funerals?|bur(y|ied|ial)|lo(st|ss)|late|gone|killed|drowned|ashes|graves?|
    widow\w*|mourn\w*|goodbye|put ((him|her|it|them|(my|our) \w+) )?(down|to sleep)|to sleep|cremat\w*|cemetery|
    coffin|miss(es|ing|ed)?|anniversary|no longer|heaven|stillborn|miscarr\w*|vet
  )\b
`
/** The least probability of a mood, or of news from the user's life. */
const mostly = 0.45
const likelyTrouble = 0.29
const clouded = 0.15
const hint = 0.005
const fewWords = 3
/** Stands for everything that the catalogue has no kind for. */
const other = kinds.get('else')!

/** How well a line fits what is not of its own kind: the lines for illness fit a cold, and some of those for a cold a flu. */
const asParent = 0.7
const asChild = 0.2
const asSibling = 0.25

/** What somebody says after their last message. Bad news counts, whatever else is said: "No milk. My wife left me." */
export const hear = (said: string, lastSaid = ''): Heard => heard(`${said}\0${lastSaid}`)

const heard = cached((both): Heard => {
  const [said = '', lastSaid = ''] = both.split('\0')
  const understanding = understand(said, lastSaid)
  const whole = heardIn(tidy(said), understanding.guesses, lastSaid)
  // "Hello again!" is clear enough by itself.
  if ((!whole.isSure || whole.kind === other) && whole.words <= fewWords && lastSaid) return hear(said)
  if (whole.isSure && whole.kind.trouble) return whole
  const news = [...understanding.sentences, ...furtherNews(said)]
    .map(({ text, guesses }) => heardIn(text, guesses, lastSaid))
    .filter(({ kind, isSure, asks }) => isSure && !asks && kind.trouble && !kind.isLight)
  return news.find(({ kind }) => grave.has(kind.name)) ?? news[0] ?? whole
})

/** The clauses in the rest of a long message that may be bad news. It would take too long to understand all of them. */
const furtherNews = (said: string) =>
  partsOf(said)
    .slice(1)
    .flatMap(part => sentencesOf(part).flatMap(sentence => sentence.split(clauseEnds)))
    .filter(clause => ofLoss.test(clause) || ofTrouble.test(clause))
    .slice(-mostNews)
    .map(clause => ({ text: tidy(clause), guesses: understand(clause).guesses }))
const mostNews = 2
const clauseEnds = /,? (?:and|but|so|because|since) (?=(?:i|my|we|our|he|she|they)\b)/i
const ofTrouble =
  /\b(left me|broke up|split up|divorc\w*|cheat\w*|fired|sacked|laid off|redundan\w*|cancer|tumou?r|stroke|hospital|hospice|icu|heart attack|accident|diagnos\w*)\b/i

function heardIn(text: string, guesses: Guess[], lastSaid: string): Heard {
  const { name: likeliest, likelihood: sureness } = fittest(ordinary(guesses))
  const kind = kinds.get(likeliest) ?? other
  const last = sentencesOf(text).at(-1) ?? text
  const likelihoodOf = (...names: string[]) =>
    guesses.reduce((sum, { name, likelihood }) => sum + (names.includes(name) ? likelihood : 0), 0)
  const shareOf = (is: (kind: Kind) => unknown) =>
    guesses.reduce((sum, { name, likelihood }) => sum + (is(kinds.get(name) ?? other) ? likelihood : 0), 0)
  const trouble = shareOf(kind => kind.trouble)
  // Nobody is congratulated on what may be sad: "We lost a baby."
  const isClouded = !!kind.joy && likelihoodOf(...grave) > clouded
  return {
    text,
    asks: isQuestion(withoutOpening(last)),
    kind,
    sureness,
    isSure:
      !isClouded &&
      sureness > (grave.has(kind.name) || rash.has(kind.name) ? leastSurenessOfGrave : leastSureness) &&
      (!/^(grief|petDied)$/.test(kind.name) || ofLoss.test(`${lastSaid} ${text}`)),
    likelihoodOf,
    isTold: shareOf(kind => kind !== other && kind.family === 'told') > mostly,
    mood: isClouded || trouble > likelyTrouble ? 'trouble' : shareOf(kind => kind.joy) > mostly ? 'joy' : undefined,
    name: nameIn(text),
    get thing() {
      return thingIn(text)
    },
    words: wordsOf(text).length,
  }
}

/**
 * Memory answers what asks for something told. If it can't, the message was something else. So was what sounds like a cry for
 * help and is none (`despair.ts`).
 */
function ordinary(guesses: Guess[]): Guess[] {
  const others = guesses.filter(({ name }) => name !== 'recall' && name !== 'despair')
  const all = others.reduce((sum, { likelihood }) => sum + likelihood, 0)
  return all > hint ? others.map(({ name, likelihood }) => ({ name, likelihood: likelihood / all })) : guesses
}

/** The guesses that are looked at. */
const mostGuesses = 12

/** The kind whose lines are likeliest to fit. */
function fittest(guesses: Guess[]): Guess {
  const likely = guesses.slice(0, mostGuesses)
  const parents = new Set(likely.map(({ name }) => kinds.get(name)?.like[0] ?? name))
  const candidates = [...new Set([...likely.map(({ name }) => name), ...parents])]
  return candidates
    .map(name => ({
      name,
      likelihood: likely.reduce((sum, guess) => sum + guess.likelihood * fitOf(name, guess.name), 0),
    }))
    .reduce((best, next) => (next.likelihood > best.likelihood ? next : best))
}

function fitOf(line: string, said: string): number {
  if (line === said) return 1
  const [ofLine, ofSaid] = [kinds.get(line), kinds.get(said)]
  if (!ofLine || !ofSaid || !ofLine.trouble !== !ofSaid.trouble || !ofLine.joy !== !ofSaid.joy) return 0
  if (ofSaid.like.includes(line)) return asParent
  if (ofLine.like.includes(said)) return asChild
  return ofLine.like[0] && ofLine.like[0] === ofSaid.like[0] ? asSibling : 0
}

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
