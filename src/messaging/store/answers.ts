import { canBeSentAgain, isFromCharacter, isValidMessage, type XMPPMessageModel, XMPPMsgStatus } from '../../models'
import type { MessageTable } from './MessageTable'
import { isUnconfirmed, isUnsent } from './schema'

const { sending, succeeded } = XMPPMsgStatus

/** Nothing is under way when the app starts: whatever the character did not answer can be sent again. */
export function recoverInterrupted(table: MessageTable) {
  const isUnanswered = (message: XMPPMessageModel) =>
    message.status === succeeded && canBeSentAgain(message) && !isAnswered(table, message)
  const last = [...table.newestOfAll(isValidMessage), ...table.find(isUnconfirmed)].filter(isUnanswered)
  const interrupted = [...table.find(`${isUnsent} AND status = ${sending}`), ...last]
  if (interrupted.length > 0) table.markFailed(interrupted.map(message => message.client_msg_id))
}

/** Messages that seemed to have failed, but that the character has answered. */
export function settleAnswered(table: MessageTable, botId: string) {
  for (const message of table.find(`bot_id = ? AND ${isUnsent} AND seq > 0`, botId)) {
    if (isAnswered(table, message)) table.put({ ...message, status: succeeded })
  }
}

/** The character had the next word. */
function isAnswered(table: MessageTable, message: XMPPMessageModel): boolean {
  const [next] = table.next(message.bot_id, 1, isValidMessage, message)
  return next !== undefined && isFromCharacter(next)
}
