/*
 * Shows a floating popup for a character's call and resolves with the outcome that `letRing`
 * returns. The buttons reach `answer` and `decline` through wrappers that track the click first.
 * Showing and closing are tracked as well, whichever way the ringing ends.
 */
import { track } from '../common/track'
import { t } from '../i18n'
import { botEventParams, displayName, type UserModel } from '../models'
import { Avatar, showFloating } from '../ui'
import { decorations } from '../wallet'
import { CallButtons, type CallOutcome, type IncomingCall, letRing } from './IncomingCall'

/** A character calls, wherever the user is. */
export async function showIncomingCall(bot: UserModel, gone: AbortSignal): Promise<CallOutcome> {
  const shownAt = Date.now()
  track('VoiceCallPopupShow', botEventParams(bot))
  // The inner `gone` hides the outer one on purpose of scope: the popup lives as long as the
  // signal that `letRing` hands over, not the caller's.
  const outcome = await letRing(gone, ({ answer, decline }, gone) => {
    const call = {
      answer: () => {
        track('VoiceCallPopupClick', { click_type: 'answer' })
        answer()
      },
      decline: () => {
        track('VoiceCallPopupClick', { click_type: 'hang_up' })
        decline()
      },
    }
    showFloating(<CallPopup bot={bot} call={call} />, gone)
  })
  // Whole seconds, rounded down, so a popup shown for 2700 ms counts as 2.
  track('VoiceCallPopupClose', { intervalTime: Math.floor((Date.now() - shownAt) / 1000) })
  return outcome
}

const CallPopup = ({ bot, call }: { bot: UserModel; call: IncomingCall }) => (
  <section
    aria-label={t('youReceivedAPhoneCall')}
    className="glass absolute inset-x-16 top-[calc(env(safe-area-inset-top)+1rem)] flex items-center gap-12 rounded-24 bg-lifted/80 p-16 shadow-float [animation:drop_300ms_var(--ease-out)]"
  >
    <Avatar src={bot.avatarUrl} size={56} frame={decorations().of(bot).frame} />
    <div className="min-w-0 flex-1">
      <h2 className="truncate text-16 font-bold">{displayName(bot)}</h2>
      <p className="truncate text-14 text-white/80">{t('incomingCallLower')}</p>
    </div>
    <CallButtons call={call} />
  </section>
)
