import type { Heard } from './hearing/hear'

/** Mere reactions to an answer. */
const reactions = new Set('fine yes no joke wonder groan unsure praised doubt'.split(' '))
/** Requests to do something. */
const demands = new Set('bedtime jest words spur luck tease stay advice orders hush pause sing cheerUp'.split(' '))
/** Requests for more of the same. */
export const wantsMore = new Set(['why', 'tellMore', 'wonder'])

/** Matters that only this character can answer rank below news. */
export const ownMatters = 3.9

const sureOfSadness = 0.5

/** A trouble or a joy that can't be overlooked, whatever was asked. */
export const isNews = ({ kind, isSure, sureness }: Heard): boolean =>
  isSure && !!(kind.trouble || kind.joy) && sureness > sureOfNews
const sureOfNews = 0.6

/** Ranks sentences by importance: sadness, questions, goodbyes, troubles, joys, news, and finally casual remarks. */
export function weightOf({ asks, asksAboutUser, kind, isSure, sureness, words, mood, name, thing }: Heard): number {
  if (isSure && kind.name === 'goodbye') return 7.5
  // "I feel so empty. What is your favourite food?"
  if (isSure && kind.name === 'sadness' && sureness > sureOfSadness) return 8.5
  if (asks) return asksAboutUser ? 8 : 7
  if (name && words < 6) return 0.1
  if (isSure && kind.family === 'told')
    return (kind.trouble ? 5.5 : kind.joy ? 5 : 4) + sureness / 2 + (thing?.name.startsWith('your ') ? 0.3 : 0)
  if (isSure && demands.has(kind.name)) return 6.5
  if (isSure && wantsMore.has(kind.name)) return 3.5
  if (isSure) return words > 2 && !reactions.has(kind.name) ? 3 : 1
  return (words > 3 || mood ? 2 : 0.5) + (thing && thing.sort !== 'thing' ? 0.3 : 0)
}
