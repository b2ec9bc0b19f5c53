import { hear } from '../hearing/hear'
import { cached } from '../words/cached'
import type { Sign } from '../words/likeness'
import { clausesOf } from '../words/sentences'
import { isName, plain, sortsOf } from '../words/words'
import { asksBack } from './asking'
import { read } from './wanted'

/** Who asks what they have told tells nothing new. */
const surelyAsked = 0.7

/** A clause prepared for searching. */
export interface Clause {
  text: string
  words: string
  signs: Sign[]
  /** The sorts of things that it names. */
  sorts: Set<string>
}

/** Something that the user has told. */
export interface Fact extends Clause {
  message: number
  /** The whole message, and the character's question before it. */
  whole: Clause
  asked?: Clause
  isOfOthers: boolean
  /** The clause, with as much before and after it as it needs to be understood. */
  said: string
  alone: string
}

/** The user's message, and the line before it. */
export interface Message {
  text: string
  asked?: string
}

/** Everything that somebody has told, clause by clause. */
export function factsIn(messages: Message[]): Fact[] {
  const told = messages.map(({ text }) => (asksBack(text) > surelyAsked ? [] : clausesIn(text)))
  return told.flatMap((clauses, message) => {
    const asked = questionIn(messages[message]!.asked ?? '')
    const last = told[message - 1]?.at(-1)
    const before = last && (isBit(last.text) ? last.said : last.text)
    const next = told[message + 1]?.[0]
    return clauses.map((clause, i) => {
      // "She proposed" needs the message that says who she is, and "mostly boats" belongs to the one before.
      const needsMore =
        hangsOn.test(clause.said) || isBit(clause.text) || (isShort(clause.said) && refersBack.test(clause.said))
      const said = [
        !i && needsMore ? before : '',
        clause.said,
        i === clauses.length - 1 && next && goesFurther.test(next.text) ? next.text : '',
      ]
      return { ...clause, message, asked, said: said.filter(Boolean).join(', ') }
    })
  })
}

/** The question at the end of the character's line. */
const questionIn = cached((line): Clause | undefined => {
  const [question] = /[^.!?]+\?\W*$/.exec(line) ?? []
  return question ? read(question) : undefined
})

const isShort = (text: string) => text.split(' ').length < 8

/** Remarks that aren't facts. */
const idle = new Set(
  'hello goodbye thanks sorry fine yes no unsure joke wonder praised groan doubt pause back'.split(' '),
)

/** Said to the character, or about what they said. */
const remarks =
  /^(do not|please|you|(that|this) (is|was|sounds)(?! (in|on|at|when|because|with|for|my|our|the|a|an|\d+)\b))\b|\b(can|could|do|will) you\b/i

const clausesIn = cached((message): Omit<Fact, 'message' | 'asked'>[] => {
  const clauses = hear(message)
    .filter(({ asks, isWhole }) => !asks && !isWhole)
    .filter(
      ({ text, sureness, kind, words }) => /\d/.test(text) || !(sureness === 1 && idle.has(kind.name) && words < 5),
    )
    .map(({ text }) => text.replace(/\p{Extended_Pictographic}/gu, '').trim())
    .filter(text => !remarks.test(text))
    .flatMap(clausesOf)
  const whole = read(clauses.join(', '))
  return clauses
    .map((text, i) => ({
      ...read(text),
      whole,
      isOfOthers: isOfOthers(text),
      said: together(clauses, i),
      alone: together([text], 0),
    }))
    .filter(tellsAny)
})

/** "Mostly boats" continues the previous message. */
const goesFurther = /^(mostly|only|especially|usually|always|with|because|like)\b(?!.*\b(i|we|he|she|they)\b)/i
/** "He is six" refers to somebody mentioned before. */
const hangsOn = /^(he|she|it|they|his|her|their|its)\b/i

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
  const needsMore = () => isBit(clauses[start]!) || refersBack.test(clauses[start]!)
  while (start && lengthOf(start - 1, at + 1) <= (needsMore() ? 2 * breath : breath)) start--
  let end = at + 1
  while (end < clauses.length && (isBit(clauses[end]!) || lengthOf(start, end + 1) <= breath)) end++
  return clauses
    .slice(start, end)
    .map(clause => clause.replace(/^(?!I\b)\p{Lu}\p{L}*/u, word => (isName(word.toLowerCase()) ? word : lower(word))))
    .map(clause => clause.replace(/[,;: ]+$/, ''))
    .join(', ')
    .replace(withoutSubject, words => `I ${words.toLowerCase()}`)
    .replace(fillers, '')
}

/** Words that nobody repeats. */
const fillers =
  /^(the thing is|i think|i guess|i mean|apparently),? |,? (actually|honestly|basically|literally|though|haha|by the way)(?=$|[,.])/gi

const lower = (word: string) => word.replace(/^./u, first => first.toLowerCase())

/** "Came off a night shift" is repeated as "you came off a night shift". */
const withoutSubject =
  /^(just )?(came|got|went|lost|made|found|had|broke|fell|met|bought|slept|ate|saw|work|live|hate|love|like|can|could|did|do|will)\b/i

/** "Fair enough" and "at last" contain nothing to ask about; a number or a day does. */
const tellsAny = ({ words, signs, sorts }: Clause) =>
  sorts.has('weekday') ||
  /\d|\b(two|three|four|five|six|seven|eight|nine|ten|eleven|twelve|twice)\b/.test(words) ||
  signs.reduce((sum, { weight }) => sum + weight, 0) > 0.8

/** Whether a clause is about somebody in the user's life: "my brother works", "she likes it". */
const isOfOthers = (clause: string): boolean =>
  /^((he|she|they|his|her)|(only |still |never |always )?(wants|has|likes|loves|works|lives|says|does|goes|needs|thinks))\b/i.test(
    clause,
  ) ||
  [
    ...plain(clause)
      .split(' ')
      .slice(0, 3)
      .join(' ')
      .matchAll(/\b(?:my|our) (?!age|name|job|work|home|life|day)(\w+)/g),
  ].some(([, noun]) => sortsOf(noun!).some(sort => /^(relative|person|partner|pet)$/.test(sort)))
