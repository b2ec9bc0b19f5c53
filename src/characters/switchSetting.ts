import { track } from '../common/track'
import { t } from '../i18n'
import type { ChatConfigModel } from '../models'
import { saveChatConfig } from '../session'
import { toast } from '../ui'

/** Saves one of the user's chat preferences. `switch_type` is its name in events. */
export async function switchSetting(switch_type: string, values: Partial<ChatConfigModel>) {
  track('SettingsSwitchClick', { switch_type, status: Object.values(values)[0] === true })
  const { result, errorMsg } = await saveChatConfig(values)
  if (!result) toast.refused(errorMsg, t('saveFailed'))
}
