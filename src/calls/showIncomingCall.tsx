import { flag } from '../common/record'
import { track } from '../common/track'
import { rich, t } from '../i18n'
import { botEventParams, displayName, type UserModel } from '../models'
import { haptic } from '../platform/haptic'
import { saveChatConfig } from '../session'
import { storedPerUser } from '../storage'
import { Avatar, confirm, Icon, showFloating, toast } from '../ui'
import { currentCall } from './calls'
import { ring } from './ring'

/** In milliseconds. */
const longestRing = 10_000
const beat = 320
const longestThought = 2000
const pattern = [haptic.medium, haptic.medium, haptic.light, haptic.light]

const wasAsked = storedPerUser('SHOW_SETTING_INCOMING_CALLS_DIALOG', flag())

/** A character calls. Resolves with whether the user answers. */
export async function showIncomingCall(bot: UserModel, gone: AbortSignal): Promise<boolean> {
  if (gone.aborted || currentCall()) return false
  const shownAt = Date.now()
  track('VoiceCallPopupShow', botEventParams(bot))
  const over = new AbortController()
  const signal = AbortSignal.any([gone, over.signal, AbortSignal.timeout(longestRing)])
  let beats = 0
  const timer = setInterval(() => pattern[beats++ % pattern.length]!(), beat)
  ring(signal)
  const answer = new Promise<boolean>(resolve => {
    const choose = (isAnswered: boolean) => {
      track('VoiceCallPopupClick', { click_type: isAnswered ? 'answer' : 'hang_up' })
      resolve(isAnswered)
      over.abort()
      if (!isAnswered) setTimeout(askAboutCalls, longestThought)
    }
    signal.addEventListener('abort', () => resolve(false))
    showFloating(<IncomingCall bot={bot} onAnswer={() => choose(true)} onDecline={() => choose(false)} />, signal)
  })
  void toast.waitFor(answer)
  const isAnswered = await answer
  clearInterval(timer)
  track('VoiceCallPopupClose', { intervalTime: Math.floor((Date.now() - shownAt) / 1000) })
  return isAnswered
}

/** Whoever declines is asked once whether characters may call at all. */
async function askAboutCalls() {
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

interface Props {
  bot: UserModel
  onAnswer: () => void
  onDecline: () => void
}

const IncomingCall = ({ bot, onAnswer, onDecline }: Props) => (
  <section
    aria-label={t('youReceivedAPhoneCall')}
    className="glass absolute inset-x-16 top-[calc(env(safe-area-inset-top)+1rem)] flex items-center gap-12 rounded-24 bg-lifted/80 p-16 shadow-float [animation:drop_300ms_var(--ease-out)]"
  >
    <Avatar src={bot.avatarUrl} size={56} />
    <div className="min-w-0 flex-1">
      <h2 className="truncate text-16 font-bold">{displayName(bot)}</h2>
      <p className="truncate text-14 text-white/80">{t('incomingCallLower')}</p>
    </div>
    <button
      type="button"
      aria-label={t('declineCall')}
      onClick={onDecline}
      className="flex size-44 items-center justify-center rounded-full bg-danger-deep transition active:scale-96"
    >
      <Icon name="phone-off" size={22} />
    </button>
    <button
      type="button"
      aria-label={t('answerCall')}
      onClick={onAnswer}
      className="flex size-44 items-center justify-center rounded-full bg-good text-ink transition [animation:pulse_1s_infinite] active:scale-96"
    >
      <Icon name="phone" size={22} fill />
    </button>
  </section>
)
