import { ask } from '../api'
import type { Account } from '../common/account'
import { reportChatEvent } from '../contract'

/** Events in a chat that the service wants to know about, by its own numbers. */
const ServerEventType = {
  enterChatPage: 0,
  firstEnterChatPage: 1,
  quitChatPage: 2,
  hasDeleteHistory: 3,
  hasUnmatch: 4,
  enterBgInChatPage: 5,
}
export type ServerEventType = keyof typeof ServerEventType

/** Returns whether the service received the event. */
export async function reportServerEvent({ userId, gone }: Account, type: ServerEventType, botId: string) {
  const event = { type: ServerEventType[type], user_id: userId, bot_id: botId }
  const { result } = await ask(reportChatEvent, event, { signal: gone })
  return result
}
