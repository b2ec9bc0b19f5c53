import {
  beginStory,
  createStory,
  createWorld,
  deleteStory,
  deleteWorld,
  getWorld,
  listOwnStories,
  listStoriesByCreator,
  listWorlds,
  searchStoryTags,
  shareStory,
  updateStory,
  updateWorld,
} from '../../../src/contract'
import { en } from '../../../src/i18n/en'
import type { StoryContent } from '../../../src/models'
import type { Parts } from '../../parts'
import type { Api } from '../../requests/Api'
import { Refusal, Refused } from '../../requests/envelope'
import { pageOf } from '../../requests/pages'
import { uploadAt } from '../../uploads/uploadPaths'
import type { KnownStory } from './characterOf'
import { storyTags } from './storyTags'

/** Requests for writing stories and worlds. */
export function storyPaths(api: Api, { characters, stories, worlds, uploads }: Parts) {
  api.own(beginStory, ({ userId, input }) => ({ userId: stories.begin(userId, input.operationID) }))
  api.own(createStory, ({ userId, input: { operationID, content } }) => {
    checkPictures(userId, content)
    return published(stories.publish(userId, operationID, content))
  })
  api.own(updateStory, ({ userId, input: { storyId, expectedVersion, content } }) => {
    checkPictures(userId, content)
    return published(stories.change(userId, storyId, expectedVersion, content))
  })
  api.own(deleteStory, ({ userId, input }) => stories.delete(userId, input.storyId))

  api.own(listOwnStories, ({ userId, input: { offset, limit } }) =>
    characters
      .storiesBy(userId)
      .slice(offset, offset + limit)
      .map(({ storyId, userId: botId, name: title, avatarUrl, backgroundUrl, characterCount, visibility }) => ({
        ...{ storyId, botId, title, avatarUrl, backgroundUrl, visibility },
        characterCount: characterCount ?? 0,
      })),
  )

  api.own(searchStoryTags, ({ input: { search, ...page } }) => {
    const wanted = search.trim().toLowerCase()
    return pageOf(
      storyTags.filter(({ label }) => label.toLowerCase().includes(wanted)),
      page,
    )
  })

  api.own(listStoriesByCreator, ({ userId, input: { creatorUserId, cursor, pageSize } }) => {
    const start = Number(cursor) || 0
    const all = characters.storiesBy(creatorUserId).filter(characters.openTo(userId))
    const end = start + pageSize
    return {
      list: all.slice(start, end).map(characters.seenBy(userId)),
      nextCursor: end < all.length ? `${end}` : '',
      hasMore: end < all.length,
    }
  })

  api.own(shareStory, ({ userId, input }) => {
    const { botId } = stories.withId(input.storyId)
    return { shareUrl: `/?code=${encodeURIComponent(characters.open(userId, botId).userId)}` }
  })

  api.own(listWorlds, ({ userId, input: { cursor, pageSize } }) => worlds.page(userId, cursor, pageSize))
  api.own(getWorld, ({ userId, input }) => worlds.get(userId, input.templateId))
  api.own(createWorld, ({ userId, input: { operationID, ...texts } }) => worlds.create(userId, operationID, texts))
  api.own(updateWorld, ({ userId, input: { templateId, expectedVersion, ...texts } }) =>
    worlds.change(userId, templateId, expectedVersion, texts),
  )
  api.own(deleteWorld, ({ userId, input: { templateId, expectedVersion } }) =>
    worlds.delete(userId, templateId, expectedVersion),
  )

  /** Refuses pictures from elsewhere. */
  function checkPictures(userId: string, { avatarUrl, backgroundUrl, characters = [] }: Partial<StoryContent>) {
    const urls = [
      avatarUrl,
      backgroundUrl,
      ...characters.flatMap(({ avatarUrl, images }) => [avatarUrl, ...images.map(({ url }) => url)]),
    ]
    if (!urls.every(url => url === undefined || uploads.has(userId, uploadAt(url))))
      throw new Refusal(Refused.unreadable, en.addValidStoryImages)
  }
}

const published = ({ botId, storyId, content }: KnownStory) => ({ botId, storyId, content })
