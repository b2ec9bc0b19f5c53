import { whileSame } from '../../src/common/whileSame'
import { en } from '../../src/i18n/en'
import {
  CustomBotStatus,
  Gender,
  LikeStatus,
  PromptInfoModel,
  RequestMediaModel,
  ReviewStatus,
  type UserModel,
} from '../../src/models'
import type { Personas } from '../accounts/Personas'
import type { Ties } from '../accounts/Ties'
import { castFilm, castPhotos } from '../cast/album'
import type { Character as CastMember } from '../cast/character'
import { castVoices } from '../cast/voices'
import type { Messages } from '../messages/Messages'
import { Refusal, Refused } from '../requests/envelope'
import type { Storage } from '../storage'
import { type MadeCharacters, madeByUser } from './creation/MadeCharacters'
import { FeaturedLooks } from './decorations/FeaturedLooks'
import type { Favors } from './Favors'
import { Histories } from './Histories'
import { memberFrom } from './memberFrom'
import { forReaders } from './stories/characterOf'
import type { UserStories } from './stories/UserStories'

/** A character as everybody sees them, in the form that the app reads. */
export type Character = Partial<UserModel> &
  Pick<UserModel, 'userId' | 'name' | 'gender' | 'kind' | 'creator' | 'creatorName' | 'botTagList'>

/** What users give characters. Each is a table. */
const gifts = [
  ...(['nickname', 'cover', 'face', 'chatBackground', 'silence', 'voice', 'messageMode'] as const),
  ...(['avatarFrame', 'chatBubble'] as const),
]
type Gift = (typeof gifts)[number]

const manyCharacters = 4

/** The gems that a minute on the phone costs. */
export const voiceCallPrice = 20

/** All characters: the cast, and those that users have made. */
export class Characters {
  readonly histories: Histories
  readonly looks: FeaturedLooks
  readonly #storage: Storage
  readonly #ties: Ties
  readonly #messages: Messages
  readonly #favors: Favors
  readonly #cast: Map<string, CastMember>
  readonly #known: Map<string, Character>
  readonly #made: MadeCharacters
  readonly #stories: UserStories
  readonly #publicStories: () => Character[]
  readonly #others: () => Character[]
  readonly #public: () => { best: Character[]; all: Character[] }

  constructor(
    storage: Storage,
    ties: Ties,
    messages: Messages,
    favors: Favors,
    personas: Personas,
    made: MadeCharacters,
    stories: UserStories,
    cast: CastMember[],
    /** In no list of characters, such as novels. */
    others: () => Character[],
  ) {
    this.#storage = storage
    this.#ties = ties
    this.#messages = messages
    this.#favors = favors
    this.histories = new Histories(storage, personas)
    this.looks = new FeaturedLooks(storage)
    this.#cast = new Map(cast.map(member => [member.id, member]))
    this.#known = new Map(cast.map(member => [member.id, characterOf(member)]))
    this.#made = made
    this.#stories = stories
    this.#publicStories = whileSame(
      () => stories.all,
      all => all.filter(({ visibility }) => visibility === CustomBotStatus.Public),
    )
    this.#others = others
    this.#public = whileSame(
      () => made.all,
      made => {
        const newest = made.filter(({ visibility }) => visibility === CustomBotStatus.Public).reverse()
        const others = newest.filter(character => !isAccepted(character))
        const best = mixed([...this.#known.values()], newest.filter(isAccepted))
        return { best, all: [...best, ...others] }
      },
    )
    for (const gift of gifts)
      storage.create(`
        create table ${gift} (
          userId text not null references user on delete cascade, botId text not null, ${gift} text not null,
          primary key (userId, botId)
        ) without rowid;
      `)
  }

  /** Those that everybody may see, in the order in which strangers should meet them. The same list until it changes. */
  get all(): Character[] {
    return this.#public().all
  }

  /** The first of them: the cast, and those whom their creators have brought before everybody. */
  get best(): Character[] {
    return this.#public().best
  }

  /** Refuses unless the user may know of this character. Whoever isn't signed in has no id. */
  open(userId: string, botId: string): Character {
    const [character] = this.named(userId, [botId])
    if (!character) throw gone()
    return character
  }

