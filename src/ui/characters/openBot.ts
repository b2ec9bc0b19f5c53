import { characters } from '../../api'
import { log } from '../../common/log'
import { t } from '../../i18n'
import type { UserModel } from '../../models'
import { navigation, open } from '../../navigation'
import { busy, toast } from '../Overlays'

/**
 * Opens the chat with a character, of whom a list may know nothing but the id. `text`: what the user has written to them
 * already; the chat sends it. `false`: there is nobody, and the user was told so.
 */
export async function openBot(bot: string | UserModel, from: string, text?: string): Promise<boolean> {
  const id = typeof bot === 'string' ? bot : bot.userId
  const character = characters().get(id) ?? (typeof bot === 'string' ? await busy(characters().find(id)) : bot)
  if (!character || character.deleted) {
    toast.error(characters().failureOf(id) || t('notFound'))
    return false
  }
  log.info(`opened from ${from}`, 'BOT_NAVIGATION')
  const isOpen = !text && navigation.returnTo('/normalChatPage', args => args.bot.userId === character.userId)
  if (!isOpen) void open('/normalChatPage', { bot: character, from, defaultInputText: text })
  return true
}
