import { type PointerEvent, useRef, useState } from 'react'
import { Dots, Icon } from '../../../ui'

interface Props {
  label: string
  disabled: boolean
  isBusy: boolean
  onConfirm: () => unknown
}

/** From here on, it counts as slid to the end. */
const end = 0.95
/** The knob with its margins, in design units. */
const knob = 56

/** Has to be slid to the end, so that nobody confirms by accident. Keys and screen readers use it like a button. */
export function SlideToConfirm({ label, disabled, isBusy, onConfirm }: Props) {
  const [part, setPart] = useState(0)
  const start = useRef<{ x: number; way: number } | null>(null)
  const isOff = disabled || isBusy
  const begin = (event: PointerEvent<HTMLElement>) => {
    if (isOff) return
    const [{ width }, own] = [event.currentTarget.parentElement!.getBoundingClientRect(), event.currentTarget]
    own.setPointerCapture(event.pointerId)
    start.current = { x: event.clientX, way: width - own.getBoundingClientRect().width }
  }
  const move = ({ clientX }: PointerEvent) => {
    const from = start.current
    if (from) setPart(Math.min(1, Math.max(0, (clientX - from.x) / from.way)))
  }
  const release = () => {
    if (start.current && part >= end) void onConfirm()
    start.current = null
    setPart(0)
  }
  const shown = isBusy ? 1 : part
  return (
    <div className={`relative h-56 overflow-hidden rounded-full ${isBusy ? 'bg-accent' : 'bg-white/10'}`}>
      {!isBusy && shown > 0 && (
        <i
          style={{ width: `calc((100% - ${knob / 16}rem) * ${shown} + ${knob / 16}rem)` }}
          className={`absolute inset-y-0 left-0 rounded-full bg-bright/50 ${start.current ? '' : 'transition-[width] duration-200 ease-out'}`}
        />
      )}
      <button
        type="button"
        disabled={isOff}
        // A tap isn't enough; keys and screen readers send no pointer.
        onClick={event => event.detail === 0 && onConfirm()}
        className={`relative flex size-full items-center justify-center px-56 text-16 font-medium ${disabled ? 'text-white/50' : 'text-white'}`}
      >
        {isBusy ? <Dots /> : label}
      </button>
      <span
        aria-hidden
        onPointerDown={begin}
        onPointerMove={move}
        onPointerUp={release}
        onPointerCancel={release}
        style={{ left: `calc((100% - ${knob / 16}rem) * ${shown})` }}
        className={`absolute top-0 flex size-56 touch-none items-center justify-center ${start.current ? '' : 'transition-[left] duration-200 ease-out'}`}
      >
        <span
          className={`flex size-48 items-center justify-center rounded-full ${disabled ? 'bg-white/10' : 'bg-accent'}`}
        >
          <Icon name={isBusy ? 'check' : 'chevrons-right'} stroke={2.25} />
        </span>
      </span>
    </div>
  )
}
