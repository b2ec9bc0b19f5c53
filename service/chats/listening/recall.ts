import { type Heard, hear } from './hearing/hear'
import { known, surelyKnown } from './Knowledge'
import type { Lines } from './Lines'
import { asksBack } from './memory/asking'
import { sureEnough } from './memory/Memory'
import { choiceIn } from './memory/sums'
import type { SoFar } from './SoFar'
import { saidBack, withoutOpening } from './words/sentences'
import { upper } from './words/tidy'

/** The minimum probability that a message asks for something that the user has told. */
export const surelyAsked = 0.5
/** The minimum probability that this was told, for questions that hope for a yes, a no or advice. */
const veryCertain = 0.9
/** The same for those that rather ask about the character: "Who is the one person?" */
const certain = 0.6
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
  { text, kind, isSure, sureness: sureOfKind }: Heard,
  said: string,
  fit: number,
  soFar: SoFar,
  lines: Lines,
): string | undefined {
  if (/\bmy name\b|\bwho (am i|i am)\W*$/i.test(text)) {
    const fact = soFar.userName && `you are ${soFar.userName}`
    return lines.of('recalled', { fact }) ?? lines.of('notTold')
  }
  if (isRequest.test(text)) return undefined
  const { fact, sureness, other } = soFar.memory.answerTo(withoutOpening(said), soFar.recalled)
  const isTheirs = asksBack(said) >= surelyAsked
  if (fit >= (isTheirs ? surelyKnown : known) && fit > sureness) return undefined
  // "What do I wear?" hopes for advice.
  const isForAdvice =
    isSure && [kind.name, kind.like[0]].includes('advice') && /^(what|how) (do|can|could|should) i\b/i.test(text)
  // "My cat died. Why me?" is news, and "What I love about her is her laugh" is told.
  const isTold = /^(what|when|where|how) (i|we|he|she|they|my) [^?]*$/i.test(text)
  const isNews = hear(said).some(({ asks, kind, isSure }) => !asks && isSure && (kind.trouble || kind.joy))
  const isOfMe = isTheirs || /\b(i|my|me|mine|we|our|us)\b/i.test(text)
  const isDoubtful = isClosed.test(text) || isNews || isTold || isForAdvice
  if (sureness > (isDoubtful ? veryCertain : isOfMe ? sureEnough : certain)) {
    const guess = other && lines.fresh([`${upper(fact ?? '')}, I think. Or do you mean this: ${other}?`])
    return guess || (lines.of('recalled', { fact }) ?? `${upper(fact ?? '')}.`)
  }
  const choice = choiceIn(text)
  if (choice) return lines.of('choose', { choice: saidBack(choice) }) ?? `${upper(saidBack(choice))}.`
  // "Where are we?" isn't about the user.
  const isOfNow = isSure && (kind.family === 'talk' || sureOfKind > surelyMeant)
  const isOfUser = isTheirs && !isOfNow && !isForAdvice && !isClosed.test(text)
  return isOfUser && /\b(i|my|me)\b/i.test(said) ? lines.of('notTold') : undefined
}

/** "Did he die?" refers to the character's own story if they have just talked about an old man. */
export const isAboutTheirs = (text: string, { lastLine, recalled, hasSomebody }: SoFar): boolean =>
  somebody.test(text) && recalled === undefined && (somebody.test(lastLine) || someName.test(lastLine) || !hasSomebody)
