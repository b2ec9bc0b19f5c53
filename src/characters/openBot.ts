import { log } from '../common/log'
import { t } from '../i18n'
import { hueOf } from '../media'
import type { UserModel } from '../models'
import { navigation, open } from '../navigation'
import { busy, toast } from '../ui'
import { characters } from './CharacterStore'

interface Wishes {
  /** What the user has written to them already: the chat sends it. */
  defaultInputText?: string
  /** The user is to write at once. */
  autoFocus?: boolean
}

/**
 * Opens the chat with a character, of whom a list may know nothing but the id. `false`: there is nobody, and the user was
 * told so.
 */
export async function openBot(bot: string | UserModel, from: string, wishes: Wishes = {}): Promise<boolean> {
  const id = typeof bot === 'string' ? bot : bot.userId
  const character = characters().get(id) ?? (typeof bot === 'string' ? await busy(characters().find(id)) : bot)
  if (!character || character.deleted) {
    toast.error(characters().failureOf(id) || t('notFound'))
    return false
  }
  // So that the chat need not wait for its colours.
  hueOf(character.backgroundThumbnailUrl)
  log.info(`opened from ${from}`, 'BOT_NAVIGATION')
  const isSame = (args: { bot: UserModel }) => args.bot.userId === character.userId
  const isOpen = !wishes.defaultInputText && navigation.returnTo('/normalChatPage', isSame)
  if (!isOpen) void open('/normalChatPage', { bot: character, from, ...wishes })
  return true
}
