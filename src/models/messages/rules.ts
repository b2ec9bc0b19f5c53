import type { Media } from '../MediaContentModel'
import type { UserModel } from '../UserModel'
import { kindOf, MessageType } from './kinds'
import { isFromCharacter, isFromUser, type MessageModel, MessageStatus } from './MessageModel'
import {
  audioContent,
  multiTextChoicesContent,
  selectedTextChoice,
  VoiceCallStatusType,
  voiceCallContent,
} from './payloads'

/** Its text is in a payload that may still grow: a voice message or a line of narration. */
export const isSpoken = (contentType: number) => kindOf(contentType).payload === audioContent

/** Counts as conversation, unlike control messages, tips and ongoing calls. */
export const isValidMessage = (message: MessageModel) =>
  message.status !== MessageStatus.deleted && kindOf(message.content_type).isSaid(message)

/** May appear as the last message in the list of conversations. Of a novel's character, only the story counts. */
export const qualifiesAsLastMessage = (message: MessageModel, novel: boolean) =>
  isValidMessage(message) && (!novel || isFromUser(message) || isNovelStoryMessage(message))

const isNovelStoryMessage = (message: MessageModel) =>
  isFromCharacter(message) && kindOf(message.content_type).tellsStory

/** The character answers it. */
export const isQuestion = (message: MessageModel) =>
  isFromUser(message) && kindOf(message.content_type).answered !== 'no'

/** A question with content, which must not be lost. */
export const canBeSentAgain = (message: MessageModel) =>
  isQuestion(message) && message.content_type !== MessageType.goOn

/** The user may ask for another reply in its place. */
export const canBeOverridden = ({ attached_info: info, content_type: type }: MessageModel): boolean =>
  info?.canOverride === true && !info.isFilter && kindOf(type).canBeOverridden

/** The user may reword it. In a story, connected messages can only be replaced as a whole. */
export const canBeReworded = (message: MessageModel, { storyId }: UserModel): boolean =>
  canBeOverridden(message) && messageText(message) !== '' && !(storyId && message.attached_info?.groupId)

export const canPinMessage = (message: MessageModel) =>
  (!isFromUser(message) || message.status === MessageStatus.succeeded) &&
  kindOf(message.content_type).canBePinned(message)

/** The name of the message's kind in events. */
export const trackTypeName = (message: MessageModel) => kindOf(message.content_type).event(message)

/** Explicit, and therefore hidden unless the user has switched the filter off. */
export const isFilteredForUser = (message: MessageModel) =>
  !isFromUser(message) && message.attached_info?.isFilter === true

/** The character offers several replies, and the user hasn't picked one yet. */
export const isOpenChoice = (message: MessageModel) =>
  message.content_type === MessageType.multiTextChoices &&
  message.status === MessageStatus.succeeded &&
  multiTextChoicesContent(message).choices.length > 0 &&
  !selectedTextChoice(multiTextChoicesContent(message))

/** The character wants to talk on the phone. */
export const isIncomingCall = (message: MessageModel) =>
  message.content_type === MessageType.voiceCall &&
  isFromCharacter(message) &&
  voiceCallContent(message).status === VoiceCallStatusType.pending

/** The text of a message. */
export const messageText = (message: MessageModel) => kindOf(message.content_type).words(message)

/** The pictures and videos in a message. The user's own are never locked. */
export const mediaIn = (message: MessageModel): Media[] =>
  kindOf(message.content_type)
    .media(message)
    .map(media => (isFromUser(message) ? { ...media, locked: false } : media))

/** The words to the pictures and videos in a message. */
export const mediaCaption = (message: MessageModel): string => kindOf(message.content_type).caption(message)

/**
 * Whether the visible text contains a lowercase keyword. Actions between asterisks are searched separately. `showsAll`:
 * the user's filter is off.
 */
export function messageMatches(message: MessageModel, keyword: string, showsAll = false): boolean {
  const isHidden = message.content_type === MessageType.audio && !audioContent(message).textMsg
  if (isHidden || (isFilteredForUser(message) && !showsAll)) return false
  return messageText(message)
    .toLowerCase()
    .split(/\*+/)
    .some(part => part.includes(keyword))
}

/** There is something to show. */
export function hasVisibleContent(message: MessageModel): boolean {
  const { content_type: type, content, status } = message
  if (!isSpoken(type)) return content.trim() !== ''
  const audio = audioContent(message)
  if (type === MessageType.rolePlayNarration || audio.textMsg) return audio.content.trim() !== ''
  return status === MessageStatus.succeeded && !audio.streamNotFinish && (audio.sourceUrl || audio.soundPath) !== ''
}

/** The character can say it aloud. Actions between asterisks only count if they are spoken, too (`withActions`). */
export function canBeHeard(message: MessageModel, { voiceId }: UserModel, withActions: boolean): boolean {
  const isSpeech = isFromCharacter(message) && kindOf(message.content_type).canBeHeard
  if (!voiceId || !isSpeech || message.status !== MessageStatus.succeeded) return false
  const text = messageText(message)
  return /[\p{L}\p{N}]/u.test(withActions ? text : text.replace(/\*[^*]+\*/g, ''))
}

/** Can be selected for sharing. `transcribed`: the user has had this voice message transcribed. */
export function canSelectMessageForShare(message: MessageModel, transcribed: boolean): boolean {
  const isVoice = message.content_type === MessageType.audio && !audioContent(message).textMsg
  return (
    messageText(message) !== '' && !isOpenChoice(message) && (!isVoice || (isFromCharacter(message) && transcribed))
  )
}

/** In a story, the member of its cast who says this. */
export function speakerOf(message: MessageModel, { characters }: UserModel) {
  if (!isFromCharacter(message)) return undefined
  if (characters.length === 1) return characters[0]
  const { character_id: id } = audioContent(message)
  return characters.find(character => character.characterId === id)
}