  /** The characters with these ids, without those that no longer exist or that the user may not know of. */
  named(userId: string, botIds: Iterable<string>): Character[] {
    return [...botIds].flatMap(botId => this.#find(botId) ?? []).filter(this.openTo(userId))
  }

  #find(botId: string): Character | undefined {
    const isMeant = ({ userId }: Character) => userId === botId
    return (
      this.#known.get(botId) ??
      this.#stories.find(botId) ??
      this.#made.all.find(isMeant) ??
      this.#others().find(isMeant)
    )
  }

  /** The character who answers in a user's chat. */
  castOf(userId: string, chatId: string): CastMember {
    const character = this.open(userId, this.histories.characterOf(userId, chatId))
    if (!this.allowedTo(userId)(character)) throw new Refusal(Refused.unreadable, en.youBlockedThisUser)
    return this.#cast.get(character.userId) ?? memberFrom(character)
  }

  /** The characters that these chats belong to. */
  ofChats(userId: string, chatIds: string[]): Character[] {
    const botIds = new Set(chatIds.map(chatId => this.histories.characterOf(userId, chatId)))
    return this.named(userId, botIds)
  }

  /** How a user calls the characters of their chats. Those that are gone have no name. */
  calledBy(userId: string): (chatId: string) => string {
    const nicknames = this.givenBy(userId, 'nickname')
    return chatId => {
      const [character] = chatId ? this.ofChats(userId, [chatId]) : []
      return (character && (nicknames.get(character.userId) ?? character.name)) ?? ''
    }
  }

  /** Tags of many characters, the most common first. */
  get commonTags(): string[] {
    return tagsOf(this.all)
      .filter(({ count }) => count >= manyCharacters)
      .map(({ tag }) => tag)
  }

  withTag(tag: string): Character[] {
    return this.all.filter(character => character.botTagList.includes(tag))
  }

  madeBy(creator: string): Character[] {
    return this.all.filter(character => character.creator === creator)
  }

  /** The stories that everybody may see, in the order in which strangers should meet them. The same list until it changes. */
  get stories(): Character[] {
    return this.#publicStories()
  }

  /** The stories of an author, newest first. */
  storiesBy(creator: string): Character[] {
    return this.#stories.all.filter(story => story.creator === creator)
  }

  /** All that a user has made, newest first. */
  ownOf(userId: string): Character[] {
    return this.#made.all.filter(character => character.creator === userId).reverse()
  }

  /** Adds what is between a user and each character. */
  seenBy(userId: string): (character: Character) => Character {
    const liked = this.#ties.of(userId, 'like')
    const likes = this.#ties.counts('like')
    const messages = this.#messages.counts()
    const historiesWith = this.histories.of(userId)
    const favorWith = this.#favors.of(userId)
    const nicknames = this.givenBy(userId, 'nickname')
    const covers = this.givenBy(userId, 'cover')
    const faces = this.givenBy(userId, 'face')
    const backgrounds = this.givenBy(userId, 'chatBackground')
    const frames = this.givenBy(userId, 'avatarFrame')
    const bubbles = this.givenBy(userId, 'chatBubble')
    const silent = this.givenBy(userId, 'silence')
    const modes = this.givenBy(userId, 'messageMode')
    const voices = this.givenBy(userId, 'voice')
    const looks = this.looks.all()
    return character => ({
      ...(character.creator === userId ? character : withoutSecrets(character)),
      ...historiesWith(character.userId),
      ...favorWith(character.userId),
      nickname: nicknames.get(character.userId) ?? '',
      botSpaceCoverUrl: covers.get(character.userId) ?? '',
      avatarUrl: faces.get(character.userId) ?? character.avatarUrl ?? '',
      voiceId: voices.get(character.userId) ?? character.voiceId ?? '',
      chatBackground: backgrounds.get(character.userId) ?? '',
      decorationConfig: {
        avatarFrame: frames.get(character.userId) ?? '',
        chatBubble: bubbles.get(character.userId) ?? '',
      },
      ...(character.reviewStatus === ReviewStatus.featureAccepted && {
        creatorDecorationConfig: looks.get(character.creator),
      }),
      messageMode: Number(modes.get(character.userId) ?? 0),
      awayMessages: !silent.has(character.userId),
      likeStatus: liked.has(character.userId) ? LikeStatus.like : LikeStatus.unlike,
      likeCount: likes.get(character.userId) ?? 0,
      voiceCallPrice,
      chatMsgCount: messages.get(character.userId) ?? 0,
      // Albums can be large, and come page by page.
      ...(character.media && { media: { ...character.media, photos: [] } }),
    })
  }

