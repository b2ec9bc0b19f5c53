import { ask } from '../api'
import { currentAccount } from '../common/account'
import { event } from '../common/event'
import { text } from '../common/record'
import { unmatch } from '../contract'
import { chatIdOf, type UserModel } from '../models'
import { greetings } from '../replies'
import { storedPerUser } from '../storage'
import { clearConversationHistory, deleteConversation } from './changes'
import { messages } from './messages'
import { reportServerEvent } from './reportServerEvent'

/** The user has come to a character to talk: the id. */
export const chatEntered = event<string>()

/** The user wants to see no more of a character: the id. */
export const chatDeleted = event<string>()

/** What the user has typed in a chat and not sent yet. */
export const draftOf = (chatId: string) => storedPerUser(`CHAT_DRAFT_${chatId}`, text())

/** 0: done. The others: there was nothing between the two any more. */
const parted: readonly (number | null)[] = [0, 2001, 1011]

/** Ends what is between the user and a character, and deletes all that they said. `false`: the chat is still there. */
export async function deleteChat(character: UserModel): Promise<boolean> {
  const { userId: botId, kind: botKind } = character
  const [newest] = await messages().page(chatIdOf(character), { limit: 1 })
  const { errorCode } = await ask(
    unmatch,
    { botId, botKind, reason: '', messageId: newest?.client_msg_id },
    { signal: currentAccount().gone },
  )
  if (!parted.includes(errorCode) || !(await deleteConversation(botId))) return false
  void draftOf(chatIdOf(character)).remove()
  chatDeleted.emit(botId)
  return true
}

/** Deletes all that was said in a chat; the character begins anew. `false`: nothing has changed. */
export async function restartChat(character: UserModel): Promise<boolean> {
  const botId = chatIdOf(character)
  if (!(await clearConversationHistory(botId))) return false
  void greetAgain(botId)
  return true
}

/** When the service cannot be told now, the character greets once the chat is opened. */
async function greetAgain(botId: string) {
  if (await reportServerEvent(currentAccount(), 'hasDeleteHistory', botId)) await greetings().greet(botId)
}
