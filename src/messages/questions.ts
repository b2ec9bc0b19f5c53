import { isFromCharacter, isQuestion, isValidMessage, type MessageModel, MessageStatus } from '../models'
import type { MessageTable } from './MessageTable'
import { isUnsent } from './schema'

// The user's messages have the status `sending` until the character has answered them, even while the app is closed.

const { sending, succeeded } = MessageStatus

/** The messages to send in a chat, in order. */
export const questions = (table: MessageTable, botId: string): MessageModel[] =>
  table
    .find(`bot_id = ? AND ${isUnsent} AND status = ${sending} ORDER BY send_time, client_msg_id`, botId)
    .filter(message => message.status === sending && isQuestion(message))

/** Moves waiting messages after everything that is said in the meantime. */
export function letWait(table: MessageTable, botId: string) {
  const waiting = questions(table, botId)
  const [newest] = table.newest(botId, 1, message => message.status !== sending)
  // Messages with a number have a fixed place on the service.
  if (!waiting[0] || !newest || waiting[0].seq > 0 || newest.send_time < waiting[0].send_time) return
  const end = Math.max(newest.send_time, waiting.at(-1)!.send_time)
  for (const [i, message] of waiting.entries()) table.put({ ...message, send_time: end + i + 1 })
}

/** The messages that wait in all chats. */
export const allQuestions = (table: MessageTable): MessageModel[] =>
  table.find(`${isUnsent} AND status = ${sending}`).filter(message => message.status === sending && isQuestion(message))

/** The character has already answered something later. */
export const isOvertaken = (table: MessageTable, question: MessageModel): boolean =>
  table.next(question.bot_id, 1, isFromCharacter, question).length > 0

/** Corrects messages that seemed to have failed or to be waiting but were answered. */
export function settleAnswered(table: MessageTable, botId: string) {
  for (const message of table.find(`bot_id = ? AND ${isUnsent} AND seq > 0`, botId)) {
    if (isAnswered(table, message)) table.put({ ...message, status: succeeded })
  }
}

/** The character had the next word. */
function isAnswered(table: MessageTable, message: MessageModel): boolean {
  const [next] = table.next(message.bot_id, 1, isValidMessage, message)
  return next !== undefined && isFromCharacter(next)
}