  /** Whether a character may be shown to a user who didn't ask for them. */
  welcomeTo(userId: string): (character: Character) => boolean {
    const unwanted = this.#ties.of(userId, 'unwanted')
    const isAllowed = this.allowedTo(userId)
    return character => isAllowed(character) && !unwanted.has(character.userId)
  }

  /** Whether a character may be shown at all: the user has blocked neither them nor their creator. */
  allowedTo(userId: string): (character: Character) => boolean {
    const blocked = this.#ties.of(userId, 'block')
    const blockedCreators = this.#ties.of(userId, 'blockCreator')
    const isOpen = this.openTo(userId)
    return character => isOpen(character) && !blocked.has(character.userId) && !blockedCreators.has(character.creator)
  }

  /** Whether a user may know of a character at all, whose creator may have blocked them. */
  openTo(userId: string): (character: Character) => boolean {
    const blockedBy = this.#ties.with(userId, 'blockCreator')
    return ({ visibility, creator }) =>
      creator === userId || (visibility !== CustomBotStatus.Private && !blockedBy.has(creator))
  }

  /** Gives a character something that only this user sees. An empty text takes it away. */
  give(userId: string, botId: string, what: Gift, value: string) {
    const character = this.open(userId, botId)
    this.#storage.run(`delete from ${what} where userId = ? and botId = ?`, userId, character.userId)
    if (value) this.#storage.run(`insert into ${what} values (?, ?, ?)`, userId, character.userId, value)
  }

  /** What a user has given to characters. */
  givenBy(userId: string, what: Gift): Map<string, string> {
    const rows = this.#storage.all(`select botId, ${what} as value from ${what} where userId = ?`, userId)
    return new Map(rows.map(row => [String(row.botId), String(row.value)]))
  }
}

/** The tags of these characters, the most common first. */
export function tagsOf(characters: Character[]): { tag: string; count: number }[] {
  const counts = new Map<string, number>()
  for (const tag of characters.flatMap(character => character.botTagList)) counts.set(tag, (counts.get(tag) ?? 0) + 1)
  return [...counts].map(([tag, count]) => ({ tag, count })).sort((a, b) => b.count - a.count)
}

const gone = () => new Refusal(Refused.characterGone, en.noLongerThere)

/** What a creator writes for the character only. */
const withoutSecrets = (character: Character): Character =>
  character.storyId
    ? forReaders(character)
    : character.promptInfo?.hiddenSecret || character.promptInfo?.history
      ? { ...character, promptInfo: { ...character.promptInfo, hiddenSecret: '', history: '' } }
      : character

const isAccepted = ({ reviewStatus }: Character) => reviewStatus === ReviewStatus.featureAccepted

/** Among the cast, every few places somebody new stands. */
const castInARow = 3

function mixed(cast: Character[], made: Character[]): Character[] {
  const rows = cast.flatMap((member, i) => {
    const next = made[i / castInARow]
    return next ? [member, next] : [member]
  })
  return [...rows, ...made.slice(Math.ceil(cast.length / castInARow))]
}

const characterOf = ({ id, name, gender, age, author, card, story, tags, greeting }: CastMember): Character => ({
  userId: id,
  name,
  gender: gender === 'other' ? Gender.unknown : Gender[gender],
  age: /^\d+$/.test(age) ? Number(age) : 0,
  kind: madeByUser,
  creator: author.replace('@', ''),
  creatorName: author.replace('@', ''),
  shortBio: card,
  longBio: story,
  promptInfo: PromptInfoModel.make({ greeting, background: story }),
  interests: tags,
  botTagList: tags,
  avatarUrl: `/pictures/${id}-face.webp`,
  backgroundUrl: `/pictures/${id}.webp`,
  backgroundThumbnailUrl: `/pictures/${id}-small.webp`,
  motionVideoUrl: castFilm(id),
  media: RequestMediaModel.make({ photoCount: castPhotos(id).length }),
  voiceId: castVoices[id] ?? '',
  visibility: CustomBotStatus.Public,
  reviewStatus: ReviewStatus.approve,
})
