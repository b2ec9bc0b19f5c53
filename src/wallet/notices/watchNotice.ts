import { ask } from '../../api'
import { blocked, characters } from '../../characters'
import { list, text } from '../../common/record'
import { settings } from '../../common/settings'
import { track } from '../../common/track'
import { recommend } from '../../contract'
import { t } from '../../i18n'
import type { UserModel } from '../../models'
import { open } from '../../navigation'
import { loadAd } from '../../platform/advertiser'
import { userManager } from '../../session'
import { storedPerUser } from '../../storage'
import { busy, toast } from '../../ui'

/** The characters whom the user doesn't want to see in notices. */
const hidden = storedPerUser('HIDDEN_NOTICES', list(text()))

export const hideNotice = (botId: string) => hidden.set([...hidden.get(), botId])

/**
 * Shows a short notice: an advertiser's if the app has one, else about a character of this app. Returns whether the user
 * has watched it to the end. They can leave at any time. `from` is the place, by its name in events.
 */
export async function watchNotice(from: string): Promise<boolean> {
  const tell = (event: string) => track('AdEvent', { event, from })
  const show = await busy(loadAd(settings.adUnit, tell)).catch(() => null)
  return show ? show().catch(() => false) : watchOwnNotice()
}

async function watchOwnNotice(): Promise<boolean> {
  const bot = await busy(findSomebody())
  if (!bot) {
    toast.error(t('somethingWentWrongTryAgain'))
    return false
  }
  let isWatched = false
  const onOver = () => {
    isWatched = true
  }
  await open('/notice', { bot, onOver })
  return isWatched || (hidden.get().includes(bot.userId) && watchOwnNotice())
}

/** A character whom the user could meet. */
export async function findSomebody(): Promise<UserModel | undefined> {
  const { showMeType } = userManager.user
  const { data } = await ask(recommend, { offset: 0, pageSize: 40, showMeType })
  const found = characters().receive(data.list ?? [])
  const shown = found.filter(bot => bot.backgroundUrl && !blocked().has(bot) && !hidden.get().includes(bot.userId))
  return shown[Math.floor(Math.random() * shown.length)]
}
