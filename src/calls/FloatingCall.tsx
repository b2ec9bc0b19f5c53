/*
 * Shows a running call as a small tile with the character's picture and the time talked, or dots
 * while it is still dialling. Dragging supplies a place, which CSS clamps to the surrounding area;
 * until there is one, the classes position the tile. As an observer, it draws itself again when
 * the call's state or seconds change.
 */
import { observer } from 'mobx-react-lite'
import { useRef } from 'react'
import { durationLabel } from '../common/durationLabel'
import { track } from '../common/track'
import { t } from '../i18n'
import { hueStyle, Picture } from '../media'
import { navigation } from '../navigation'
import { Icon, useDragged } from '../ui'
import { type Call, isCallOpen } from './Call'
import { useVoiceGlow } from './useVoiceGlow'

interface Props {
  call: Call
  onTap: () => unknown
}

/** The phone may be turned later. */
const inside = (place: number) => `clamp(0px, ${place}px, 100% - 5rem)`

/** The call, made small so that the user can read the chat. It can be pushed out of the way. */
export const FloatingCall = observer(({ call, onTap }: Props) => {
  const tile = useRef<HTMLButtonElement>(null)
  const { place, handlers } = useDragged(() => {
    track('CallPageZoomInClick')
    onTap()
  })
  // Stays above the early return, as React needs the same hooks in the same order on each render,
  // even while no tile is shown.
  useVoiceGlow(tile, call)
  // It would hide what is asked.
  const isCovered = navigation.top && navigation.top.kind !== 'page'
  // The call goes on without the tile, which returns once the call's page or the covering layer is
  // gone.
  if (call.isOver || isCallOpen() || isCovered) return null

  const colour = call.state === 'paused' ? 'text-white/50' : 'text-good'
  return (
    <button
      ref={tile}
      type="button"
      aria-label={t('backToCall')}
      {...handlers}
      style={{ ...(place && { left: inside(place.x), top: inside(place.y) }), ...hueStyle(call.bot.avatarUrl) }}
      className="absolute top-100 right-12 flex size-80 touch-none flex-col justify-end overflow-hidden rounded-24 bg-lifted shadow-float transition-[scale] [animation:grow_300ms] active:scale-110"
    >
      <span className="absolute inset-0">
        <Picture src={call.bot.avatarUrl} />
      </span>
      <span className="absolute inset-0 rounded-24 shadow-[inset_0_0_0_0.1875rem_var(--color-voice)] opacity-(--voice)" />
      <span
        className={`relative flex items-center justify-center gap-4 bg-black/50 py-4 text-12 font-bold tabular-nums ${colour}`}
      >
        <Icon name="phone" size={12} fill />
        {call.state === 'calling' ? '…' : durationLabel(call.seconds)}
      </span>
    </button>
  )
})
