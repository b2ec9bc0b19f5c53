import { code, list, map, maybe, number, type RecordOf, record, text, whole } from '../common/record'
import { CreatorLevel } from '../models'
import { BotDecorationModel } from './decorations'
import { numbered } from './pages'
import { get, operationID, operationId, post } from './request'

/** What creators earn score for. */
export const CreatorScoreType = {
  baseScore: 0,
  publicCharacter: 1,
  featureCharacter: 2,
  featureCharConv: 3,
  featureCharLike: 4,
  featureCharMsg: 5,
} as const
export type CreatorScoreType = (typeof CreatorScoreType)[keyof typeof CreatorScoreType]

/** So much score for so many likes, messages or characters. */
const CreatorScoreRuleModel = record({ per: whole(), score: whole() })

/** What a level takes, and what it brings. */
export const CreatorLevelConfigModel = record({
  level: code(CreatorLevel, CreatorLevel.level1),
  minScore: whole(),
  maxScore: whole(),
  /** For the creator's featured characters. */
  avatarFrame: maybe(BotDecorationModel),
  chatBubble: maybe(BotDecorationModel),
  /** For the creator. */
  creatorFrame: maybe(BotDecorationModel),
  rewardGems: maybe(whole()),
})
export type CreatorLevelConfigModel = RecordOf<typeof CreatorLevelConfigModel>

export const CreatorScoreRules = record({
  publicCharacter: maybe(CreatorScoreRuleModel),
  featureCharacter: maybe(CreatorScoreRuleModel),
  featureCharMsg: maybe(CreatorScoreRuleModel),
  featureCharLike: maybe(CreatorScoreRuleModel),
  /** With one character. */
  singleCharMaxScore: whole(200),
  /** What is left of the score after each month, up to level 3 and above. */
  monthConvRate: number(1),
  monthConvRateHigh: number(0.95),
})
export type CreatorScoreRules = RecordOf<typeof CreatorScoreRules>

export const CreatorLevelsModel = record({ score: CreatorScoreRules, levelData: list(CreatorLevelConfigModel) })
export type CreatorLevelsModel = RecordOf<typeof CreatorLevelsModel>

export const getCreatorLevels = get('/character/creator/level/config', { operationId }, CreatorLevelsModel)

/** How a creator's characters do, in the last days. Whatever creators do with their own characters doesn't count. */
export const CreatorStatsDataModel = record({
  characterCount: whole(),
  messageCount: whole(),
  newChatCount: whole(),
  likeCount: whole(),
  commentCount: whole(),
  /** 0 for whoever is in no ranking. */
  popularityRank: whole(),
  gemsRank: whole(),
  likesRank: whole(),
  lastUpdate: whole(),
  level: maybe(code(CreatorLevel, CreatorLevel.level1)),
  score: whole(),
  /** In milliseconds, or 0. Until then the level stays, although the score is too low for it. */
  protectionEndTime: whole(),
  claimableLevelRewards: list(record({ level: whole(), gems: whole() })),
})
export type CreatorStatsDataModel = RecordOf<typeof CreatorStatsDataModel>

/** `cycle` is `week` or `month`. */
export const getCreatorStats = get('/character/creator/detail', { operationId, cycle: text() }, CreatorStatsDataModel)

/** Gives the gems for all levels that the user has reached, once for each. */
export const claimLevelRewards = post(
  '/character/creator/level/reward/claim',
  {},
  record({ levels: list(whole()), gems: whole() }),
)

export const CreatorScoreDetailModel = record({
  scoreType: code(CreatorScoreType, CreatorScoreType.baseScore),
  score: whole(),
  createdAt: whole(),
  /** The character that earned it, if any. */
  botName: text(),
})
export type CreatorScoreDetailModel = RecordOf<typeof CreatorScoreDetailModel>

/** The newest first. */
export const getScoreRecords = get(
  '/character/creator/level/score/record',
  { operationId, ...numbered },
  record({ scoreRecordList: list(CreatorScoreDetailModel) }),
)
/** Only tests can do this. */
export const addCreatorScore = post('/character/creator/level/addScore', {
  operationId,
  score: whole(),
  scoreType: whole(),
})

export const CreatorModel = record({
  userId: text(),
  name: text(),
  avatarUrl: text(),
  /** What the rank is made of; each ranking has its own. */
  rankData: map(whole()),
  rankSeq: whole(),
  type: text(),
})
export type CreatorModel = RecordOf<typeof CreatorModel>

export const getCreatorRanks = get(
  '/character/creator/rank/v2',
  { operationId },
  record({ popularityList: list(CreatorModel), gemsList: list(CreatorModel), likesList: list(CreatorModel) }),
)
export const getTopCreators = get('/character/creator/rank/top3', { operationId }, record({ list: list(CreatorModel) }))

export const MaxLevelCreatorModel = record({
  userId: text(),
  name: text(),
  avatarUrl: text(),
  level: whole(),
  score: whole(),
})
export type MaxLevelCreatorModel = RecordOf<typeof MaxLevelCreatorModel>

export const getMaxLevelCreators = get(
  '/character/creator/maxLevelCreator',
  { operationId, ...numbered },
  record({ maxLevelCreatorList: list(MaxLevelCreatorModel) }),
)

/** What all featured characters of the user wear in everybody's chats. */
export const getCreatorDecoration = post(
  '/user/creator/decoration',
  { operationID },
  record({ avatarFrame: text(), chatBubble: text() }),
)
export const wearOnFeatured = post('/user/setBotDecoration/allFeatured', {
  operationId,
  decorationType: text(),
  decorationId: text(),
})
export const takeOffFeatured = post('/user/creator/decoration/remove', { operationID, decorationType: text() })
