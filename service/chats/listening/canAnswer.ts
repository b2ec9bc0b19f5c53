import { bestOf, signsOf } from './words/likeness'
import { withoutOpening } from './words/sentences'
import { plain, sortsOf } from './words/words'

/**
 * Whether a text can be the answer to what a line asks, or starts something else. After "What do you still keep?", "an old
 * ticket" and "I keep everything" are answers, but "my brother moved to Oslo" is news.
 */
export function canAnswer(line: string, text: string): boolean {
  const sentences = line.replace(/\*[^*]*\*/g, ' ').match(/[^.!?]+[.!?]*/g) ?? []
  const question = sentences.findLast(sentence => sentence.includes('?')) ?? sentences.at(-1) ?? ''
  const said = plain(withoutOpening(text)).replace(/[.!?…]+$/, '')
  const [start = ''] = said.split(/,| (?:who|which|that|because|since|when|if|so) /)
  if (!isClause.test(start) || refersBack.test(start)) return true
  if (isOpen.test(plain(question)) && /^(?!(?:my|our|the|he|she|they) )/.test(start)) return true
  const signs = signsOf(said)
  return signsOf(question).some(
    sign =>
      sign.weight > telling &&
      !ofTime.test(sign.word) &&
      !sortsOf(sign.word).includes('weekday') &&
      bestOf(sign, signs) > alike,
  )
}

/** Words that are less informative don't connect an answer to its question. */
const telling = 0.25
const alike = 0.45
const ofTime =
  /^(today|tonight|yesterday|tomorrow|now|last|next|first|time|times|day|days|week|month|year|years|night|morning|evening|afternoon|hour|ago|ever|never|still|again|once|more|most|back|thing|things|something|somebody|nobody|anybody|new|old|good|long|little)$/

/** It has a verb, so it can stand alone. */
const isClause =
  /^(i|we|you|he|she|they|it|there) |\b(am|is|are|was|were|has|have|had|does|did|do|will|would|can|could|got|went|came|left|lost|won|made|found|bought|broke|fell|took|gave|said|told|saw|met|ate|ran|rang|slept|wrote|read|wants|likes|loves|hates|works|lives|says|goes|needs|thinks|keeps|comes|\w{3,}(?<!\b(?:re|bl|br|sp|st|exc|ind|n|s|f|w)e)(?<=[^e])ed)\b/
/** "My gran did", "it was the dog", "I would not". */
const refersBack =
  /^(it|that|this|there|those) (is|was|would|will|are|were|has)\b|^(i|we) (do|did|would|will|can|could|have|had|am|was)( not| never)?( know| think so)?$|\b(did|does|do|would|will|has|was|is)( it| that| so| not)?$|^(probably|maybe|perhaps|mostly|usually|i (think|guess|suppose|would|(take|like|prefer|want|have|drink) (it|mine|that|them|some|one))|only|nobody|nothing|somebody|everybody)\b/

/** Questions that anything about oneself answers: "What brings you here?" */
const isOpen =
  /\bhow (are|is|was|were|do|did) (you|your|it|the)\b|\bwhat (are|were|have|do|did) you (\w+ )?(do|doing|done|say|think|feel)\b|\bwhat (brings|brought|happened|drove|is keeping|keeps|made|became|got in)\b|\btell me (something|about)\b/
