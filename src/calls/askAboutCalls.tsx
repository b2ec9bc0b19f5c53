import { flag } from '../common/record'
import { track } from '../common/track'
import { rich, t } from '../i18n'
import { saveChatConfig } from '../session'
import { storedPerUser } from '../storage'
import { confirm, toast } from '../ui'

const wasAsked = storedPerUser('SHOW_SETTING_INCOMING_CALLS_DIALOG', flag())

/** Whoever declines is asked once whether characters may call at all. */
export async function askAboutCalls() {
  if (wasAsked.get()) return
  void wasAsked.set(true)
  track('HangUpRequestShow')
  const incomingCalls = await confirm({
    name: 'SetIncomingCallsDialog',
    text: rich('allowCharacterCallsQuestion', hint => <span className="block pt-8 text-white/64">{hint}</span>),
    confirm: t('yes'),
    cancel: t('no'),
  })
  track('HangUpRequestClick', { clicktype: incomingCalls ? 'yes' : 'no' })
  const { result, errorMsg } = await saveChatConfig({ incomingCalls })
  if (!result) toast.error(errorMsg || t('saveFailed'))
}
