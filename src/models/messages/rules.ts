import type { UserModel } from '../UserModel'
import { audioContent, multiTextChoicesContent, VoiceCallStatusType, voiceCallContent } from './payloads'
import {
  isFromCharacter,
  isFromUser,
  isSpoken,
  type XMPPMessageModel,
  XMPPMsgStatus,
  XMPPMsgType,
} from './XMPPMessageModel'

/** The kinds that make up a conversation: they are shown, counted and previewed. */
export const contentTypes: readonly number[] = [
  XMPPMsgType.text,
  XMPPMsgType.image,
  XMPPMsgType.audio,
  XMPPMsgType.video,
  XMPPMsgType.richMedia,
  XMPPMsgType.officialMsg,
  XMPPMsgType.multiTextChoices,
  XMPPMsgType.aiGenerateImg,
  XMPPMsgType.voiceCall,
  XMPPMsgType.rolePlayNarration,
  XMPPMsgType.novelChoices,
]

/** The kinds that tell the story of an interactive novel. */
const novelTypes: readonly number[] = [XMPPMsgType.audio, XMPPMsgType.rolePlayNarration, XMPPMsgType.novelChoices]

/** Counts as conversation; control messages, tips and calls under way do not. */
export function isValidMessage(message: XMPPMessageModel): boolean {
  if (message.status === XMPPMsgStatus.deleted) return false
  if (message.content_type === XMPPMsgType.voiceCall) {
    const { status, from } = voiceCallContent(message)
    if (status === VoiceCallStatusType.pending) return from === 'system'
    return status === VoiceCallStatusType.canceled || status === VoiceCallStatusType.finished
  }
  if (message.content_type === XMPPMsgType.audio) return !audioContent(message).voiceCall
  return contentTypes.includes(message.content_type)
}

/** May stand in the list of conversations as the last message. */
export function qualifiesAsLastMessage(message: XMPPMessageModel, novel: boolean): boolean {
  if (!isValidMessage(message)) return false
  return !novel || isFromUser(message) || isNovelStoryMessage(message)
}

export const isNovelStoryMessage = (message: XMPPMessageModel) =>
  message.status !== XMPPMsgStatus.deleted && isFromCharacter(message) && novelTypes.includes(message.content_type)

/** What the user says to a character, who answers it. */
export const canBeSentAgain = (message: XMPPMessageModel) =>
  isFromUser(message) && answeredTypes.includes(message.content_type)

const answeredTypes: readonly number[] = [XMPPMsgType.text, XMPPMsgType.image, XMPPMsgType.audio]

/** The user may ask for another reply in its place. */
export const canBeOverridden = ({ attached_info: info, content_type: type }: XMPPMessageModel): boolean =>
  info?.canOverride === true && !info.isFilter && writtenTypes.includes(type)

/** The user may put it into other words. In a story, what belongs together is only replaced as a whole. */
export const canBeReworded = (message: XMPPMessageModel, { storyId }: UserModel): boolean =>
  canBeOverridden(message) && messageText(message) !== '' && !(storyId && message.attached_info?.groupId)

const writtenTypes: readonly number[] = [XMPPMsgType.text, XMPPMsgType.audio, XMPPMsgType.rolePlayNarration]

export function canPinMessage(message: XMPPMessageModel): boolean {
  if (isFromUser(message) && message.status !== XMPPMsgStatus.succeeded) return false
  if (message.content_type === XMPPMsgType.audio) return audioContent(message).textMsg
  return message.content_type === XMPPMsgType.text || message.content_type === XMPPMsgType.multiTextChoices
}

/** The name of the message's kind in events. */
export function trackTypeName(message: XMPPMessageModel): string {
  switch (message.content_type) {
    case XMPPMsgType.text:
      return 'text'
    case XMPPMsgType.image:
      return 'picture'
    case XMPPMsgType.audio:
      return audioContent(message).textMsg ? 'text_voice' : 'voice'
    case XMPPMsgType.video:
      return 'video'
    case XMPPMsgType.richMedia:
      return 'card_media'
    case XMPPMsgType.takePhoto:
      return 'askImage'
    case XMPPMsgType.multiTextChoices:
      return 'multiTextChoices'
    case XMPPMsgType.rolePlayNarration:
      return 'role_play_narration'
    default:
      return 'unknown'
  }
}

/** The reply that the user picked among several. */
export const selectedTextChoice = (message: XMPPMessageModel) =>
  multiTextChoicesContent(message).choices.find(choice => choice.selected)

/** Hidden by the content filter; a subscriber may switch the filter off (`noFilter`). */
export const isFilteredForUser = (message: XMPPMessageModel, subscribed = false, noFilter = false) =>
  !isFromUser(message) && message.attached_info?.isFilter === true && !(subscribed && noFilter)

/** What a message says in words. */
export function messageText(message: XMPPMessageModel): string {
  switch (message.content_type) {
    case XMPPMsgType.text:
      return message.content
    case XMPPMsgType.audio:
    case XMPPMsgType.rolePlayNarration:
      return audioContent(message).content
    case XMPPMsgType.multiTextChoices:
      return selectedTextChoice(message)?.content ?? ''
    default:
      return ''
  }
}

/** Has something to show yet. */
export function hasVisibleContent(message: XMPPMessageModel): boolean {
  const { content_type: type, content, status } = message
  if (!isSpoken(type)) return content.trim() !== ''
  const audio = audioContent(message)
  if (type === XMPPMsgType.rolePlayNarration || audio.textMsg) return audio.content.trim() !== ''
  return status === XMPPMsgStatus.succeeded && !audio.streamNotFinish && (audio.sourceUrl || audio.soundPath) !== ''
}

/** Offers to be heard. `hasVoice`: its character speaks; `isRequested`: the user has asked for this message's voice. */
export function hasVoicePart(
  message: XMPPMessageModel,
  { hasVoice = false, isRequested = false, isFiltered = false },
): boolean {
  if (isFiltered || !(hasVoice || isRequested)) return false
  const { textMsg, content, sourceUrl } = audioContent(message)
  if (message.content_type === XMPPMsgType.rolePlayNarration) return content !== ''
  if (!isFromCharacter(message) || !(sourceUrl || isRequested)) return false
  if (message.content_type === XMPPMsgType.text) return message.content !== ''
  return message.content_type === XMPPMsgType.audio && textMsg && content !== ''
}

/** Can be picked for sharing. `transcribed`: the user has had this voice message written down. */
export function canSelectMessageForShare(message: XMPPMessageModel, transcribed: boolean): boolean {
  switch (message.content_type) {
    case XMPPMsgType.text:
    case XMPPMsgType.multiTextChoices:
      return true
    case XMPPMsgType.rolePlayNarration:
      return audioContent(message).content !== ''
    case XMPPMsgType.audio: {
      const { textMsg, content } = audioContent(message)
      return isFromCharacter(message) && (textMsg || (content !== '' && transcribed))
    }
    default:
      return false
  }
}
