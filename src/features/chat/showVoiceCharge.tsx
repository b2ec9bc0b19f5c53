import { freeVoiceMinutes } from '../../contract'
import { rich, t } from '../../i18n'
import { confirm } from '../../ui'

const strong = (words: string) => <b className="font-medium text-white">{words}</b>

/** Says that the free time is over, and what listening costs from now on. */
export const showVoiceCharge = () =>
  confirm({
    name: 'FreeFiveMinuteVoiceTip',
    text: rich('voiceChargeNotice', strong, strong, t('usedFreeVoiceMinutes', freeVoiceMinutes), strong),
    confirm: t('gotIt'),
    cancel: null,
  })
