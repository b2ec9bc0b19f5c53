import { flag } from '../common/record'
import { track } from '../common/track'
import { rich, t } from '../i18n'
import { saveChatConfig } from '../session'
import { storedPerUser } from '../storage'
import { Button, Dialog, showNamedDialog, toast } from '../ui'

const wasAsked = storedPerUser('SHOW_SETTING_INCOMING_CALLS_DIALOG', flag())

/** In milliseconds. */
const longestThought = 2000

/**
 * Whoever declines is asked once whether characters may call at all: in the chat, as long as it is open, and not while
 * they are writing.
 */
export async function askAboutCalls(chat: { readonly isOnTop: boolean; readonly gone: AbortSignal }) {
  if (wasAsked.get()) return
  do await new Promise(resolve => setTimeout(resolve, longestThought))
  while (!chat.gone.aborted && (!chat.isOnTop || document.activeElement?.matches('input, textarea')))
  if (chat.gone.aborted || wasAsked.get()) return
  void wasAsked.set(true)
  track('HangUpRequestShow')
  const incomingCalls = await showNamedDialog<boolean>('SetIncomingCallsDialog', close => (
    <Dialog
      text={rich('allowCharacterCallsQuestion', hint => <span className="block pt-8 text-white/64">{hint}</span>)}
      buttons={
        <>
          <Button kind="quiet" onClick={() => close(false)}>
            {t('no')}
          </Button>
          <Button onClick={() => close(true)}>{t('yes')}</Button>
        </>
      }
    />
  ))
  // Whoever closes the question changes nothing.
  if (incomingCalls === undefined) return
  track('HangUpRequestClick', { clicktype: incomingCalls ? 'yes' : 'no' })
  const { result, errorMsg } = await saveChatConfig({ incomingCalls })
  if (!result) toast.refused(errorMsg, t('saveFailed'))
}
