import { canAnswer } from './canAnswer'
import type { Heard } from './hearing/hear'
import { isSpoilt } from './hearing/news'
import type { Thing } from './hearing/things'
import type { Lines } from './Lines'
import type { SoFar } from './SoFar'
import { fewWords, gapsOf, more } from './toQuestion'
import { isNews, wantsMore } from './weigh'
import { clausesOf, saidBack } from './words/sentences'
import { upper } from './words/tidy'
import { plain } from './words/words'

/** Ways to continue the current subject. */
const goesOn = new Set(
  'askMe bored quiet sadness lonely anxious guilty tired stressed sleepless badDay anger unsure yes no'.split(' '),
)

/**
 * Answers what somebody tells: the answer to a question first, then their trouble, their news, and otherwise their mood
 * or the thing they mentioned.
 */
export const toTelling = (sentence: Heard, soFar: SoFar, lines: Lines): string =>
  toAnswer(sentence, soFar, lines) ??
  toTrouble(sentence, soFar, lines) ??
  toNews(sentence, soFar, lines) ??
  back(sentence, soFar, lines)

/** Takes up the answer to the character's own question. */
function toAnswer({ text, kind, isSure }: Heard, soFar: SoFar, lines: Lines): string | undefined {
  const isOther = isSure && (kind.family === 'talk' || kind.trouble || kind.joy)
  if (isOther || !lines.reply || !canAnswer(soFar.lastLine, text)) return undefined
  return lines.ownTo(text) ?? lines.reply
}

/** Answers further messages about a known trouble. */
function toTrouble(sentence: Heard, soFar: SoFar, lines: Lines): string | undefined {
  const { kind, isSure, text, words, named, mood } = sentence
  const isSaid = isSure && !isAnswer(sentence, soFar)
  const seemsSo =
    mood === 'trouble' ||
    (soFar.isGrave && mood !== 'joy') ||
    (!named && soFar.hasAsked && words <= 3 && !/^(oh|that|this|how|what)\b|\bhaha\b/i.test(text))
  const matter = isSaid ? goesOn.has(kind.name) && !soFar.isNew(kind) && soFar.trouble : seemsSo && soFar.heavyTrouble
  if (!matter) return undefined
  const isMemory = /^(he|she|his|her)\b/i.test(text) && mood !== 'trouble'
  return (isMemory && lines.comfortLightly(matter)) || lines.of('comfort', { matter })
}

function toNews(sentence: Heard, soFar: SoFar, lines: Lines): string | undefined {
  const { kind, isSure, words, thing, text } = sentence
  const own = lines.ownTo(text, isNews(sentence))
  if (own) return own
  if (!isSure || isAnswer(sentence, soFar)) return undefined
  if (wantsMore.has(kind.name) && kind.name !== 'wonder' && words <= fewWords) return more(kind.name, lines)
  if (kind.name === 'askMe') return lines.question
  const isPlain =
    !kind.trouble &&
    !kind.joy &&
    !kind.like.length &&
    kind.family === 'told' &&
    /person|animal|event|food|place/.test(thing?.sort ?? '')
  return (isPlain && thing && about(thing, lines)) || lines.like(kind, gapsOf(sentence, soFar))
}

/** "Friday" after "When?": a few words that only make sense as an answer. */
const isAnswer = ({ text, words, sureness, kind, isSure }: Heard, soFar: SoFar) =>
  soFar.hasAsked &&
  words <= 4 &&
  sureness < 0.7 &&
  !(isSure && (kind.family === 'talk' || kind.trouble || kind.joy)) &&
  !/\byou|^(I|he|she|they|we|there|that|this|it|sounds|looks|how|what|go|open|let|come|look|wait|stop|next)\b/i.test(
    text,
  )

/** Asks about a person, animal or event that the user mentioned, or a place that has a name. */
const about = ({ name, sort }: Thing, lines: Lines) =>
  sort !== 'place' || /^\p{Lu}/u.test(name) ? lines.of(`ask${upper(sort)}`, { thing: name }) : undefined

/** If nothing fits, reacts to the mood or asks about the user's words. */
function back(sentence: Heard, soFar: SoFar, lines: Lines): string {
  const { text, thing, mood, named, words } = sentence
  const isPast = past.test(plain(text))
  const said = saidBack(clausesOf(text)[0] ?? text)
  return (
    (mood && lines.of(mood === 'joy' ? 'glad' : 'sorrow')) ||
    (named && lines.of('askPerson', { thing: named })) ||
    (isAnswer(sentence, soFar) && !isSpoilt(text) && lines.of('answered', { said })) ||
    (words <= fewWords + 2 && goesFurther.test(text) && soFar.lastTold && lines.of(soFar.lastTold.name)) ||
    (isPast && canBeSaidBack(text) && lines.echo(said, isPast)) ||
    (thing && about(thing, lines)) ||
    (canBeSaidBack(text) && lines.echo(said, isPast)) ||
    (thing && lines.of('subject', { subject: thing.name })) ||
    ((isPast ? lines.of('nod') : lines.ofNow('nod')) ?? lines.of('anything') ?? lines.any)
  )
}

/** It still belongs to what was told before: "It was a bit runny", "At least it didn't rain". */
const goesFurther =
  /^(it|he|she|they|that|this|his|her|their|its|there|then|and|but|so|because|not|at least|only|just|still|even|with|the (other|last|first|whole))\b|^(\S+ ){0,3}\S+$/i

const past =
  /\b(was|were|did|had|went|gave|took|told|said|came|left|lost|found|made|saw|met|bought|broke|got|ate|slept|\w{3,}ed)\b/

/** "Your manager gave your shifts away": a short, complete clause about somebody other than the character. */
const canBeSaidBack = (text: string) =>
  /^(I|my|we|our|he|she|they|the|a|an|there)( \S+){2,10}$/i.test(text) && !/\byou/i.test(text)
