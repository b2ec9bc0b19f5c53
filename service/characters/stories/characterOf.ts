import {
  CustomBotStatus,
  Gender,
  ReviewStatus,
  type StoryContent,
  StoryVisibility,
  storyKind,
} from '../../../src/models'
import type { Character } from '../Characters'

/** A story with whoever has written it. */
export interface KnownStory {
  storyId: string
  /** Of the character that stands for it in chats and lists. */
  botId: string
  creator: string
  creatorName: string
  createdAt: number
  changedAt: number
  content: StoryContent
}

/** A story as lists and chats know it. */
export function characterOf({ storyId, botId, creator, creatorName, ...story }: KnownStory): Character {
  const { title, brief, overview, tags, characters, avatarUrl, backgroundUrl, ...content } = story.content
  return {
    ...{ userId: botId, botId, storyId, kind: storyKind, gender: Gender.unknown },
    ...{ name: title, title, brief, overview, characters, characterCount: characters.length },
    ...{ creator, creatorId: creator, creatorName, createTime: story.createdAt, updateTime: story.changedAt },
    ...{ tags, interests: tags, botTagList: tags, avatarUrl, backgroundUrl },
    backgroundThumbnailUrl: content.backgroundThumbnailUrl || backgroundUrl,
    rolePlayBannerUrl: content.bannerUrl,
    visibility: content.visibility === StoryVisibility.public ? CustomBotStatus.Public : CustomBotStatus.Private,
    reviewStatus: ReviewStatus.approve,
    rolePlayEditingInfo: story.content,
  }
}

/** What others may read of a story before they play it. */
export function forReaders(character: Character): Character {
  const { greeting, publicDetailFields, plot, userRole, memory, world } = character.rolePlayEditingInfo as StoryContent
  const details = { plot, userRole, memory, worldId: world }
  const isShown = ([field]: [string, unknown]) => publicDetailFields.includes(field)
  const { worldId, ...shown } = Object.fromEntries(Object.entries(details).filter(isShown))
  return { ...character, rolePlayEditingInfo: { greeting, publicDetailFields, ...shown, ...(worldId && { world }) } }
}
