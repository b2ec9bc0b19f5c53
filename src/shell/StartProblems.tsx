import { t } from '../i18n'
import { takeOver } from '../platform/tabLock'
import { Notice } from '../ui'

export const OtherTabView = () => (
  <div className="flex h-full items-center justify-center">
    <Notice icon="copy" title={t('openInAnotherTab')} action={t('useHere')} onAction={takeOver} />
  </div>
)

/** The device does not give the stored data out. The app does not start as if there were none. */
export const StoreProblemView = () => (
  <div className="flex h-full items-center justify-center">
    <Notice icon="lock" title={t('storeUnavailable')} action={t('retry')} onAction={() => location.reload()} />
  </div>
)

/** Elsewhere, browsers keep back what the app stands on: the store, its lock, and the keys. */
export const InsecureAddressView = () => (
  <div className="flex h-full items-center justify-center">
    <Notice icon="lock" title={t('needsSecureAddress')} />
  </div>
)
