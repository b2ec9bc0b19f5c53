import type { ComponentProps } from 'react'
import { t } from '../i18n'
import { takeOver } from '../platform/tabLock'
import { Notice } from '../ui'
import type { DeviceProblem } from './device'

/** Explains why the app can't start. */
export const StartProblem = ({ problem }: { problem: DeviceProblem }) => (
  <div className="flex h-full items-center justify-center">
    <Notice {...notices[problem]()} />
  </div>
)

const notices: Record<DeviceProblem, () => ComponentProps<typeof Notice>> = {
  // Elsewhere, browsers disable what the app depends on: storage, locks and encryption.
  insecureAddress: () => ({ icon: 'lock', title: t('needsSecureAddress') }),
  otherTab: () => ({ icon: 'copy', title: t('openInAnotherTab'), action: t('useHere'), onAction: takeOver }),
  // Don't start as if nothing were stored.
  store: () => ({ icon: 'lock', title: t('storeUnavailable'), action: t('retry'), onAction: () => location.reload() }),
}
