/*
 * Compares the running version with the lowest one the configuration accepts, and shows a dialog
 * that can't be dismissed once it falls below.
 */
import { reaction } from 'mobx'
import type { Account } from '../common/account'
import { packageInfo, versionCode } from '../common/packageInfo'
import { track } from '../common/track'
import { t } from '../i18n'
import { startUpdate } from '../platform/updates'
import { appConfig } from '../session'
import { Button, Dialog, showNamedDialog } from '../ui'

/** The service may no longer understand an old version. Then there is nothing else to do than to update. */
export function demandUpdate({ gone }: Account) {
  const isTooOld = () => versionCode(packageInfo.version) < versionCode(appConfig().minAvailableVersionAndroid)
  // Checks at once, then whenever the observed configuration changes. The effect runs only if the
  // result flips, so raising the minimum further doesn't show a second dialog. When `gone` aborts,
  // the watching ends.
  reaction(isTooOld, isOld => isOld && void showDemand(), { fireImmediately: true, signal: gone })
}

function showDemand() {
  track('LvUpPopupShow')
  const update = async () => {
    track('LvUpPopupClick')
    await startUpdate()
  }
  const dialog = (
    <Dialog
      title={t('updateToContinue')}
      text={t('updateForMoreFeatures')}
      buttons={<Button onClick={update}>{t('updateNow')}</Button>}
    />
  )
  return showNamedDialog('ForceUpdateDialog', () => dialog, { dismissible: false })
}
