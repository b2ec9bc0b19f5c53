import type { Heard } from './hearing/hear'
import { known, surelyKnown } from './Knowledge'
import type { Lines } from './Lines'
import { choiceIn } from './memory/sums'
import type { SoFar } from './SoFar'
import { questionIn, saidBack } from './words/sentences'
import { upper } from './words/tidy'

/** How certain the memory must be, and the same if the question can only be about the user. */
const certain = 0.5
const likely = 0.25
const veryCertain = 0.9
const surelyMeant = 0.8

/** These ask the character to do something, not to remember. */
const isRequest =
  /^(write|give|make|sing|rate|say|help|read|play|tell (her|him|them|your))\b|^how (can|could|would) (i|we)\b|^(what|how) should (i|we)\b(?! (not|avoid|never)\b)|\bis (it|that) (\w+ )?(ok|okay|alright|all right|fine|wrong|weird|bad|stupid|silly|normal)\b/i
/** "Was I wrong to go?" wants an opinion. */
const isClosed =
  /^(am|is|are|was|were|will|would|can|could|do|does|did|have|has|had)\b(?!.*\b(remember|recall|know)\b)/i
export const somebody = /\b(he|she|him|her|his)\b/i
export const someName = /(?<=[\p{L},] )(?!I\b)\p{Lu}\p{L}+/u

/** Answers a question about what the user has told. "Tea or coffee?" isn't one, as it contains its own answers. */
export function recall(
  { text, asksAboutUser, kind, isSure, sureness: sureOfKind }: Heard,
  fit: number,
  soFar: SoFar,
  lines: Lines,
): string | undefined {
  if (/\bmy name\b|\bwho (am i|i am)\W*$/i.test(text)) {
    const fact = soFar.userName && `you are ${soFar.userName}`
    return lines.of('recalled', { fact }) ?? lines.of('notTold')
  }
  if (isRequest.test(text)) return undefined
  const { fact, sureness } = soFar.memory.answerTo(text, soFar.recalled)
  // "Where are we?" isn't about the user.
  const isOfNow = isSure && (kind.family === 'talk' || sureOfKind > surelyMeant)
  // "And what were they about?"
  const goesOn = soFar.recalled !== undefined && /\b(he|she|it|they|them|him|her|his|that|there)\b/i.test(text)
  const isOfUser = (asksAboutUser || goesOn) && !isClosed.test(text) && !isOfCharacter(questionIn(text))
  const isTheirs = isOfUser && !isOfNow
  // "What do I do at work?" isn't "What do you do at work?"
  // "What do I wear?" hopes for advice.
  const isForAdvice = isSure && [kind.name, kind.like[0]].includes('advice')
  const isOnlyTheirs = isOfUser && !isForAdvice && !/\byou/i.test(text)
  const isOwn =
    fit >= (isTheirs || sureness > certain ? surelyKnown : known) &&
    fit > sureness &&
    !(isOnlyTheirs && sureness > likely)
  if (isOwn) return undefined
  const enough = isClosed.test(text) ? veryCertain : isTheirs || isOnlyTheirs ? likely : certain
  if (sureness > enough) return lines.of('recalled', { fact }) ?? `${upper(fact ?? '')}.`
  const choice = choiceIn(text)
  if (choice) return lines.of('choose', { choice: saidBack(choice) }) ?? `${upper(saidBack(choice))}.`
  // "Where are we going?" is a question to the character.
  return isTheirs && /\b(i|my|me)\b/i.test(text) ? lines.of('notTold') : undefined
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
