import {
  changed,
  code,
  flag,
  isObject,
  type JsonObject,
  json,
  list,
  map,
  maybe,
  type RecordOf,
  record,
  text,
  whole,
} from '../common/record'
import { BotStyle, CardType, CreatorLevel, CustomBotStatus, LikeStatus, ReviewStatus, ShowMeType } from './enumerations'
import { RequestMediaModel } from './MediaContentModel'

/** The user's chat preferences. */
export const ChatConfigModel = record({
  audioNarration: flag(),
  autoPlayVoiceMsg: flag(true),
  autoTextToVoice: flag(),
  autoSpeechToText: flag(true),
  chatLanguage: text('English'),
  incomingCalls: flag(true),
  keyboardReturnToSend: flag(),
  followeeFeatureNotify: flag(true),
  permanentMemory: flag(),
  /** What was said before is not remembered, as the user had switched the memory off. In milliseconds. */
  permanentMemorySince: whole(),
})
export type ChatConfigModel = RecordOf<typeof ChatConfigModel>

/** The avatar frame and chat bubble that someone uses. */
export const DecorationConfigModel = record({ avatarFrame: text(), chatBubble: text() })
export type DecorationConfigModel = RecordOf<typeof DecorationConfigModel>

export const CreatorLevelInfoModel = record({ level: maybe(code(CreatorLevel, CreatorLevel.level1)), score: whole() })
export type CreatorLevelInfoModel = RecordOf<typeof CreatorLevelInfoModel>

/** A character's persona as described to the language model. */
export const PromptInfoModel = record({
  description: text(),
  history: text(),
  greeting: text(),
  background: text(),
  hiddenSecret: text(),
  isHistoryNewUi: flag(),
  greetingAudio: text(),
  botPersona: text(),
})
export type PromptInfoModel = RecordOf<typeof PromptInfoModel>

/** One of the separate chat histories with a character. */
export const BotHistoryModel = record({ historyBotId: text(), title: text(), personaId: text() })
export type BotHistoryModel = RecordOf<typeof BotHistoryModel>

export const SocialMediaInfoModel = record({ platform: text(), name: text(), url: text() })
export type SocialMediaInfoModel = RecordOf<typeof SocialMediaInfoModel>

export const BetaRecord = record({ mode: flag(), name: text() })
export type BetaRecord = RecordOf<typeof BetaRecord>

export const DistributionAppealModel = record({
  id: text(),
  /** 0 against a takedown, 1 against limited visibility. */
  appealType: whole(1),
  /** 0 pending, 1 approved, 2 rejected. */
  status: whole(),
  reviewedAt: maybe(whole()),
})
export type DistributionAppealModel = RecordOf<typeof DistributionAppealModel>

export const DistributionReviewModel = record({
  limited: flag(),
  canSubmit: flag(),
  latestAppeal: maybe(DistributionAppealModel),
  cooldownUntil: maybe(whole()),
})
export type DistributionReviewModel = RecordOf<typeof DistributionReviewModel>

/** A member of a story's cast. */
export const RolePlayCharacter = record({
  characterId: text(),
  name: text(),
  avatarUrl: text(),
  backgroundUrl: text(),
  backgroundThumbnailUrl: text(),
  brief: text(),
  voiceId: text(),
  age: whole(),
  images: list(record({ url: text(), thumbnailUrl: text() })),
  seq: whole(),
})
export type RolePlayCharacter = RecordOf<typeof RolePlayCharacter>

/** The links between a clone and its source. */
export const cloneKeys = ['originalBotId', 'cloneBotId', 'originalStoryId', 'cloneStoryId'] as const

/**
 * A person or a character: users, creators, official and user-made characters, and characters of a story (`storyId`) or
 * an interactive novel (`novelId`).
 */
