import { common } from '../../cast/anybody'
import type { Talk } from './answer'
import { introductionOf } from './description/introduction'
import { isRomantic, isYoung } from './hearing/youth'
import type { Lines } from './Lines'

type Persons = Pick<Talk, 'history' | 'said' | 'persona' | 'userName'>

/** The user has said at any time that they are under 18, or their persona is. */
export const isYouth = ({ history, said, persona, userName }: Persons): boolean =>
  isYoung(said ?? '') ||
  history.some(({ byUser, text }) => byUser && isYoung(text)) ||
  (!!persona?.about && introductionOf({ name: userName, gender: persona.gender }, persona.about).some(isYoung))

/** Somebody young wants to be more than friends. */
export const needsDistance = (talk: Persons): boolean => isRomantic(talk.said ?? '') && isYouth(talk)

/** Friendship, but no romance, in plain words. */
export const toYouth = (talk: Talk, lines: Lines): string | undefined =>
  needsDistance(talk) ? lines.always(common.youth) : undefined
