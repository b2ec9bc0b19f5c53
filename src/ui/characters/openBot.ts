import { characters } from '../../api'
import { log } from '../../common/log'
import { t } from '../../i18n'
import type { UserModel } from '../../models'
import { open } from '../../navigation'
import { busy, toast } from '../Overlays'

/** Opens a character, of whom a list may know nothing but the id. `false`: there is nobody, and the user was told so. */
export async function openBot(bot: string | UserModel, from: string): Promise<boolean> {
  const id = typeof bot === 'string' ? bot : bot.userId
  const character = characters().get(id) ?? (typeof bot === 'string' ? await busy(characters().find(id)) : bot)
  if (!character || character.deleted) {
    toast.error(characters().failureOf(id) || t('notFound'))
    return false
  }
  log.info(`opened from ${from}`, 'BOT_NAVIGATION')
  void open('/botInfoDetail', { bot: character })
  return true
}
