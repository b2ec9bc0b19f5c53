import { canBeSentAgain, isFromCharacter, isValidMessage, type XMPPMessageModel, XMPPMsgStatus } from '../../models'
import type { MessageTable } from './MessageTable'
import { isUnconfirmed, isUnsent } from './schema'

const { sending, succeeded, failed } = XMPPMsgStatus

/** Nothing is under way when the app starts: whatever the character did not answer can be sent again. */
export function recoverInterrupted(table: MessageTable) {
  table.update(`status = ${failed}`, `${isUnsent} AND status = ${sending}`)
  for (const message of [...table.newestOfAll(isValidMessage), ...table.find(isUnconfirmed)]) {
    if (message.status === succeeded && canBeSentAgain(message) && !isAnswered(table, message)) {
      table.put({ ...message, status: failed })
    }
  }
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
