import { type RecordOf, record, whole } from '../common/record'
import { storedPerUser } from '../storage'
import { type AppConfigModel, favorNeededForLevel } from './AppConfigModel'
import { botEventParams } from './characters'
import { nameOf, ReviewStatus } from './enumerations'
import { type MessageModel, MessageType } from './messages'
import type { UserModel } from './UserModel'

// A character's progress: with the user, with the public, and in reviews.

/** The progress within the level, from 0 to 1. */
export const levelProgress = (config: AppConfigModel, { favorLevel, currentLevelFavorValue }: UserModel): number =>
  Math.min(1, currentLevelFavorValue / favorNeededForLevel(config, favorLevel) || 0)

/** A user's affection points and level with a character. */
export const Favor = record({
  favorValue: whole(),
  favorLevel: whole(1),
  currentLevelFavorValue: whole(),
  todayFavorValue: whole(),
})
export type Favor = RecordOf<typeof Favor>

/** The points that a message earns, which are reduced after the daily limit. */
export function favorOf(
  { favorConfig: config }: AppConfigModel,
  { todayFavorValue }: Favor,
  { content_type: type, content }: Pick<MessageModel, 'content_type' | 'content'>,
): number {
  if (type !== MessageType.text && type !== MessageType.audio) return 0
  if (todayFavorValue >= config.dailyFavorLimit) return config.exceedDailyLimitFavor
  if (type === MessageType.audio) return config.voiceFavor
  return content.trim().length < config.textWordsCountDivision ? config.minTextFavor : config.maxTextFavor
}

/** Adds points, and raises the level when there are enough. */
export function withFavor(config: AppConfigModel, before: Favor, points: number): Favor {
  const inLevel = before.currentLevelFavorValue + points
  const needed = favorNeededForLevel(config, before.favorLevel)
  const isNext = inLevel >= needed
  return {
    favorValue: before.favorValue + points,
    favorLevel: before.favorLevel + (isNext ? 1 : 0),
    currentLevelFavorValue: isNext ? inLevel - needed : inLevel,
    todayFavorValue: before.todayFavorValue + points,
  }
}

/** The number of messages that the user has sent to a character. */
export const sentMessageCount = (botId: string) => storedPerUser(`SENDED_MSG_COUNT_${botId}`, whole())

const appealStatus = ['pending', 'approved', 'rejected']
const appealType = ['bot_takedown', 'limited_visibility']

/** What has been decided against a character, and what became of the creator's last objection. */
export function reviewEventParams({ storyId, novelId, distributionReview: review, reviewStatus }: UserModel) {
  if (storyId || novelId) return {}
  const appeal = review?.latestAppeal
  return {
    bot_review: nameOf(ReviewStatus, reviewStatus),
    distribution_limited: review?.limited,
    latest_appeal_status: appeal ? (appealStatus[appeal.status] ?? 'unknown') : review ? 'none' : 'unknown',
    latest_appeal_type: appeal ? appealType[appeal.appealType] : undefined,
  }
}

/** For events on a creator's page, or about a character as a creator's work. */
export const creatorEventParams = (character: UserModel, category: 'character' | 'creator') => {
  const bot = botEventParams(character)
  return {
    ...bot,
    category,
    creator_name: character.creatorName,
    uid: character.userId,
    creator_gender: '',
    creator_official: bot.bot_owner,
  }
}
