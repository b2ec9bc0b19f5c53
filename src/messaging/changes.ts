import { ask } from '../api'
import { characters } from '../characters'
import { SessionEnded } from '../common/account'
import { log } from '../common/log'
import { serviceTime } from '../common/serviceTime'
import { chooseReply } from '../contract'
import { messages } from '../messages'
import {
  canBeSentAgain,
  contentObject,
  isFromCharacter,
  isIncomingCall,
  type MessageModel,
  MessageStatus,
  MessageType,
  multiTextChoicesContent,
  newOutgoing,
  VoiceCallStatusType,
  voiceCallContent,
  withChoice,
} from '../models'
import { greetings } from '../replies'
import { chatHistory } from './ChatHistorySync'
import { conversations } from './ConversationStore'
import { outbox } from './Outbox'

const { succeeded, deleted } = MessageStatus

/** Pins or unpins a message. Returns whether the service accepted it. */
export async function pinMessage({ client_msg_id: clientMsgId }: MessageModel, pinned: boolean): Promise<boolean> {
  try {
    // The service must know the message first.
    const [message] = await chatHistory().numbered([clientMsgId])
    const { bot_id: botId, seq, send_time: sendTime } = message!
    const pin = newOutgoing(botId, MessageType.pin, JSON.stringify({ clientMsgId, seq, sendTime }))
    return await carryOut([{ ...pin, status: pinned ? succeeded : deleted }])
  } catch (error) {
    noteFailure('Pin', error)
    return false
  }
}

/**
 * Rewords a character's reply. `question` is the message that it answered. Returns the changed message, or null if the
 * service refused; then nothing has changed.
 */
export async function editMessage(
  message: MessageModel,
  text: string,
  question: MessageModel,
): Promise<MessageModel | null> {
  const { client_msg_id: id, content_type: type, content: before } = message
  const content = type === MessageType.text ? text : JSON.stringify({ ...contentObject(before), content: text })
  try {
    // The service must know the message first.
    const [known] = await chatHistory().numbered([id])
    return await chatHistory().inTurn(async service => {
      const edited = await service.edit(id, content, question.client_msg_id)
      if (!edited) return null
      return messages().replace(id, { ...known!, client_msg_id: edited.msgId || id, content: edited.content })
    })
  } catch (error) {
    noteFailure('Edit', error)
    return null
  }
}

/** Picks one of several replies that a character offers. Returns whether the service accepted it. */
export async function pickReply({ client_msg_id: clientMsgId }: MessageModel, msgId: string): Promise<boolean> {
  const { result, data } = await ask(chooseReply, { clientMsgId, msgId, chooseByUser: true })
  if (!result) return false
  await chatHistory().inTurn(async () => {
    const message = await messages().message(clientMsgId)
    if (!message) return
    const content = JSON.stringify(withChoice(multiTextChoicesContent(message), data.msgId))
    await messages().replace(clientMsgId, { ...message, content })
  })
  return true
}

/** The user doesn't take a call, so it stops ringing on their other devices. Their record of it stays in the chat. */
export async function declineCall({ client_msg_id: id }: MessageModel) {
  const message = await messages().message(id)
  if (!message || !isIncomingCall(message)) return
  const content = { ...voiceCallContent(message), status: VoiceCallStatusType.canceled }
  await carryOut([{ ...message, content: JSON.stringify(content) }])
}

/** Deletes all messages of a chat. The conversation stays in the list. */
export const clearConversationHistory = (botId: string): Promise<boolean> =>
  during([botId], async () => carryOut([await deletionOf(botId, MessageType.deleteMsg)]))

/** Deletes a conversation with all its histories. */
export async function deleteConversation(conversationId: string): Promise<boolean> {
  const histories =
    characters()
      .get(conversationId)
      ?.historyList.map(history => history.historyBotId) ?? []
  const botIds = [...new Set([conversationId, ...histories])]
  const isDone = await during(botIds, async () => {
    const deletions: MessageModel[] = []
    for (const botId of botIds) {
      for (const type of [MessageType.deleteMsg, MessageType.deleteConversation]) {
        deletions.push(await deletionOf(botId, type))
      }
    }
    return carryOut(deletions)
  })
  if (isDone) await conversations().remove(conversationId)
  return isDone
}

/**
 * Removes everything after a message, to get another answer or to continue from there. Returns whether it succeeded; if
 * not, nothing has changed.
 */
export async function rewindConversation({ client_msg_id: id, bot_id: botId }: MessageModel): Promise<boolean> {
  const [store, history, question] = [messages(), chatHistory(), outbox().questionOf(botId)]
  const start = async () => {
    const message = await store.message(id)
    if (!message || message.status === deleted) throw new Error('The message is gone')
    return message.send_time + 1
  }
  const rewind = async () => {
    if (question) await history.run()
    // The service deletes by its own numbers, so each message needs one.
    const said = (await store.since(botId, await start())).filter(isKeptByService)
    await history.numbered(said.map(message => message.client_msg_id))
    return history.inTurn(async service => {
      const time = await start()
      const numbers = (await store.since(botId, time)).map(message => message.seq).filter(number => number > 0)
      // If the app ends before the response arrives, the next sync finds out what happened to them.
      await store.doubt(numbers)
      const isKnown = numbers.length > 0 || question !== undefined
      if (isKnown && !(await service.delete(botId, numbers, { rewind: true }))) return false
      await store.rewind(botId, time, question)
      return true
    })
  }
  try {
    return await during([botId], rewind)
  } catch (error) {
    noteFailure('Rewind', error)
    return false
  } finally {
    history.run().catch(() => {})
  }
}

function noteFailure(what: string, error: unknown) {
  if (error instanceof SessionEnded) throw error
  log.warning(`${what} failed`, 'LOCAL_CHAT', error)
}

/** Stops everything that is going on in a chat before it changes. */
function during<T>(botIds: readonly string[], change: () => Promise<T>): Promise<T> {
  for (const botId of botIds) greetings().cancel(botId)
  return outbox().during(botIds, change)
}

/** Its time is after all existing messages, so that all of them are deleted. */
const deletionOf = async (botId: string, type: number): Promise<MessageModel> => ({
  ...newOutgoing(botId, type),
  send_time: await messages().nextTime(botId, serviceTime() * 1000),
  status: succeeded,
})

function carryOut(controls: MessageModel[]): Promise<boolean> {
  const store = messages()
  return chatHistory().inTurn(async service => {
    const accepted = await service.create(controls)
    if (accepted) await store.applyControls(accepted)
    return accepted !== null
  })
}

const isKeptByService = (message: MessageModel) =>
  message.status === succeeded && (isFromCharacter(message) || canBeSentAgain(message))
