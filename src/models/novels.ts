import { changed, flag, list, maybe, type RecordOf, record, text, whole } from '../common/record'
import { UserModel } from './UserModel'

/** A picture with a name, such as that of a mood or a place. */
export const NovelImageAsset = record({ name: text(), url: text() })
export type NovelImageAsset = RecordOf<typeof NovelImageAsset>

const images = changed(list(NovelImageAsset), found => found.filter(({ url }) => url !== ''))
const words = changed(list(text()), found => [...new Set(found.map(word => word.trim()).filter(Boolean))])

/** One of the cast. */
export const NovelCharacter = record({
  characterId: text(),
  name: text(),
  profile: text(),
  avatarUrl: text(),
  backgroundUrl: text(),
  backgroundThumbnailUrl: text(),
  seq: whole(),
  /** Standing pictures without a background. The first is the usual one. */
  characterImages: images,
})
export type NovelCharacter = RecordOf<typeof NovelCharacter>

/** Whom the reader plays, unless they play one of their personas. */
export const NovelUserRole = record({
  name: text(),
  avatarUrl: text(),
  standingImageUrl: text(),
  description: text(),
})
export type NovelUserRole = RecordOf<typeof NovelUserRole>

const summary = {
  novelId: text(),
  /** The character by whom chats, comments and reports know the novel. */
  botId: text(),
  creatorId: text(),
  creatorName: text(),
  title: text(),
  /** A sentence that makes one curious. */
  hook: text(),
  synopsis: text(),
  backgroundUrl: text(),
  backgroundThumbnailUrl: text(),
  characterCount: whole(),
  chatMsgCount: whole(),
  kind: whole(),
  releasedAt: whole(),
  genres: words,
  tagIds: words,
}

/** A novel in a list. */
export const NovelListItemModel = record(summary)
export type NovelListItemModel = RecordOf<typeof NovelListItemModel>

/** All that one needs to read a novel. */
export const NovelDetailModel = record({
  ...summary,
  /** The reader's persona in it. Empty for the novel's own role. */
  novelPersonaId: text(),
  enableCustomPersona: flag(),
  openingScene: text(),
  messageMode: whole(),
  favorLevel: whole(1),
  favorValue: whole(),
  currentLevelFavorValue: whole(),
  todayFavorValue: whole(),
  visibility: whole(),
  createdAt: whole(),
  updatedAt: whole(),
  characters: changed(list(NovelCharacter), cast => cast.toSorted((a, b) => a.seq - b.seq)),
  sceneImages: images,
  userRole: maybe(NovelUserRole),
})
export type NovelDetailModel = RecordOf<typeof NovelDetailModel>

type Summary = Pick<NovelDetailModel, keyof NovelListItemModel>

/** The small picture of a novel. */
export const novelCover = (novel: Pick<Summary, 'backgroundThumbnailUrl' | 'backgroundUrl'>): string =>
  novel.backgroundThumbnailUrl || novel.backgroundUrl

/** The picture behind a scene: its own, or the novel's. */
export const sceneUrl = ({ sceneImages, backgroundUrl }: NovelDetailModel, name = ''): string =>
  (sceneImages.find(image => image.name === name) ?? sceneImages[0])?.url || backgroundUrl

/** Somebody standing, in a mood if there is a picture of it. */
export const standingUrl = ({ characterImages }: NovelCharacter, mood = ''): string =>
  (characterImages.find(image => image.name === mood) ?? characterImages[0])?.url ?? ''

/** The character that stands for a novel in chats. Whatever only `known` has, such as its histories, stays. */
export const botOfNovel = (novel: Summary & Partial<NovelDetailModel>, known?: UserModel): UserModel => ({
  ...(known ?? UserModel.make({})),
  storyId: '',
  userId: novel.botId,
  botId: novel.botId,
  novelId: novel.novelId,
  creator: novel.creatorId,
  creatorId: novel.creatorId,
  creatorName: novel.creatorName,
  name: novel.title,
  title: novel.title,
  brief: novel.hook,
  overview: novel.synopsis,
  interests: novel.genres,
  avatarUrl: novelCover(novel),
  backgroundUrl: novel.backgroundUrl,
  backgroundThumbnailUrl: novel.backgroundThumbnailUrl,
  kind: novel.kind,
  chatMsgCount: novel.chatMsgCount,
  releasedAt: novel.releasedAt,
  ...(novel.characters && {
    novelPersonaId: novel.novelPersonaId ?? '',
    messageMode: novel.messageMode ?? 0,
    favorLevel: novel.favorLevel ?? 1,
    favorValue: novel.favorValue ?? 0,
    currentLevelFavorValue: novel.currentLevelFavorValue ?? 0,
    todayFavorValue: novel.todayFavorValue ?? 0,
    characters: novel.characters.map(castMember),
  }),
})

const castMember = ({ profile, characterImages, ...person }: NovelCharacter): UserModel['characters'][number] => ({
  ...{ voiceId: '', age: 0, images: characterImages.map(({ url }) => ({ url, thumbnailUrl: url })) },
  ...person,
  brief: profile,
})
