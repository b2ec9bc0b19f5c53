import type { Character, Occasion } from '../cast/character'
import { factsIn, isDespair, occasionOf, wantsMore } from './occasions'

export type Voice = Pick<Character, 'lines' | 'tale'>

export interface Talk {
  voice: Voice
  userName: string
  /** What was said so far, the oldest first. */
  history: { byUser: boolean; text: string }[]
  /** What the user says now; null when the character is to go on by itself. */
  said: string | null
}

/** After these, the character has to keep the talk going. */
const leaveItToOthers = new Set<Occasion>(['hello', 'yes', 'no', 'thanks', 'joke', 'compliment', 'anything'])
const fewWords = 4
const factEvery = 8

/** What the character answers: one message, or two. */
export function answer({ voice, userName, history, said }: Talk): string[] {
  const told = history.filter(({ byUser }) => !byUser).map(({ text }) => text)
  const lastTold = (line: string) => told.findLastIndex(text => text.includes(longestPart(line)))
  const next = (lines: string[]) => {
    const fresh = lines.filter(line => lastTold(line) < 0)
    return fresh[told.length % fresh.length] ?? lines.toSorted((a, b) => lastTold(a) - lastTold(b))[0] ?? ''
  }
  const step = voice.tale.find(line => lastTold(line) < 0)
  const fact = history
    .flatMap(({ byUser, text }) => (byUser ? factsIn(text) : []))
    .findLast(fact => !told.some(text => text.includes(fact)))
  const fill = (line: string) => line.replaceAll('{{user}}', userName).replaceAll('{fact}', fact ?? '')

  if (said && isDespair(said))
    return [fill(voice.lines.sadness.find(line => line.includes('helpline')) ?? next(voice.lines.sadness))]
  if (said === null || (step && wantsMore(said))) return [fill(step ?? next(voice.lines.anything))]

  let occasion = occasionOf(said)
  if (occasion === 'anything' && told.length % factEvery === factEvery - 1 && !said.includes('?'))
    occasion = 'remembered'
  if (occasion === 'remembered' && !fact) occasion = 'anything'
  const line = next(voice.lines[occasion])
  const isDry = leaveItToOthers.has(occasion) && said.trim().split(/\s+/).length <= fewWords
  return (isDry && step && !line.includes('?') ? [line, step] : [line]).map(fill)
}

const longestPart = (line: string) =>
  line.split(/\{\{user\}\}|\{fact\}/).reduce((longest, part) => (part.length > longest.length ? part : longest), '')
