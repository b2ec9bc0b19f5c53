import { observable, runInAction } from 'mobx'
import { t } from '../i18n'
import { silenceFor } from '../media'
import { haptic } from '../platform/haptic'
import { Icon, toast } from '../ui'
import { ring } from './ring'

/** In milliseconds. */
const longestRing = 10_000
const beat = 320
const pattern = [haptic.medium, haptic.medium, haptic.light, haptic.light]

const ringing = observable.box(false)

/** Whether a character calls just now, in whichever way. Observable. */
export const isRinging = (): boolean => ringing.get()

/** What became of a call that has rung. */
export type CallOutcome = 'answered' | 'declined' | 'missed'

/** A call that rings and that the user can take. */
export interface IncomingCall {
  answer(): void
  decline(): void
}

/** Rings until the user decides, and at most for ten seconds. `show` lets them choose until its signal aborts. */
export async function letRing(
  gone: AbortSignal,
  show: (call: IncomingCall, gone: AbortSignal) => void,
): Promise<CallOutcome> {
  const over = new AbortController()
  const signal = AbortSignal.any([gone, over.signal, AbortSignal.timeout(longestRing)])
  silenceFor(signal)
  ring(signal)
  let beats = 0
  const timer = setInterval(() => pattern[beats++ % pattern.length]!(), beat)
  const outcome = new Promise<CallOutcome>(resolve => {
    signal.addEventListener('abort', () => resolve('missed'))
    const choose = (outcome: CallOutcome) => {
      resolve(outcome)
      over.abort()
    }
    show({ answer: () => choose('answered'), decline: () => choose('declined') }, signal)
  })
  runInAction(() => ringing.set(true))
  void toast.waitFor(outcome)
  await outcome
  runInAction(() => ringing.set(false))
  clearInterval(timer)
  return outcome
}

const shown = observable.box<{ messageId: string; call: IncomingCall } | null>(null, { deep: false })

/** The call that rings within a chat, if it is this message. Observable. */
export const callIn = (messageId: string): IncomingCall | null => {
  const ringing = shown.get()
  return ringing?.messageId === messageId ? ringing.call : null
}

/** Rings within a chat, where the message shows the call (`callIn`). */
export const ringInChat = (messageId: string, gone: AbortSignal): Promise<CallOutcome> =>
  letRing(gone, (call, gone) => {
    runInAction(() => shown.set({ messageId, call }))
    gone.addEventListener('abort', () => runInAction(() => shown.set(null)))
  })

export const CallButtons = ({ call }: { call: IncomingCall }) => (
  <>
    <button
      type="button"
      aria-label={t('declineCall')}
      onClick={call.decline}
      className="flex size-44 items-center justify-center rounded-full bg-danger-deep transition active:scale-96"
    >
      <Icon name="phone-off" size={22} />
    </button>
    <button
      type="button"
      aria-label={t('answerCall')}
      onClick={call.answer}
      className="flex size-44 items-center justify-center rounded-full bg-good text-ink transition [animation:pulse_1s_infinite] active:scale-96"
    >
      <Icon name="phone" size={22} fill />
    </button>
  </>
)
