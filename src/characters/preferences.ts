import { code, list, text } from '../common/record'
import { storedPerUser } from '../storage'

/** The page of the home tab that was open last. */
export const MatchPageType = {
  Swipecard: 'Swipecard',
  Waterfall: 'Waterfall',
  Novel: 'Novel',
  Stories: 'Stories',
} as const
export type MatchPageType = keyof typeof MatchPageType

export const matchPageType = storedPerUser('CURRENT_MATCH_PAGE_TYPE', code(MatchPageType, MatchPageType.Waterfall))

/** The ids of the interests that the user has chosen. */
export const userInterests = storedPerUser('USER_INTERESTS_LIST', list(text()))
