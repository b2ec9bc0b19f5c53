import { clausesOf, fillers, isQuestion, saidBack, sentencesOf } from './sentences'
import { tidy } from './tidy'
import { weightOf } from './vectors'
import { wordsOf } from './words'

const ofYou = /\b(you|your|yours|u|ur|ya|youre)\b/i

/** "You" may be anybody, and odd words are easily mistaken for others: such texts are better quoted. */
export function isClear(typed: string): boolean {
  const clean = tidy(typed).toLowerCase()
  return !ofYou.test(typed) && (typed.toLowerCase().match(/\p{L}{5,}/gu) ?? []).every(word => clean.includes(word))
}

/** What somebody has typed, to be said to them: "im off to bed" becomes "you are off to bed". */
export const givenBack = (typed: string): string => {
  const words = typed.replace(addresses, (_, next: string) => (next ? ',' : ''))
  return isClear(words) ? saidBack(tidy(words)) : `“${words}”`
}

/** "im not cheese mate i drive a forklift", but not "my mate". */
const addresses =
  /(?<=\S)(?<!\b(?:my|a|his|her|our|best|flat|work|old|the|of|in|true|first|i|to|and)),? (?:mate|love|bro|bruh|dude|babe|hun|lol|lmao|haha|hahaha|tbh|ngl|btw|innit|though|tho)(?=$|( \p{L})|[\s,.!])/giu

/** The sentence of a message that tells most, in rare words, or as much of it as can be said back. */
export function mainClause(typed: string): string | undefined {
  const sentences = sentencesOf(typed).filter(sentence => !isQuestion(sentence))
  const [best] = sentences
    .flatMap(sentence => (isShort(sentence) ? sentence : clausesOf(sentence).filter(isShort)))
    .map(part =>
      part
        .replace(/\p{Extended_Pictographic}/gu, '')
        .replace(openings, '')
        .replace(/[\s,;:.!]+$/, ''),
    )
    .filter(Boolean)
    .toSorted((a, b) => tells(b) - tells(a))
  return best
}
/** "I should mention that", "right, so": nobody says these back. */
const prefaces =
  'i (?:should|must|have to) (?:mention|say|admit|confess|tell you)(?: that)?|i ask because|between ourselves|the thing is|ok|okay|omg|right|now|hang on|anyway'
const openings = new RegExp(`^(?:(?:${prefaces}|${fillers})\\b[\\s,:.]*)+(?=\\S+ \\S)`, 'i')
const isShort = (part: string) => part.split(' ').length <= breath
/** So many words can be repeated comfortably. */
const breath = 16

const tells = (clause: string): number => wordsOf(clause).reduce((sum, word) => sum + weightOf(word), 0)
