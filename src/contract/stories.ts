import { changed, code, flag, id, list, maybe, part, type RecordOf, record, text, whole } from '../common/record'
import { CustomBotStatus, StoryContent, WorldTemplate } from '../models'
import { characterList } from './pages'
import { get, post } from './request'

// Stories that users write, and their worlds.

/** The longest texts of a story. */
export const storyLengths = {
  title: 50,
  brief: 150,
  overview: 3000,
  plot: 1500,
  userRole: 500,
  memory: 500,
  intro: 3000,
  name: 20,
  characterBrief: 500,
  /** The scenes that an author may write. */
  script: 60_000,
} as const
export const storyLimits = {
  characters: 10,
  coverCharacters: 5,
  images: 10,
  /** That are drawn at once. */
  drawings: 6,
  tags: 5,
  genres: 2,
  leastAge: 18,
  mostAge: 10_000,
} as const

/** Begins a story that has no content yet. The same `operationID` always gets the same one. */
export const beginStory = post('/role-play/ugc/create/basic', { operationID: text() }, record({ userId: text() }))
const PublishedStory = record({ botId: text(), storyId: text(), content: StoryContent })
export type PublishedStory = RecordOf<typeof PublishedStory>
export const createStory = post(
  '/role-play/ugc/create',
  { operationID: text(), botId: text(), content: StoryContent },
  PublishedStory,
)
/** Changes only what is given. Refused if it has another version in the meantime, unless that is the same change. */
export const updateStory = post(
  '/role-play/ugc/update',
  { storyId: text(), expectedVersion: whole(), content: part(StoryContent) },
  PublishedStory,
)
export const deleteStory = post('/role-play/ugc/delete', { storyId: text() })

export const StorySummary = record({
  storyId: id(),
  botId: id(),
  title: text(),
  avatarUrl: text(),
  backgroundUrl: text(),
  characterCount: whole(),
  visibility: code(CustomBotStatus, CustomBotStatus.Public),
})
export type StorySummary = RecordOf<typeof StorySummary>
const limit = changed(whole(20), wanted => Math.min(Math.max(wanted, 1), 100))
export const listOwnStories = get('/role-play/ugc/mine', { offset: whole(), limit }, list(StorySummary))

export const StoryTag = record({ id: whole(), label: text() })
export type StoryTag = RecordOf<typeof StoryTag>
export const searchStoryTags = post(
  '/role-play/tag/search',
  { search: text(), page: whole(1), pageSize: limit },
  record({ list: list(StoryTag), hasMore: flag() }),
)

// Finding stories

export const listStories = post(
  '/role-play/v1/list',
  { pageSize: limit, rolePlayCursor: whole(), storyCharacterCursor: whole() },
  record({
    rolePlayList: maybe(characterList),
    nextRolePlayCursor: whole(),
    hasMore: flag(),
  }),
)
export const searchStories = post(
  '/role-play/v1/search',
  { search: text(), sortType: whole(), offset: whole(), pageSize: limit },
  record({ list: maybe(characterList), hasMore: flag(), nextOffset: maybe(whole()), isHybrid: flag() }),
)
export const listStoriesByCreator = post(
  '/role-play/v1/creator/list',
  { creatorUserId: text(), cursor: text(), pageSize: limit },
  record({ list: characterList, nextCursor: text(), hasMore: flag() }),
)
/** The link may be relative to the app's address. */
export const shareStory = post('/role-play/v1/share', { storyId: text() }, record({ shareUrl: text() }))

// Worlds that a user keeps for several stories

export const listWorlds = get(
  '/role-play/v1/world/list',
  { pageSize: limit, cursor: text() },
  record({ list: list(WorldTemplate), nextCursor: text(), hasMore: flag() }),
)
export const getWorld = get('/role-play/v1/world/detail', { templateId: text() }, WorldTemplate)
const { templateId, version: _, ...worldTexts } = WorldTemplate.fields
/** The same `operationID` always gets the same one. */
export const createWorld = post('/role-play/v1/world/create', { operationID: text(), ...worldTexts }, WorldTemplate)
const oneVersion = { templateId, expectedVersion: whole() }
/** Refused if it has another version in the meantime. */
export const updateWorld = post('/role-play/v1/world/update', { ...oneVersion, ...worldTexts }, WorldTemplate)
export const deleteWorld = post('/role-play/v1/world/delete', oneVersion)
