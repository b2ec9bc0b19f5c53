import { code, list, packed, type RecordOf, record, text, whole } from '../common/record'
import { ShowMeType } from '../models'
import { storedPerUser } from '../storage'

/** The page of the home tab that the user saw last. */
export const MatchPageType = {
  Swipecard: 'Swipecard',
  Waterfall: 'Waterfall',
  Novel: 'Novel',
  Stories: 'Stories',
} as const
export type MatchPageType = keyof typeof MatchPageType

export const matchPageType = storedPerUser('CURRENT_MATCH_PAGE_TYPE', code(MatchPageType, MatchPageType.Waterfall))

/** Which characters the user wants to see. */
export const BotPreferenceParams = record({
  type: code(ShowMeType, ShowMeType.Everyone),
  /** 1 realistic, 2 anime, 3 both. */
  style: whole(3),
  minAge: whole(18),
  maxAge: whole(50),
})
export type BotPreferenceParams = RecordOf<typeof BotPreferenceParams>

export const botPreference = storedPerUser('BOT_PREFERENCE_PARAMS', packed(BotPreferenceParams))

/** The ids of the interests that the user has chosen. */
export const userInterests = storedPerUser('USER_INTERESTS_LIST', list(text()))
