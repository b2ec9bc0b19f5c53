import type { UserModel } from '../UserModel'
import { kindOf, XMPPMsgType } from './kinds'
import { audioContent, multiTextChoicesContent, selectedTextChoice } from './payloads'
import { isFromCharacter, isFromUser, type XMPPMessageModel, XMPPMsgStatus } from './XMPPMessageModel'

/** Its text is in a payload that may still grow: a voice message or a line of narration. */
export const isSpoken = (contentType: number) => kindOf(contentType).payload === audioContent

/** Counts as conversation, unlike control messages, tips and ongoing calls. */
export const isValidMessage = (message: XMPPMessageModel) =>
  message.status !== XMPPMsgStatus.deleted && kindOf(message.content_type).isSaid(message)

/** May appear as the last message in the list of conversations. Of a novel's character, only the story counts. */
export const qualifiesAsLastMessage = (message: XMPPMessageModel, novel: boolean) =>
  isValidMessage(message) && (!novel || isFromUser(message) || isNovelStoryMessage(message))

const isNovelStoryMessage = (message: XMPPMessageModel) =>
  isFromCharacter(message) && kindOf(message.content_type).tellsStory

/** The character answers it. */
export const isQuestion = (message: XMPPMessageModel) =>
  isFromUser(message) && kindOf(message.content_type).answered !== 'no'

/** A question with content, which must not be lost. */
export const canBeSentAgain = (message: XMPPMessageModel) =>
  isQuestion(message) && message.content_type !== XMPPMsgType.goOn

/** The user may ask for another reply in its place. */
export const canBeOverridden = ({ attached_info: info, content_type: type }: XMPPMessageModel): boolean =>
  info?.canOverride === true && !info.isFilter && kindOf(type).canBeOverridden

/** The user may reword it. In a story, connected messages can only be replaced as a whole. */
export const canBeReworded = (message: XMPPMessageModel, { storyId }: UserModel): boolean =>
  canBeOverridden(message) && messageText(message) !== '' && !(storyId && message.attached_info?.groupId)

export const canPinMessage = (message: XMPPMessageModel) =>
  (!isFromUser(message) || message.status === XMPPMsgStatus.succeeded) &&
  kindOf(message.content_type).canBePinned(message)

/** The name of the message's kind in events. */
export const trackTypeName = (message: XMPPMessageModel) => kindOf(message.content_type).event(message)

/** Hidden by the content filter, which subscribers can switch off (`noFilter`). */
export const isFilteredForUser = (message: XMPPMessageModel, subscribed = false, noFilter = false) =>
  !isFromUser(message) && message.attached_info?.isFilter === true && !(subscribed && noFilter)

/** The character offers several replies, and the user hasn't picked one yet. */
export const isOpenChoice = (message: XMPPMessageModel) =>
  message.content_type === XMPPMsgType.multiTextChoices &&
  message.status === XMPPMsgStatus.succeeded &&
  multiTextChoicesContent(message).choices.length > 0 &&
  !selectedTextChoice(multiTextChoicesContent(message))

/** The text of a message. */
export const messageText = (message: XMPPMessageModel) => kindOf(message.content_type).words(message)

/** Whether the visible text contains a lowercase keyword. Actions between asterisks are searched separately. */
export function messageMatches(message: XMPPMessageModel, keyword: string): boolean {
  const isHidden = message.content_type === XMPPMsgType.audio && !audioContent(message).textMsg
  if (isHidden || isFilteredForUser(message)) return false
  return messageText(message)
    .toLowerCase()
    .split(/\*+/)
    .some(part => part.includes(keyword))
}

/** There is something to show. */
export function hasVisibleContent(message: XMPPMessageModel): boolean {
  const { content_type: type, content, status } = message
  if (!isSpoken(type)) return content.trim() !== ''
  const audio = audioContent(message)
  if (type === XMPPMsgType.rolePlayNarration || audio.textMsg) return audio.content.trim() !== ''
  return status === XMPPMsgStatus.succeeded && !audio.streamNotFinish && (audio.sourceUrl || audio.soundPath) !== ''
}

/** The character can say it aloud. Actions between asterisks only count if they are spoken, too (`withActions`). */
export function canBeHeard(message: XMPPMessageModel, { voiceId }: UserModel, withActions: boolean): boolean {
  const isSpeech = isFromCharacter(message) && kindOf(message.content_type).canBeHeard
  if (!voiceId || !isSpeech || message.status !== XMPPMsgStatus.succeeded || isFilteredForUser(message)) return false
  const text = messageText(message)
  return /[\p{L}\p{N}]/u.test(withActions ? text : text.replace(/\*[^*]+\*/g, ''))
}

/** Can be selected for sharing. `transcribed`: the user has had this voice message transcribed. */
export function canSelectMessageForShare(message: XMPPMessageModel, transcribed: boolean): boolean {
  const isVoice = message.content_type === XMPPMsgType.audio && !audioContent(message).textMsg
  return messageText(message) !== '' && (!isVoice || (isFromCharacter(message) && transcribed))
}

/** In a story, the member of its cast who says this. */
export function speakerOf(message: XMPPMessageModel, { characters }: UserModel) {
  if (!isFromCharacter(message)) return undefined
  if (characters.length === 1) return characters[0]
  const { character_id: id } = audioContent(message)
  return characters.find(character => character.characterId === id)
}