export const UserModel = record(
  {
    id: whole(),
    /** For a character, the id used by chats, caches and events. */
    userId: text(),
    name: text(),
    nickname: text(),
    avatarUrl: text(),
    gender: whole(),
    age: whole(),
    birthday: whole(),
    bio: text(),
    shortBio: text(),
    longBio: text(),
    career: text(),
    identify: text(),
    kind: whole(),
    zodiacType: whole(),
    datingLevel: whole(),
    userCategory: whole(),
    createTime: whole(),
    updateTime: whole(),
    deleteTime: whole(),
    deleted: flag(),
    isInReview: flag(),
    socialMedias: list(SocialMediaInfoModel),
    extra: record({ mediaFreeTimes: whole(), firstVoiceCallDone: flag() }),
    chatConfig: ChatConfigModel,
    decorationConfig: DecorationConfigModel,
    personaId: text(),

    // Users
    hasSetProfile: flag(),
    showMeType: code(ShowMeType, ShowMeType.Everyone),
    passions: list(whole()),
    bindChannels: list(whole()),
    accountBindingReward: whole(),
    registerVersion: whole(),
    betaRecordList: list(BetaRecord),
    isReviewer: flag(),
    isInReviewer: flag(),
    gems: whole(),
    freeGems: whole(),
    paidPersonaSlots: whole(),
    hasFreeSelfieTimes: flag(),
    hasFreeVideoTimes: flag(),
    follower: whole(),
    followee: whole(),
    creatorLevel: CreatorLevelInfoModel,

    // Characters
    creator: text(),
    creatorName: text(),
    creatorDecorationConfig: DecorationConfigModel,
    visibility: code(CustomBotStatus, CustomBotStatus.Unlisted),
    style: code(BotStyle, BotStyle.reality),
    cardType: code(CardType, CardType.normalCard),
    interests: list(text()),
    botTagList: list(text()),
    promptInfo: PromptInfoModel,
    voiceId: text(),
    voiceCallPrice: whole(),
    /** Not empty if selfies of the character can be generated. */
    selfiePresetPrompt: text(),
    media: RequestMediaModel,
    backgroundUrl: text(),
    backgroundThumbnailUrl: text(),
    botSpaceCoverUrl: text(),
    motionVideoUrl: text(),
    motionCompressUrl: text(),
    bgInfo: record({ bgStyle: whole(), bgModelName: text(), bgMode: whole() }),
    chatBackground: text(),
    messageMode: whole(),
    awayMessages: flag(true),
    onlyInWeb: flag(),
    theme: text(),
    isWinner: flag(),
    awardName: text(),
    seq: maybe(whole()),

    likeStatus: code(LikeStatus, LikeStatus.unlike),
    likeCount: whole(),
    chatMsgCount: whole(),
    favorValue: whole(),
    favorLevel: whole(1),
    currentLevelFavorValue: whole(),
    todayFavorValue: whole(),

    reviewStatus: code(ReviewStatus, ReviewStatus.reviewing),
    reviewRejectReason: text(),
    textReviewRejectReason: map(text()),
    distributionReview: maybe(DistributionReviewModel),
    canFeature: flag(),
    canSubmitFeaturedUpdate: flag(true),

    currentHistoryBotId: text(),
    historyList: list(BotHistoryModel),

    /** For a clone, the character it was made from. For the source, the signed-in user's clone of it. */
    originalBotId: text(),
    cloneBotId: text(),
    originalStoryId: text(),
    cloneStoryId: text(),
    /** These four ids are known to be complete. */
    cloneRelationsLoaded: flag(),
    /** The ids that the service sent, even if empty. */
    presentCloneKeys: list(text()),
    cloneRelationsUpdatedAt: whole(),
    isCloneNavigationIdentity: flag(),

    // Characters of a story or a novel
    storyId: text(),
    novelId: text(),
    novelPersonaId: text(),
    botId: text(),
    creatorId: text(),
    title: text(),
    brief: text(),
    overview: text(),
    rolePlayBannerUrl: text(),
    tags: list(text()),
    releasedAt: whole(),
    createdAt: whole(),
    updatedAt: whole(),
    characters: changed(list(RolePlayCharacter), cast => cast.toSorted((a, b) => a.seq - b.seq)),
    characterCount: maybe(whole()),
    /** The story as its author edits it. */
    rolePlayEditingInfo: map(json()),
  },
  fromService,
)
export type UserModel = RecordOf<typeof UserModel>

/** Stories use other keys for their character. Records from the device were converted when they were saved. */
function fromService(source: JsonObject): JsonObject {
  if (source.presentCloneKeys) return source
  const present = (character: JsonObject) => ({
    ...character,
    presentCloneKeys: cloneKeys.filter(key => key in character),
  })
  if (!source.storyId) return present(source)

  const { style: _, rolePlayEditingInfo, ...story } = source
  const editing = isObject(rolePlayEditingInfo) ? rolePlayEditingInfo : story
  const links = isObject(rolePlayEditingInfo) ? pick(rolePlayEditingInfo, ['originalStoryId', 'cloneStoryId']) : {}
  return present({
    ...links,
    ...story,
    visibility: story.visibility === 0 ? CustomBotStatus.Public : story.visibility,
    userId: story.botId || story.userId,
    name: story.title || story.name,
    creator: story.creatorId ?? story.creator,
    interests: story.tags ?? story.interests,
    avatarUrl: story.avatarUrl || story.backgroundThumbnailUrl || story.backgroundUrl,
    cloneRelationsUpdatedAt: Date.now() * 1000,
    rolePlayEditingInfo: source.isCloneNavigationIdentity === true ? {} : editing,
  })
}

const pick = (from: JsonObject, keys: string[]) =>
  Object.fromEntries(keys.filter(key => key in from).map(key => [key, from[key]]))
