import { isGrave, type Talk } from '../listening/answer'
import { needsCare } from '../listening/care'
import { filled, withoutQuestion } from '../listening/Lines'
import { Said } from '../listening/Said'

/**
 * Makes an answer that carries the character's tale on, and asks only one thing. What comes of a deed stays whole, and "I open
 * the letter" is no bad news. Returns null if there is nothing to tell now.
 */
export function tellOn(
  texts: string[],
  { voice, userName, history, said, manner }: Talk,
  isDeed = false,
): string | null {
  if (needsCare(history) || (said && !isDeed && isGrave(said))) return null
  const turns = history.filter(({ byUser }) => byUser).length
  // Half a step a turn is a step every other turn.
  const steps = Math.floor((turns + 1) * (manner?.steps ?? 0)) - Math.floor(turns * (manner?.steps ?? 0))
  const before = new Said(history.filter(({ byUser }) => !byUser).map(({ text }) => text))
  const now = new Said(texts)
  const isIn = (told: Said) => (line: string) => told.has(line) || told.has(withoutQuestion(line))
  // Some answers are a part of the tale themselves.
  const begun = voice.tale.filter(isIn(now)).length
  const next = voice.tale.filter(line => !isIn(before)(line) && !isIn(now)(line)).slice(0, Math.max(0, steps - begun))
  if (!steps || !(begun + next.length)) return null
  const answer = next.length && !isDeed ? texts.map(withoutQuestion) : texts
  return [...answer, ...next.map(line => filled(line, { user: userName }))].join('\n\n')
}
