import { track } from '../common/track'
import { t } from '../i18n'
import { savePermanentMemory } from '../session'
import { confirm, toast } from '../ui'

/** Switches the characters' memory. Before it is switched on, the user learns what it does. */
export async function switchMemory(isOn: boolean) {
  if (isOn) {
    track('PermanentMemoryDialogShow')
    const title = t('enablePermanentMemoryQuestion')
    const isSure = await confirm({ name: 'PermanentMemoryBottomSheet', title, text: t('autoMemoryHint') })
    track('PermanentMemoryDialogClick', { action: isSure ? 'enable' : 'close' })
    if (!isSure) return
  }
  const { result, errorMsg } = await savePermanentMemory(isOn)
  if (result) track(isOn ? 'PermanentMemoryEnable' : 'PermanentMemoryClose')
  else toast.refused(errorMsg, t('saveFailed'))
}
