import { track } from '../../common/track'
import { t } from '../../i18n'
import { userManager } from '../../session'
import { confirm } from '../../ui'
import { watchNotice } from './watchNotice'

/** Whether a picture may leave the app without its name. For some users, that takes a short notice. */
export async function maySaveUnmarked(): Promise<boolean> {
  if (userManager.quota.remaining.noWatermark) return true
  track('SaveWithoutWatermarkPopupShow')
  const isWanted = await confirm({ title: t('saveWithoutWatermark'), confirm: t('watchNotice') })
  return isWanted && watchNotice('watermark')
}
