import { lazily } from '../../src/common/lazily'
import { CustomBotStatus, type NovelDetailModel, type NovelListItemModel } from '../../src/models'
import type { Character } from '../characters/Characters'
import { ownText } from '../storage/ownFiles'
import { type Novel, type Person, readNovel } from './reading/novel'

/** In the order in which people should meet them. Neighbours differ in kind and mood. */
const ids = `
  three-things the-second-knock please-touch
  nineteen-bars two-hundred-miles the-tortoise-decides
`

/** A novel of the library. */
export interface Book {
  id: string
  /** The character by whom chats, comments and reports know it. */
  botId: string
  novel: Novel
}

export const library = lazily(() =>
  (ids.match(/\S+/g) ?? []).map(
    (id): Book => ({ id, botId: `novel-${id}`, novel: readNovel(ownText(`novels/${id}.txt`)) }),
  ),
)

export const bookOf = (botId: string): Book | undefined => library().find(book => book.botId === botId)

/** Places with their own picture, in the order of the story. */
export const placesIn = ({ scenes }: Novel): string[] => [
  ...new Set([...scenes.values()].flatMap(({ place }) => place || [])),
]

const pictureOf = ({ id }: Book, name: string) => `/pictures/novels/${id}-${name}.webp`
const sceneName = (i: number) => `scene-${i + 1}`
/** The name of the picture behind a scene. */
export const pictureBehind = (novel: Novel, scene: string): string | undefined => {
  const place = novel.scenes.get(scene)?.place
  return place && sceneName(placesIn(novel).indexOf(place))
}
const personName = ({ id, moods }: Person, mood = moods[0] ?? '') => `${id}-${mood}`.toLowerCase().replace(/\W+/g, '-')

/** The files of a novel's pictures without their endings, and what they show. */
export const picturesOf = ({ novel }: Book) => ({
  scenes: placesIn(novel).map((place, i) => ({ name: sceneName(i), place })),
  people: [...novel.people.values()].flatMap(person =>
    person.moods.map(mood => ({ name: personName(person, mood), person, mood })),
  ),
  you: { name: 'you', person: novel.you },
})

/** As lists show it. `reads` is the number of messages that readers have written. */
export function summaryOf(book: Book, reads = 0): NovelListItemModel {
  const { id: novelId, botId, novel } = book
  const { title, hook, synopsis, tabs: genres, people } = novel
  return {
    ...{ novelId, botId, title, hook, synopsis, genres },
    ...{ creatorId: '', creatorName: '', kind: 0, releasedAt: 0, tagIds: [] },
    backgroundUrl: pictureOf(book, 'cover'),
    backgroundThumbnailUrl: pictureOf(book, 'cover-small'),
    characterCount: people.size,
    chatMsgCount: reads,
  }
}

/** What readers need besides. */
export function detailsOf(book: Book): Partial<NovelDetailModel> {
  const { novel } = book
  return {
    enableCustomPersona: true,
    openingScene: novel.opening,
    visibility: CustomBotStatus.Public,
    characters: [...novel.people.values()].map((person, seq) => ({
      ...{ characterId: person.id, name: person.name, profile: person.profile, seq },
      avatarUrl: pictureOf(book, `${personName(person)}-face`),
      backgroundUrl: pictureOf(book, sceneName(0)),
      backgroundThumbnailUrl: pictureOf(book, 'cover-small'),
      characterImages: person.moods.map(name => ({ name, url: pictureOf(book, personName(person, name)) })),
    })),
    sceneImages: placesIn(novel).map((_, i) => ({ name: sceneName(i), url: pictureOf(book, sceneName(i)) })),
    userRole: {
      name: novel.you.name,
      avatarUrl: pictureOf(book, 'you-face'),
      standingImageUrl: pictureOf(book, 'you'),
      description: novel.you.profile,
    },
  }
}

/** For whatever people do with any character, such as writing a comment. */
export const novelCharacters = lazily(() =>
  library().map((book): Character => {
    const { novelId, title, hook, genres, ...summary } = summaryOf(book)
    return {
      ...summary,
      ...{ userId: book.botId, novelId, name: title, title, brief: hook, shortBio: hook, gender: 0 },
      ...{ creator: '', botTagList: genres, interests: genres, avatarUrl: summary.backgroundThumbnailUrl },
      visibility: CustomBotStatus.Public,
    }
  }),
)
