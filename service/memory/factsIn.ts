import { sentencesIn } from '../../src/common/sentencesIn'
import { isQuestion } from '../chats/listening/words/sentences'
import { termsOf } from './words/termsOf'

/** The minimum weight of a memorable sentence. One rare word is enough. */
const enough = 0.7
const longest = 200

/**
 * Extracts facts about the user from a message, in the user's words. From characters, only agreements count, since the rest
 * is known.
 */
export function factsIn(message: string, isUser: boolean): string[] {
  const facts: string[] = []
  let isTold = false
  for (const said of sentencesIn(message)) {
    // "I have a dog. His name is Bruno."
    const goesOn = isTold && /^(he|she|it|they|his|her|its|their|both)\b/i.test(said)
    if (goesOn && !asks(said)) facts.push(`${facts.pop()} ${said}`)
    else {
      isTold = !asks(said) && (isAgreed(said) || (isUser && isOwn(said) && tells(said)))
      if (isTold) facts.push(said)
    }
  }
  return facts.filter(fact => fact.length <= longest)
}

/** Whether a fact will still be true in a month. */
export const isLasting = (fact: string): boolean =>
  !/\b(today|tonight|now|rn|tomorrow|yesterday|minutes?|mins?|this (morning|evening|week)|heute|gerade|morgen)\b|今天|现在|明天|今日|今夜|明日|오늘|지금|내일|วันนี้|ตอนนี้|พรุ่งนี้|اليوم|الآن|غدا/i.test(
    fact,
  )

/** "Let's meet on Friday." */
const isAgreed = (said: string): boolean =>
  /\b(let's|let us|we'll|we will|i'll|i will|i promise)\b.*\b(\w+day|tomorrow|tonight|weekend|at (\d+|noon|midnight))\b/i.test(
    said.replaceAll('’', "'"),
  )

const asks = (said: string): boolean =>
  /[?？]\s*$|[吗呢]\s*$|(ไหม|มั้ย|เหรอ|หรือเปล่า)\s*(คะ|ครับ)?\s*$|^\s*هل\s/u.test(said) ||
  (isLatin.test(said) && isQuestion(said))
const isLatin = /^[^\p{L}]*\p{Script=Latin}/u

/** Whether the user talks about themselves. Only checked for Latin scripts. */
function isOwn(said: string): boolean {
  if (!isLatin.test(said)) return true
  const told = said.replaceAll('’', "'").replace(afterthought, '')
  return firstPerson.test(told) && !ofTheMoment.test(told)
}

const firstPerson =
  /(?<!\p{L})(i|i'm|im|i've|ive|i'll|i'd|my|me|we|we're|we've|our|us|ich|mir|mich|mein\p{L}*|wir|uns|unser\p{L}*)(?!\p{L})/iu

/** "That is one way to look at it, I would think." */
const afterthought = /,? i (\w+ )?(think|thought|guess|suppose|mean|bet|believe|hope)\W*$/i

/** Small talk rather than facts. */
const ofTheMoment =
  /^(?:\w+,? ){0,2}(i|i'm|im|i am|i'll|i will|i'd|let me|let us|let's) (just |really |still |only |also |so )*(think|thought|guess|know|knew|mean|meant|see|hope|agree|understand|promise|said|say|told|bet|suppose|wonder|wish|sorry|sure|glad|happy|sad|fine|ok|okay|good|great|back|here|ready|done|joking|kidding|serious|asking|saying|talking|listening|do not|don't|dont|didn't|did not|can't believe|cannot believe|won't|will not)\b|\b(you|your|u|ur)\b/i

const tells = (said: string): boolean =>
  /\d/.test(said) || termsOf(said).reduce((sum, { weight }) => sum + weight ** 2, 0) >= enough
