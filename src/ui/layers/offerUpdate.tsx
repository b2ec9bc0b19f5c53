import { ask } from '../../api'
import { packageInfo, versionCode, versionName } from '../../common/packageInfo'
import { whole } from '../../common/record'
import { type AppUpdateInfo, getNewestVersion } from '../../contract'
import { t } from '../../i18n'
import { startUpdate } from '../../platform/updates'
import { stored } from '../../storage'
import { Button } from '../Button'
import { Dialog, showNamedDialog } from './Dialog'
import { busy, toast } from './Overlays'

const skipped = stored(`app_update_ignored_version:${packageInfo.flavor}:android`, whole())

/** The user wants to hear of it only when they ask. */
export const isSkipped = ({ version }: AppUpdateInfo): boolean => version === skipped.get()

/** What the service says of a version that is newer than this one. */
export async function newerVersion(): Promise<AppUpdateInfo | null> {
  const { data } = await ask(getNewestVersion)
  return data && data.version > versionCode(packageInfo.version) ? data : null
}

/** Asks whether to go on with a new version. `next` is null if nothing is known about it. */
export async function offerUpdate(next: AppUpdateInfo | null) {
  const answer = await showNamedDialog<'update' | 'skip'>('AppUpdateDialog', close => (
    <Dialog
      title={t('updateAvailable')}
      text={next ? `Quorvel ${versionName(next.version)}` : t('updateForMoreFeatures')}
      buttons={
        <div className="flex flex-col gap-12">
          <Button onClick={() => close('update')}>{t('updateNow')}</Button>
          <Button kind="quiet" onClick={() => close(next ? 'skip' : undefined)}>
            {t(next ? 'skipThisVersion' : 'notNow')}
          </Button>
        </div>
      }
    >
      {next && (
        <div dir="auto" className="pt-16 text-start text-14">
          <p className="pb-4 font-bold">{t('whatsNew')}</p>
          <p className="max-h-200 overflow-y-auto whitespace-pre-line text-white/80">
            {next.content.trim() || t('improvementsAndBugFixes')}
          </p>
        </div>
      )}
    </Dialog>
  ))
  if (answer === 'update') await busy(startUpdate())
  if (answer !== 'skip') return
  await skipped.set(next!.version)
  toast.success(t('versionWillBeSkipped'))
}
