import { ask } from '../api'
import { hearCry } from '../contract'
import { userManager } from '../session'

/** Whoever cries for help needs neither free messages nor gems. Without a connection, nobody could answer. */
export async function isCry(chatId: string, text: string): Promise<boolean> {
  if (!text.trim() || userManager.isOffline) return false
  const { result, data } = await ask(hearCry, { botId: chatId, message: text })
  return result && data.isCry
}
