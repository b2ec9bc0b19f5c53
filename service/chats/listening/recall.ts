import type { Heard } from './hearing/hear'
import { known, surelyKnown } from './Knowledge'
import type { Lines } from './Lines'
import { choiceIn } from './memory/sums'
import type { SoFar } from './SoFar'
import { questionIn, saidBack } from './words/sentences'
import { upper } from './words/tidy'

/** Above this certainty, a question is about the user, whatever else it could mean. */
const certain = 0.85
/** The same for a question with "I" or "my". */
const likely = 0.36
/** The same if it is unclear what they want to know. */
const likelier = 0.38
/** The same if they ask whether the character remembers. */
const reminded = 0.3
/** The same for a question that also contains "you". */
const halfTheirs = 0.6
/** The same for a question with neither. */
const maybeTheirs = 0.58
/** The same for a question that is probably about the present. */
const ratherTheirs = 0.8

/** Words that refer to the present, not to what was told before. */
const ofNow = new Set(
  'ofMe advice words verdict stay affection real whereAreWe askMe cheerUp spur bedtime luck'.split(' '),
)
/** These ask the character to do something, not to remember. */
const isRequest =
  /^(write|give|make|sing|rate|say|help|read|play|tell (her|him|them|your))\b|^(can|may|could) I (?!(eat|drink|remember)\b)|\b(should|shall) (i|we)\b(?! (not|avoid|never)\b)/i
export const somebody = /\b(he|she|him|her|his)\b/i
export const someName = /(?<=[\p{L},] )(?!I\b)\p{Lu}\p{L}+/u
/** Questions without "you" that only a memory can answer. */
const asksFact =
  /^(\S+ ){0,4}(who|whose|when|where|which|what (?:did|have|am|was) i(?! (?:do|say)\b)|what (?:do|does|did) (?:my|our)|what time|what day|what happened (?:to|on|in|at|with)|why (?:am|was|did) i|how (many|old|long|much|tall|far|big|often))\b|\bagain\b/i

/** Answers a question about what the user has told. "Tea or coffee?" isn't one, as it contains its own answers. */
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

/**
 * "What do you know about my job?" is about the character, "What am I hiding from you?" about the user: the first
 * person mentioned counts.
 */
const isOfCharacter = (text: string) =>
  /^you/i.test(
    /\b(you(r|rs|rself)?|I|my)\b/i.exec(
      text.replace(/\b((do|can) )?you (still |even |also )?(know|remember|recall)\b/i, ''),
    )?.[0] ?? '',
  )

/** "Did he die?" refers to the character's own story if they have just talked about an old man. */
export const isAboutTheirs = (text: string, { lastLine, recalled, hasSomebody }: SoFar): boolean =>
  somebody.test(text) && recalled === undefined && (somebody.test(lastLine) || someName.test(lastLine) || !hasSomebody)
