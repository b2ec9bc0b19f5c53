import { flag, list, maybe, type RecordOf, record, text, whole } from '../common/record'
import { PopularListModel, SimpleUserInfo } from '../models'
import { CharacterPage, characterList, numbered, offset } from './pages'
import { get, operationID, operationId, post } from './request'

// Finding characters and creators, and what is popular.

export const SortType = { defaultSort: 0, messages: 1, liked: 2, newest: 3 } as const
export type SortType = (typeof SortType)[keyof typeof SortType]

/** `isHybrid`: nobody fits exactly, so these only come close. */
const isHybrid = flag()

export const searchCharacters = post(
  '/character/v2/search',
  { operationID, ...offset, sortType: whole(), search: text(), gender: maybe(whole()), tag: maybe(text()) },
  /** `allTagList`: the tags that some of those found have, the most common first. */
  record({ ...CharacterPage.fields, isHybrid, allTagList: list(text()) }),
)
export const SearchCreatorResultModel = record({ user: SimpleUserInfo, bot: characterList })
export type SearchCreatorResultModel = RecordOf<typeof SearchCreatorResultModel>
export const searchCreators = post(
  '/bot_creator/search',
  { operationID, ...offset, search: text() },
  record({ list: list(SearchCreatorResultModel), hasNewBot: flag(), nextOffset: maybe(whole()), isHybrid }),
)
export const searchByTag = post(
  '/character/searchByTag',
  { operationID, tag: text(), ...offset, botId: text() },
  CharacterPage,
)

/** Popular subjects. `rank` is 0 until enough people have talked about them. */
export const SearchTopModel = record({ botId: text(), avatar: text(), content: text(), rank: whole() })
export type SearchTopModel = RecordOf<typeof SearchTopModel>
export const getTopSearches = get('/character/search/top', { operationId }, record({ list: list(SearchTopModel) }))

export const getPopular = get(
  '/character/v2/popular',
  { operationId, refresh: whole(), ...numbered },
  /** `leaderboard`: the faces of the first in the ranking. */
  record({ list: list(PopularListModel), hasMore: flag(), leaderboard: maybe(list(text())) }),
)
export const getPopularDetails = post(
  '/character/v2/popular/details',
  { operationId, ...numbered, titleId: whole(), titleType: whole() },
  record({ list: characterList }),
)
/** `rankType`: `global` or `weekly`. */
export const getRanking = get('/character/rank', { operationId, rankType: text() }, record({ list: characterList }))
