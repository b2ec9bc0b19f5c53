import type { Heard } from './hearing/hear'
import { known, surelyKnown } from './Knowledge'
import type { Lines } from './Lines'
import { choiceIn } from './memory/sums'
import type { SoFar } from './SoFar'
import { questionIn, saidBack } from './words/sentences'
import { upper } from './words/tidy'

/** From here on a question is taken for one about the user, whatever else it may be. */
const certain = 0.85
/** The same for one that has "I" or "my" in it. */
const likely = 0.36
/** The same when it is not clear what they want to know. */
const likelier = 0.38
/** The same when they ask whether one remembers. */
const reminded = 0.3
/** The same for one that has "you" in it, too. */
const halfTheirs = 0.6
/** The same for one that has neither. */
const maybeTheirs = 0.58
/** The same for one that is rather asked of the moment. */
const ratherTheirs = 0.8

/** What is asked of the moment, not of what was told before. */
const ofNow = new Set(
  'ofMe advice words verdict stay affection real whereAreWe askMe cheerUp spur bedtime luck'.split(' '),
)
/** Whoever begins like this wants something done, not something remembered. */
const isRequest = /^(write|give|make|sing|rate|say|help|read|play)\b|\b(should|shall) (i|we)\b/i
export const somebody = /\b(he|she|him|her|his)\b/i
export const someName = /(?<=[\p{L},] )(?!I\b)\p{Lu}\p{L}+/u
/** What only a memory can answer, if it is asked without "you". */
const asksFact =
  /^(\S+ ){0,4}(who|whose|when|where|which|what (?:did|have|am|was) i(?! (?:do|say)\b)|what time|what day|how (many|old|long|much|tall|far|big|often))\b|\bagain\b/i

/** What the user has told, if that is what they ask for; "Tea or coffee?" is theirs to ask, too, and has its answer in it. */
export function recall(
  { text, kind, isSure, asksAboutUser }: Heard,
  { fit, spokenOf, said }: { fit: number; spokenOf?: string; said: string },
  soFar: SoFar,
  lines: Lines,
): string | undefined {
  if (/\bmy name\b|\bwho (am i|i am)\W*$/i.test(text)) {
    const fact = soFar.userName && `you are ${soFar.userName}`
    return lines.of('recalled', { fact }) ?? lines.of('notTold')
  }
  if (isRequest.test(text)) return undefined
  const { fact, sureness, isExact, isWanted } = soFar.memory.answerTo(text, soFar.recalled)
  const ofMe = isOfCharacter(questionIn(text))
  const isFact = asksFact.test(text)
  const hasSaid = /\bI (said|told|mentioned)\b/i.test(text)
  const isReminder =
    hasSaid || /\b(remember|memory|remind)\b/i.test(said) || (!ofMe && isFact && /\bagain\W*$/i.test(text))
  const isTheirs =
    asksAboutUser ||
    isReminder ||
    (!ofMe && soFar.memory.hasNamed(text)) ||
    (!ofMe && !spokenOf && somebody.test(text) && !isAboutTheirs(text, soFar))
  const isOwn = fit >= (asksAboutUser ? surelyKnown : known) && fit > sureness + (isTheirs ? 0.3 : 0.15)
  const isOfNow = isSure && ofNow.has(kind.name) && !isFact && !isWanted && !hasSaid
  const limit = () => {
    if (ofMe) return !isSure && !isOwn && /\b(I|me|my)\b/i.test(text) ? halfTheirs : Number.POSITIVE_INFINITY
    if (isAboutTheirs(text, soFar)) return Number.POSITIVE_INFINITY
    if (isOwn || isOfNow) return ratherTheirs
    if (isReminder) return reminded
    if (isTheirs) return isWanted ? likely : likelier
    return isExact || (isWanted && !isSure) || (isFact && !(isSure && kind.family === 'asked')) ? maybeTheirs : certain
  }
  if (sureness >= limit()) return lines.of('recalled', { fact }) ?? `${upper(fact ?? '')}.`
  if (isOwn) return undefined
  const choice = choiceIn(text)
  if (choice) return lines.of('choose', { choice: saidBack(choice) }) ?? `${upper(saidBack(choice))}.`
  return isTheirs && !ofMe && !(isSure && kind.family === 'talk') ? lines.of('notTold') : undefined
}

/** "What do you know about my job?" is asked of the character, "What am I hiding from you?" of the user: who is named first, counts. */
const isOfCharacter = (text: string) =>
  /^you/i.test(
    /\b(you(r|rs|rself)?|I|my)\b/i.exec(
      text.replace(/\b((do|can) )?you (still |even |also )?(know|remember|recall)\b/i, ''),
    )?.[0] ?? '',
  )

/** "Did he die?" after the character spoke of an old man, who was not one of the user's. */
export const isAboutTheirs = (text: string, { lastLine, recalled, hasSomebody }: SoFar): boolean =>
  somebody.test(text) && recalled === undefined && (somebody.test(lastLine) || someName.test(lastLine) || !hasSomebody)
