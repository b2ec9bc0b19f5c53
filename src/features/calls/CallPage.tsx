/*
 * Draws a voice call in layers: the character's pictures at the back, veils and a light over them,
 * and the name, captions and controls on top. All parts read the same `CallLogic` and its `call`,
 * and taps go back to their methods. The parts are separate observers so that a change re-renders
 * the part that reads it; the running seconds, for instance, are read in `Status` and not by the
 * page around it.
 */
import { observer } from 'mobx-react-lite'
import { useRef } from 'react'
import { useVoiceGlow } from '../../calls'
import { durationLabel } from '../../common/durationLabel'
import { freeCallMinutes } from '../../contract'
import { rich, t } from '../../i18n'
import { hueStyle, Picture } from '../../media'
import { chatCoverUrl, displayName } from '../../models'
import { page } from '../../navigation'
import { Dots, Icon, IconButton, type IconName } from '../../ui'
import { GemBalance } from '../../wallet'
import './call.css'
import { CallLogic } from './CallLogic'

type Props = { logic: CallLogic }

/**
 * `data-agent` exposes the agent's state to the style sheet, as `silent` while there is no
 * connection. `box` gives `useVoiceGlow` the element to work on.
 */
export default page(CallLogic, ({ logic }) => {
  const { bot, agentState, isConnected } = logic.call
  const box = useRef<HTMLDivElement>(null)
  useVoiceGlow(box, logic.call)
  return (
    <div
      ref={box}
      data-agent={isConnected ? agentState : 'silent'}
      className="veil-hue relative flex h-full flex-col overflow-hidden bg-(--veil)"
      style={hueStyle(chatCoverUrl(bot))}
    >
      <Pictures logic={logic} />
      <div className="veil-top pointer-events-none absolute inset-x-0 top-0 h-160" />
      <div className="veil-bottom pointer-events-none absolute inset-x-0 bottom-0 h-480 max-h-3/5" />
      <div className="voice-light absolute inset-0" />
      <Head logic={logic} />
      <Captions logic={logic} />
      <Controls logic={logic} />
    </div>
  )
})

/**
 * Rounding makes the picture that fills more than half the width the current one: at 500 of 390
 * wide pages, 1.28 becomes index 1. Then the pictures 0 to 2 are mounted. The boxes of the others
 * stay, empty but at full width, because removing them would shift the scroll position.
 */
const Pictures = observer(({ logic: { call, pictures } }: Props) => (
  <div
    onScroll={({ currentTarget: { scrollLeft, clientWidth } }) => pictures.show(Math.round(scrollLeft / clientWidth))}
    className="portrait absolute inset-0 flex snap-x snap-mandatory overflow-x-auto overflow-y-hidden [scrollbar-width:none]"
  >
    {pictures.urls.map((url, i) => (
      <div key={url} className="size-full shrink-0 snap-center snap-always">
        {Math.abs(i - pictures.index) <= 1 && (
          <Picture
            src={url}
            preview={i === 0 ? chatCoverUrl(call.bot) : undefined}
            className="object-cover object-top bg-top"
          />
        )}
      </div>
    ))}
  </div>
))

/**
 * The name has wide side padding and is cut off if too long, which keeps it clear of the buttons
 * when a low screen moves it up between them.
 */
const Head = observer(({ logic: { call, minimize } }: Props) => (
  <header className="relative pt-[max(env(safe-area-inset-top),0.5rem)]">
    <div className="flex items-center justify-between px-6">
      <IconButton name="minimize-2" size={22} label={t('makeCallSmall')} onClick={minimize} />
      <GemBalance from="voice_call_corner" />
    </div>
    <h1 className="flat:-mt-48 truncate px-72 text-center text-24 font-bold text-shadow-photo">
      {displayName(call.bot)}
    </h1>
    <p role="status" className="flex min-h-24 items-center justify-center gap-6 text-14 font-medium text-shadow-photo">
      <Status call={call} />
    </p>
  </header>
))

/**
 * The order of the checks matters, as several can hold at once. Calling comes first, or else a
 * call that has yet to connect could read as reconnecting. A lost connection outranks a taken
 * microphone, and that outranks a pause. Time and price appear when none of these apply.
 */
const Status = observer(({ call }: { call: CallLogic['call'] }) => {
  if (call.state === 'calling')
    return (
      <>
        {t(call.from === 'bottom_button' ? 'calling' : 'connecting')}
        <Dots className="scale-75" />
      </>
    )
  if (!call.isConnected)
    return (
      <>
        {t('callReconnecting')}
        <Dots className="scale-75" />
      </>
    )
  if (call.isMicrophoneTaken) return t('callMicrophoneTaken')
  if (call.state === 'paused') return t('callPaused')
  return (
    <>
      <span className="tabular-nums">{durationLabel(call.seconds)}</span>
      <span className="text-white/80">
        {call.price > 0 ? (
          <span className="flex items-center gap-4">
            · <Icon name="gem" size={14} className="text-bright" /> {call.price}
          </span>
        ) : (
          `· ${t('callFree')}`
        )}
      </span>
    </>
  )
})

