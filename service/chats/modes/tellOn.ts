import { isGrave, type Talk } from '../listening/answer'
import { filled, withoutQuestion } from '../listening/Lines'
import { Said } from '../listening/Said'

/** Goes on with the character's tale after an answer. Returns null if there is nothing to tell now. */
export function tellOn(texts: string[], { voice, userName, history, said, manner }: Talk): string | null {
  const turns = history.filter(({ byUser }) => byUser).length
  // Half a step a turn is a step every other turn.
  const steps = Math.floor((turns + 1) * (manner?.steps ?? 0)) - Math.floor(turns * (manner?.steps ?? 0))
  const told = new Said([...history.filter(({ byUser }) => !byUser).map(({ text }) => text), ...texts])
  const next = voice.tale.filter(line => !told.has(line)).slice(0, steps)
  if (!next.length || (said && isGrave(said))) return null
  return [...texts.map(withoutQuestion), ...next.map(line => filled(line, { user: userName }))].join('\n\n')
}
