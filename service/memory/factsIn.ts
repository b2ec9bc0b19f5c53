import { sentencesIn } from '../../src/common/sentencesIn'
import { pattern } from '../chats/listening/words/pattern'
import { isQuestion } from '../chats/listening/words/sentences'
import { isLasting } from './isLasting'
import { isEnglish, termsOf } from './words/termsOf'

export { putRight } from './putRight'

/** The minimum weight of a memorable sentence. One rare word is enough. */
const leastWeight = 0.7
const longestFact = 200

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
      isTold = !asks(said) && !isOfTheMoment.test(said) && (isAgreed(said) || (isUser && tellsOfSelf(said)))
      if (isTold) facts.push(said)
    }
  }
  return facts.filter(fact => fact.length <= longestFact)
}

const isOfTheMoment = pattern('i')`
  \b(today|tonight|right now|rn|tomorrow|yesterday|minutes?|mins?|this (morning|evening|week)|heute|gerade|morgen)\b|
  今天|现在|明天|今日|今夜|明日|오늘|지금|내일|วันนี้|ตอนนี้|พรุ่งนี้|اليوم|الآن|غدا
`

/** "Let's meet on Friday." */
const isAgreed = (said: string): boolean =>
  /\b(let's|let us|we'll|we will|i'll|i will|i promise)\b.*\b(\w+day|weekend|at (\d+|noon|midnight))\b/i.test(
    said.replaceAll('’', "'"),
  )

const asks = (said: string): boolean =>
  /[?？]\s*$|[吗呢]\s*$|(ไหม|มั้ย|เหรอ|หรือเปล่า)\s*(คะ|ครับ)?\s*$|^\s*هل\s/u.test(said) ||
  (isLatin.test(said) && (isQuestion(said) || isHastyQuestion.test(said)))
/** "whats my name", "guess my age" */
const isHastyQuestion = /^(?:(?:so|and|hey|but|ok) )?(?:(?:what|who|where|when|how|why)['’]?s|guess)\b/i
const isLatin = /^[^\p{L}]*\p{Script=Latin}/u

/** Whether the user tells something about themselves. Little is understood of other languages than English. */
const tellsOfSelf = (said: string): boolean =>
  isEnglish(said) ? isLasting(said) : (!isLatin.test(said) || firstPerson.test(said)) && isTelling(said)

const firstPerson = /(?<!\p{L})(ich|mir|mich|mein\p{L}*|wir|uns|unser\p{L}*)(?!\p{L})/iu

const isTelling = (said: string): boolean =>
  /\d/.test(said) || termsOf(said).reduce((sum, { weight }) => sum + weight ** 2, 0) >= leastWeight