/**
 * The box takes no pointer events, but its direct children do, so swipes between the captions
 * reach the pictures behind. `flex-col-reverse` keeps the scroll position at the end, where the
 * newest words are. The last sentence is bright: of three, those at 0 and 1 are dimmed. Keys are
 * positions, so a sentence whose text changes keeps its element and doesn't fade in again.
 */
const Captions = observer(({ logic: { call, correct, isTipShown } }: Props) => (
  <div className="pointer-events-none relative flex min-h-0 flex-1 flex-col justify-end gap-12 flat:gap-6 px-24 flat:pb-8 pb-24 text-center *:pointer-events-auto">
    {call.ownCaption && (
      <button
        type="button"
        onClick={correct}
        title={t('edit')}
        // On a turned phone, there is no room for everything.
        className={`mx-auto flex max-w-full items-center gap-8 rounded-full bg-black/32 px-12 py-6 text-14 text-white/80 [animation:rise_300ms_var(--ease-out)] ${isTipShown ? 'flat:hidden' : ''}`}
      >
        <span className="truncate">{call.ownCaption}</span>
        <Icon name="pencil" size={14} className="text-white/64" />
      </button>
    )}
    <div
      aria-live="polite"
      className="flex max-h-200 flex-col-reverse overflow-y-auto text-20 flat:text-16 font-medium text-shadow-photo"
    >
      <p>
        {call.captions.map((sentence, i) => (
          <span
            key={i}
            className={`transition-colors duration-300 [animation:appear_300ms] ${i < call.captions.length - 1 ? 'text-white/64' : ''}`}
          >
            {sentence}{' '}
          </span>
        ))}
      </p>
    </div>
  </div>
))

/**
 * The tip needs two things: it was due when the page opened during calling, and the call is now
 * being talked on. It therefore appears once the call is answered, not while it rings.
 */
const Controls = observer(({ logic }: Props) => {
  const { call, leave } = logic
  return (
    <footer className="flat:pb-12 relative flat:px-24 px-40 pb-[max(env(safe-area-inset-bottom),2rem)]">
      {logic.isTipShown && call.state === 'talking' && <FreeTip logic={logic} />}
      <div className="flex justify-between">
        <Control icon="volume-2" label={t('speaker')} isOn={call.isLoud} onClick={call.toggleSpeaker} />
        <Control icon="mic-off" label={t('mute')} isOn={call.isMuted} onClick={call.toggleMute} />
        <Control icon="phone-off" label={t('leaveCall')} ground="bg-danger-deep" onClick={leave} />
      </div>
    </footer>
  )
})

/**
 * Leave out `isOn` for a button that isn't a switch. `onClick` may return a promise, which the
 * button ignores.
 */
interface ControlProps {
  icon: IconName
  label: string
  isOn?: boolean
  ground?: string
  onClick: () => unknown
}

/**
 * Without `isOn`, React omits `aria-pressed`, so hanging up is announced as a plain button. A
 * given `ground` replaces the colours for on and off. On a low screen, the label is hidden from
 * view but stays available to screen readers.
 */
const Control = ({ icon, label, isOn, ground, onClick }: ControlProps) => (
  <button
    type="button"
    aria-pressed={isOn}
    onClick={() => void onClick()}
    className="flex w-72 flex-col items-center gap-8 text-12 text-white/80 transition active:scale-96"
  >
    <span
      className={`flex flat:size-48 size-64 items-center justify-center rounded-full transition ${ground ?? (isOn ? 'bg-white text-ink' : 'glass text-white')}`}
    >
      <Icon name={icon} size={26} />
    </span>
    <span className="flat:sr-only">{label}</span>
  </button>
)

/** Tells how long the call is free, and what it costs then. */
const FreeTip = observer(({ logic: { call, closeTip } }: Props) => {
  // Used in two ways: as a function, `rich` applies it to words within the translation; called
  // directly, it wraps the texts for the free minutes and the price.
  const strong = (words: string) => <b className="font-medium text-white">{words}</b>
  return (
    <button
      type="button"
      onClick={closeTip}
      className="flat:mb-8 mb-24 flex w-full items-center gap-12 rounded-16 bg-black/50 px-16 flat:py-6 py-12 text-left text-12 text-white/80 [animation:rise_300ms_var(--ease-out)]"
    >
      <span className="flex-1">
        {rich(
          'freeTalkNotice',
          strong,
          strong(t('freeMinuteTalk', freeCallMinutes)),
          strong(t('incurCharges', call.bot.voiceCallPrice)),
        )}
      </span>
      <Icon name="x" size={16} />
    </button>
  )
})
