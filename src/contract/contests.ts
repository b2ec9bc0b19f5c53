import { flag, list, maybe, record, text, whole } from '../common/record'
import { EventCollectionModel, ThemeCreationConfigModel } from '../models'
import { characterList, numbered, offset } from './pages'
import { get, operationId } from './request'

/** The contests of these days: those that go on, and those whose winners are celebrated. */
export const getContests = get(
  '/activity/createCharacter',
  { operationId },
  record({ themeUgcConfigList: list(ThemeCreationConfigModel) }),
)

export const ContestSortType = { discover: 0, newest: 1, popular: 2 } as const
export type ContestSortType = keyof typeof ContestSortType

/** What a list of entries begins with. */
export const ContestListType = { entries: 1, winners: 3 } as const

/** The characters of these contests, winners first. Their `theme` is the id of the contest. */
export const getContestEntries = get(
  '/activity/createCharacter/bots',
  { operationId, sortType: whole(), ...offset },
  record({ offset: maybe(whole()), list: characterList, type: whole(), hasMore: flag() }),
)

/** Those that are over, the last one first. */
export const getPastEvents = get(
  '/activity/latestEnded',
  { operationId, ...numbered },
  record({ total: whole(), themeUgcConfigList: list(EventCollectionModel) }),
)
/** Its characters, winners first. The first cursor is 1. */
export const getEventCharacters = get(
  '/activity/bots',
  { operationId, configId: text(), cursor: whole(1), pageSize: numbered.pageSize },
  record({ hasMore: flag(), list: characterList, nextCursor: whole() }),
)
