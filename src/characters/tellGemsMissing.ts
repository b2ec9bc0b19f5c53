import { t } from '../i18n'
import { open } from '../navigation'
import { toast } from '../ui'

/** Something costs more gems than the user has. A tap leads to where there are more; `from` is the place, as in events. */
export const tellGemsMissing = (from: string) =>
  toast.show({ kind: 'error', seconds: 5, text: t('notEnoughGemsTap'), onClick: () => open('/store', { from }) })
