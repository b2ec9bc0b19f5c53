/*
 * Picks the last undisplayed away message from each batch of changes, waits a moment, then
 * announces it with a preview that opens the character on a click, unless circumstances make that
 * pointless.
 */
import { announce, characters, openBot } from '../characters'
import type { Account } from '../common/account'
import { rest } from '../common/rest'
import { isOnThePhone } from '../media'
import { displayName, isAwayMessage, type MessageModel, messagesChanged, type UserModel } from '../models'
import { navigation, rootPage } from '../navigation'
import { lastMessagePreview } from './lastMessagePreview'

/** In milliseconds: whoever comes by a notice or a link is in the chat by then. */
const pause = 1500

/** Tells whoever is back that a character has written meanwhile. */
export function announceAwayMessage({ gone }: Account) {
  const told = new Set<string>()
  messagesChanged.on(changed => {
    const message = changed.findLast(message => isAwayMessage(message) && !message.display)
    // A hidden page returns before the id is noted, so a later change can still announce the
    // message.
    if (!message || document.hidden || told.has(message.client_msg_id)) return
    told.add(message.client_msg_id)
    // The id stays noted even if this fails, so there is no second try.
    tellOf(message, gone).catch(() => {})
  }, gone)
}

async function tellOf(message: MessageModel, gone: AbortSignal) {
  await rest(pause, gone)
  const bot = characters().ofChat(message.bot_id) ?? (await characters().findOfChat(message.bot_id))
  // Looked up only after the pause, so a chat opened meanwhile counts.
  const isInChat = navigation.layers.some(
    ({ name, args }) => name === '/normalChatPage' && (args as { bot: UserModel }).bot.userId === bot?.userId,
  )
  if (!bot || isInChat || isOnThePhone() || rootPage() !== 'tab') return
  announce(bot, 'message_push', {
    text: `${displayName(bot)}: ${lastMessagePreview(message)}`,
    onClick: () => openBot(bot, 'popup_not_read'),
  })
}
