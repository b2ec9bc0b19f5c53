import { characters, openBot } from '../characters'
import type { Account } from '../common/account'
import { flag, list, text } from '../common/record'
import { serviceTime } from '../common/serviceTime'
import { displayName, isFromCharacter, isValidMessage, type MessageModel, messagesChanged } from '../models'
import { onForeground } from '../platform/foreground'
import { askForNotices, clearNotices, noticePermission, onNoticeTap, showNotice } from '../platform/notices'
import { storedPerUser } from '../storage'
import { conversations } from './ConversationStore'
import { archivedConversation } from './conversationFlags'
import { lastMessagePreview } from './lastMessagePreview'

/** The user wants to be told on this device when a character has written. */
const isWanted = storedPerUser('PUSH_NOTIFICATIONS', flag())

/** Notices about messages that arrive while the app is not in view. */
export const awayNotices = {
  get isOn(): boolean {
    return isWanted.get() && noticePermission() === 'granted'
  },

  /** Returns `false` if the browser doesn't allow it. */
  async turn(on: boolean): Promise<boolean> {
    const isAllowed = !on || (await askForNotices())
    await isWanted.set(on && isAllowed)
    return isAllowed
  },
}

/** More than can arrive at once. */
const mostKept = 100
/** In milliseconds. A reply has the time at which the character began to write. */
const longestReply = 300_000

export function tellWhileAway(account: Account) {
  const { gone } = account
  const told = storedPerUser('TOLD_MESSAGES', list(text()), { account })
  let leftAt = 0
  document.addEventListener('visibilitychange', () => document.hidden && (leftAt = serviceTime()), { signal: gone })
  onForeground(() => void clearNotices(), gone)
  onNoticeTap(chatId => void openBot(chatId, 'message_push'), gone)
  messagesChanged.on(changed => {
    if (!awayNotices.isOn) return
    const isNews = (message: MessageModel) =>
      isFromCharacter(message) &&
      isValidMessage(message) &&
      !message.display &&
      message.send_time / 1000 > leftAt - longestReply &&
      !told.get().includes(message.client_msg_id)
    const news = changed.filter(isNews)
    if (news.length === 0) return
    // Those that arrive in view are known to the user, too.
    void told.set([...told.get(), ...news.map(message => message.client_msg_id)].slice(-mostKept))
    if (document.hidden) for (const message of news) void tell(message)
  }, gone)
}

async function tell(message: MessageModel) {
  const bot = characters().ofChat(message.bot_id) ?? (await characters().findOfChat(message.bot_id))
  if (!bot || archivedConversation.get(bot.userId) || conversations().leaving.has(bot.userId)) return
  const icon = new URL(bot.avatarUrl, location.href).href
  await showNotice({ title: displayName(bot), text: lastMessagePreview(message), icon, chatId: bot.userId })
}
