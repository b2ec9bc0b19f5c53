import { cached } from '../words/cached'
import { clausesOf, isQuestion, sentencesOf, withSubject } from '../words/sentences'
import { tidy } from '../words/tidy'
import { isName } from '../words/words'

/** A clause of a message. */
export interface Fact {
  text: string
  /** The clause, with as much before and after it as it needs to be understood. */
  said: string
}

/** What a message tells, clause by clause. */
export const factsIn = cached((message): Fact[] => {
  const clauses = sentencesOf(tidy(message))
    .filter(text => !isQuestion(text))
    .filter(text => !remarks.test(text))
    .flatMap(clausesOf)
  return clauses.map((text, i) => ({ text, said: together(clauses, i) }))
})

/** Said to the character, or about what they said. */
const remarks =
  /^(do not|please|you|(that|this) (is|was|sounds)(?! (in|on|at|when|because|with|for|my|our|the|a|an|\d+)\b))\b|\b(can|could|do|will) you\b/i

/** "He is six" refers to somebody mentioned before. */
export const hangsOn = /^(he|she|it|they|his|her|their|its)\b/i

/** "Kieran", "mostly on the Marigold": it needs the clause before it to be understood. */
const isBit = (clause: string) =>
  clause.split(' ').length < 6 &&
  !/\b(i|he|she|it|they|we|there|is|am|are|was|has|have|had|my|our|came|got|went|lost|made|found|\w+ing|\w{2,}ed)\b/i.test(
    clause,
  )

/** The number of words that can be repeated comfortably. */
const breath = 16
/** "I sold it to pay for my lessons" needs the clause that says what was sold. */
const refersBack = /\b(he|she|it|they|him|her|his|them|their|its|that|there|one)\b/i

/** A clause, with those that it needs to be understood. */
function together(clauses: string[], at: number): string {
  const lengthOf = (from: number, to: number) => clauses.slice(from, to).join(' ').split(' ').length
  let start = at
  while (start && (isBit(clauses[start]!) || refersBack.test(clauses[start]!)) && lengthOf(start - 1, at + 1) <= breath)
    start--
  let end = at + 1
  while (end < clauses.length && isBit(clauses[end]!) && lengthOf(start, end + 1) <= breath) end++
  const words = clauses
    .slice(start, end)
    .map(clause => clause.replace(/^(?!I\b)\p{Lu}\p{L}*/u, word => (isName(word.toLowerCase()) ? word : lower(word))))
    .map(clause => clause.replace(/[,;: ]+$/, ''))
    .join(', ')
  return withSubject(words).replace(fillers, '')
}

/** Words that nobody repeats. */
const fillers =
  /^(the thing is|i think|i guess|i mean|apparently),? |,? (actually|honestly|basically|literally|though|haha|by the way)(?=$|[,.])/gi

const lower = (word: string) => word.replace(/^./u, first => first.toLowerCase())
