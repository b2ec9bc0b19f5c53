import { currentAccount } from '../common/account'
import { BotStyle, CustomBotStatus, Gender, nameOf, ReviewStatus } from './enumerations'
import type { UserModel } from './UserModel'

// How the app describes and identifies characters.

export const displayName = ({ nickname, name }: Pick<UserModel, 'name'> & Partial<UserModel>): string =>
  nickname || name

/** The id of the chat with a character: if they have several histories, that of the current one. */
export const chatIdOf = ({ userId, currentHistoryBotId }: UserModel): string => currentHistoryBotId || userId

/** 0 plain, 1 story, 2 novel. */
export const chatKind = ({ storyId, novelId }: UserModel): number => (novelId ? 2 : storyId ? 1 : 0)

/** Who somebody is, in a line or two. Not everybody has a bio. */
export const briefOf = ({ storyId, brief, shortBio, career }: UserModel): string =>
  (storyId ? brief : shortBio.trim() || career).trim()

export const coverUrl = ({ backgroundThumbnailUrl, backgroundUrl }: UserModel): string =>
  backgroundThumbnailUrl || backgroundUrl

/** A background may be a colour instead of a picture's address. */
export const isColour = (background: string): boolean => /^#[\da-f]{3}([\da-f]{3})?$/i.test(background)

/** The small picture behind a chat, or its colour, which gives it its colours. */
export const chatCoverUrl = ({ chatBackground, backgroundThumbnailUrl }: UserModel): string =>
  chatBackground || backgroundThumbnailUrl

/** The film that moves behind a chat, if there is one and the user has chosen nothing else. */
export const chatMotionUrl = ({ chatBackground, motionCompressUrl, motionVideoUrl }: UserModel): string =>
  chatBackground ? '' : motionCompressUrl || motionVideoUrl

/** Removes the symbols that some authors put before their tags. */
export const displayTags = (character: UserModel): string[] =>
  [...(isOfficial(character) ? [character.career] : []), ...character.interests]
    .map(tag => tag.trim().replace(/^#+/, ''))
    .filter(tag => tag !== '')

/** A short form of a count: "870", "12.6K", "1.3M". */
export function shortCount(count: number): string {
  if (count < 1000) return String(count)
  return count < 999_950 ? `${(count / 1000).toFixed(1)}K` : `${(count / 1_000_000).toFixed(1)}M`
}

/** The `kind` of stories. */
export const storyKind = 6

/** The service has additional kinds above 99, which the app treats alike. */
const kindOf = ({ kind }: UserModel): number => ((kind % 100) + 100) % 100

export const isOfficial = (character: UserModel): boolean => character.kind === 2 || kindOf(character) === 0

/** The greeting on a character's card. */
export const greetingOf = (character: UserModel): string =>
  [1, 3, 5].includes(kindOf(character)) ? character.promptInfo.greeting : ''

/** Made by a user. */
export const isCustom = (character: UserModel): boolean => kindOf(character) === 1

export const isMine = ({ creator }: UserModel): boolean => creator !== '' && creator === currentAccount().userId

/** Made by the signed-in user, and public. */
export const isOwnPublic = (character: UserModel): boolean =>
  isMine(character) && (kindOf(character) === 3 || kindOf(character) === 5)

/** The user's own story, or their clone of another one. Opening it also leads to editing. */
export function isOwnStoryLike(character: UserModel): boolean {
  const { userId, storyId, originalBotId, originalStoryId } = character
  const isCopy = storyId !== '' && ((originalBotId || userId) !== userId || (originalStoryId || storyId) !== storyId)
  return isOwnPublic(character) || (isCopy && isMine(character))
}

function ownerLabel(character: UserModel): string {
  if (character.kind === 2) return 'official_ugc'
  if (isOfficial(character)) return 'official'
  if (isCustom(character) && isMine(character)) return 'user_self'
  return kindOf(character) === 3 ? 'user_official' : 'user_other'
}

function typeLabel(character: UserModel): string {
  if (character.kind === 2) return 'ugc'
  return isOfficial(character) ? 'public' : nameOf(CustomBotStatus, character.visibility)
}

/** What the user can do with a character besides writing. */
function featuresOf({ media, voiceId, selfiePresetPrompt }: UserModel): string[] {
  const features: [name: string, has: boolean][] = [
    ['video', media.videos.length > 0 || media.videoCount > 0],
    ['photo', media.photoCount > 0],
    ['call', voiceId !== ''],
    ['selfie', selfiePresetPrompt !== ''],
    ['voice', voiceId !== ''],
  ]
  return features.filter(([, has]) => has).map(([name]) => name)
}

const styleNames = { [BotStyle.unknown]: 'default', [BotStyle.reality]: 'realistic', [BotStyle.anime]: 'anime_game' }

/** Describes a character in events. */
export function botEventParams(character: UserModel) {
  const features = featuresOf(character)
  return {
    bot_name: character.name,
    gender: nameOf(Gender, character.gender),
    bot_id: character.userId,
    story_id: character.storyId,
    bot_type: typeLabel(character),
    bot_owner: ownerLabel(character),
    bot_exp: character.favorValue,
    bot_lv: character.favorLevel,
    bot_style: styleNames[character.style],
    bot_career: character.career,
    bot_function: features.join(', '),
    bot_function_count: features.length,
    bot_visibility: nameOf(CustomBotStatus, character.visibility).toLowerCase(),
    bot_review: nameOf(ReviewStatus, character.reviewStatus),
    voice_id: character.voiceId,
    bot_creator: character.creator,
    bot_tag: character.interests,
    bot_bg_style: character.bgInfo.bgStyle,
    bot_bg_model_name: character.bgInfo.bgModelName,
    bot_bg_mode: character.bgInfo.bgMode,
  }
}
