import { t } from '../../i18n'
import { isOnThePhone } from '../../media'
import { toast } from './Overlays'

/** Whether a call has to end before something can be done. The user is then told. */
export function waitsForCall(): boolean {
  const isWaiting = isOnThePhone()
  if (isWaiting) toast.warn(t('onCallTryLater'))
  return isWaiting
}
