import { ask } from '../api'
import { currentAccount } from '../common/account'
import { event } from '../common/event'
import { text } from '../common/record'
import { unmatch } from '../contract'
import { fromDataUrl } from '../media'
import { messages } from '../messages'
import { chatIdOf, isFromUser, MessageType, parsePictureMessage, type UserModel } from '../models'
import { greetings } from '../replies'
import { boxes, storedPerUser } from '../storage'
import { clearConversationHistory, deleteConversation } from './changes'
import { beginNovelAnew } from './novelRoles'
import { reportServerEvent } from './reportServerEvent'

/** The user opened a character's chat. The value is the character's id. */
export const chatEntered = event<string>()

/** All messages of a chat are gone. The value is the character's id. */
export const chatRestarted = event<string>()

/** The user removed a character from their chats. The value is the character's id. */
export const chatDeleted = event<string>()

/** The unsent text of a chat. */
export const draftOf = (chatId: string) => storedPerUser(`CHAT_DRAFT_${chatId}`, text())
/** The picture that the user has picked for a chat but not sent yet, as a data URL. */
export const draftPictureOf = (chatId: string) =>
  storedPerUser(`CHAT_DRAFT_PICTURE_${chatId}`, text(), { box: boxes.data })

export function forgetDraft(chatId: string) {
  void draftOf(chatId).remove()
  void draftPictureOf(chatId).remove()
}

/** If the app ended just after a message was stored, its draft is still there. */
export async function isDraftSent(chatId: string): Promise<boolean> {
  const [draft, picture] = [draftOf(chatId).get(), draftPictureOf(chatId).get()]
  if (!draft && !picture) return false
  const last = (await messages().page(chatId)).findLast(isFromUser)
  if (!last || !picture) return last?.content_type === MessageType.text && last.content === draft
  const { sourcePath, sourcePicture, textMsg } = parsePictureMessage(last)
  const isSame = sourcePath === picture || sourcePicture?.size === fromDataUrl(picture).size
  return last.content_type === MessageType.image && isSame && textMsg === draft.trim()
}

/** 0 is success. The other codes mean that there was nothing left to remove. */
const parted: readonly (number | null)[] = [0, 2001, 1011]

/** Removes a character from the user's chats and deletes all messages. Returns `false` if they are still there. */
export async function deleteChat(character: UserModel, reason = ''): Promise<boolean> {
  const { userId: botId, kind: botKind } = character
  const account = currentAccount()
  const messageId = await newestMessageId(character)
  const { errorCode } = await ask(unmatch, { botId, botKind, reason, messageId }, { signal: account.gone })
  if (!parted.includes(errorCode) || !(await deleteConversation(botId))) return false
  void reportServerEvent(account, 'hasUnmatch', botId)
  for (const id of [botId, ...character.historyList.map(history => history.historyBotId)]) forgetDraft(id)
  if (character.novelId) void beginNovelAnew(character)
  chatDeleted.emit(botId)
  return true
}

/** Tells the service where a chat stood when something was done about it. */
export const newestMessageId = async (character: UserModel): Promise<string | undefined> =>
  (await messages().page(chatIdOf(character), { limit: 1 }))[0]?.client_msg_id

/** Deletes all messages of a chat, so that the character starts anew. Returns `false` if nothing has changed. */
export async function restartChat(character: UserModel): Promise<boolean> {
  const botId = chatIdOf(character)
  if (!(await clearConversationHistory(botId))) return false
  if (character.novelId) void beginNovelAnew(character)
  chatRestarted.emit(character.userId)
  void greetAgain(botId)
  return true
}

/** If the service can't be reached, the character greets when the chat is next opened. */
async function greetAgain(botId: string) {
  if (await reportServerEvent(currentAccount(), 'hasDeleteHistory', botId)) await greetings().greet(botId)
}
