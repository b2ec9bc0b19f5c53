import { t } from '../../i18n'
import { confirm } from './Dialog'

let wasOffered = false

/** Asks whether to go on with the new version, which is there. `again` also asks those who have said no. */
export async function offerUpdate({ again = false } = {}) {
  if (wasOffered && !again) return
  wasOffered = true
  const question = { name: 'OptionalAppUpdateDialog', title: t('updateAvailable'), text: t('updateForMoreFeatures') }
  if (await confirm({ ...question, confirm: t('updateNow'), cancel: t('notNow') })) location.reload()
}
