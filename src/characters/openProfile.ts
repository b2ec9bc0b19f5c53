import type { UserModel } from '../models'
import { navigation, open } from '../navigation'

/** Opens a character's own page, or returns to it. `from` is the place where it happens, by its name in events. */
export function openProfile(bot: UserModel, from: string, toPhotos = false) {
  if (bot.novelId) return void open('/novelDetail', { botId: bot.userId, from })
  const isOpen = navigation.returnTo('/profile', args => args.bot.userId === bot.userId)
  if (!isOpen) void open('/profile', { bot, from, toPhotos })
}
