import { pattern } from './pattern'
import { clausesOf, fillers, isCourtesy, isQuestion, isWish, saidBack, sentencesOf, withSubject } from './sentences'
import { not, tidy } from './tidy'
import { weightOf } from './vectors'
import { wordsOf } from './words'

const ofYou = /\b(you|your|yours|u|ur|ya|youre)\b/i

/** "You" may be anybody, and odd words are easily mistaken for others: such texts are better quoted. */
export function isClear(typed: string): boolean {
  const clean = tidy(typed).toLowerCase()
  return (
    !ofYou.test(typed) &&
    (typed.toLowerCase().match(/\p{L}{5,}/gu) ?? []).every(word => clean.includes(word.replace(not, '$1 not')))
  )
}

/** What somebody has typed, to be said to them: "im off to bed" becomes "you are off to bed". */
export const givenBack = (typed: string): string => {
  const words = typed.replace(addresses, (_, next: string) => (next ? ',' : ''))
  return isClear(words) ? saidBack(tidy(words)) : `“${words}”`
}

/** "im not cheese mate i drive a forklift", but not "my mate". */
const addresses = pattern('giu')`
  (?<=\S)(?<!\b(?:my|a|his|her|our|best|flat|work|old|the|of|in|true|first|i|to|and)),? (?:
    mate|love|bro|bruh|dude|babe|hun|lol|lmao|haha|hahaha|tbh|ngl|btw|innit|though|tho
  )(?=$|( \p{L})|[\s,.!])
`

/** "You do not have a sister" sounds like a judge. */
export const contracted = (text: string): string =>
  text
    .replace(/\b(do|does|did|is|are|was|were|have|has|had|could|would|should) not\b/g, "$1n't")
    .replace(/\b(?:can not|cannot)\b/g, "can't")
    .replace(/\bwill not\b/g, "won't")

/** The sentence of a message that tells most, in rare words, or as much of it as can be said back. */
export function mainClause(typed: string): string | undefined {
  const [best] = sentencesOf(typed)
    .filter(sentence => !isQuestion(sentence))
    .flatMap(sentence => (isShort(sentence) ? sentence : clausesOf(sentence).map(shortened)))
    .map(part => part.replace(openings, '').replace(endings, ''))
    .filter(part => part && !isWish(part) && !isCourtesy(part) && !filler.test(part))
    .toSorted((a, b) => tells(b) - tells(a))
  return best && withSubject(best)
}
/** "I should mention that", "right, so": nobody says these back. */
const prefaces =
  'i (?:should|must|have to) (?:mention|say|admit|confess|tell you)(?: that)?|i ask because|between ourselves|(?:the )?(?:\\w+ )?(?:thing|news|truth) is(?: that)?|i (?:think|guess|mean|suppose|hope|swear)|sorry|great|ah|ugh|ok|okay|omg|right|now|wait|hang on|anyway'
const openings = new RegExp(`^(?:(?:${prefaces}|${fillers})\\b[\\s,:.]*)+(?=\\w\\S* \\S|(?<=, )\\w)`, 'i')
const filler = new RegExp(`^(?:${prefaces}|${fillers})$`, 'i')
const endings =
  /(?:, (?:please|do not) .*)?(?:[\s,;:.!]+(?:and|but|so|or|because|though|too|i (?:think|guess|suppose|hope|mean)))*[\s,;:.!]*$/i
/** So many words can be repeated comfortably, and so many at most. */
const wordsInABreath = 12
const longBreath = 26
const lengthOf = (part: string) => part.split(' ').length
const isShort = (part: string) => lengthOf(part) <= wordsInABreath
/** "An old uncle came in today", and not all that he did there. */
function shortened(clause: string): string {
  if (isShort(clause)) return clause
  return ends.exec(clause)?.[0] ?? (lengthOf(clause) <= longBreath ? clause : '')
}
/** Where a clause can end, unless what matters is still to come. */
const ends = pattern('i')`
  ^(?!(?:when|as|since|because|before|after)\b|.*\bif\b)(?:\S+ ){3,18}?\S+
  (?=
    , |,? (?:and|but|so) (?:i|you|he|she|it|we|they|my|his|her|the|now|then|today|one|one of)\b| (?:because|while) )
`

const tells = (clause: string): number =>
  wordsOf(clause).reduce((sum, word) => sum + weightOf(word), /\b(i|my|we|our)\b/i.test(clause) ? 1 : 0)
