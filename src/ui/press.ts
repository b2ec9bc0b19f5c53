import type { MouseEvent, PointerEvent } from 'react'
import { haptic } from '../platform/haptic'

const holdTime = 450
/** In pixels: a finger that moves less counts as resting. */
const slack = 8

type Touch = Pick<PointerEvent, 'clientX' | 'clientY' | 'timeStamp'>

/** Calls `action` if the finger stays where it is for long enough. */
export function whenHeld({ clientX, clientY, timeStamp }: Touch, action: () => void) {
  const over = new AbortController()
  const { signal } = over
  let frame = 0
  // A busy phone reports late that a finger has moved or left, but always before the next frame.
  const wait = () => {
    frame = requestAnimationFrame(() => {
      over.abort()
      action()
    })
  }
  const timer = setTimeout(wait, timeStamp + holdTime - performance.now())
  signal.addEventListener('abort', () => {
    clearTimeout(timer)
    cancelAnimationFrame(frame)
  })
  const options = { capture: true, signal }
  const strays = (event: Touch) => Math.hypot(event.clientX - clientX, event.clientY - clientY) >= slack
  addEventListener('pointermove', event => strays(event) && over.abort(), options)
  // There is only one long press at a time.
  for (const end of ['pointerdown', 'pointerup', 'pointercancel', 'contextmenu'])
    addEventListener(end, () => over.abort(), options)
}

let held = false

/** Props for an element that reacts to taps and long presses: `<button {...press(open, showMore)}>`. */
export const press = (onTap: (event: MouseEvent) => unknown, onHold?: () => unknown) => ({
  onClick: (event: MouseEvent) => void onTap(event),
  ...(onHold && {
    onPointerDown(event: PointerEvent) {
      held = false
      if (event.pointerType === 'touch') whenHeld(event, () => hold(onHold))
    },
    // The right mouse button, or the menu key. Some phones also send this after a long press.
    onContextMenu(event: MouseEvent) {
      event.preventDefault()
      if (!held) onHold()
    },
  }),
})

function hold(action: () => unknown) {
  held = true
  haptic.medium()
  ignoreTapOfThisFinger()
  action()
}

/** Otherwise lifting the finger would tap whatever has opened below it. */
export function ignoreTapOfThisFinger() {
  const over = new AbortController()
  const { signal } = over
  addEventListener('click', event => event.stopPropagation(), { capture: true, signal })
  for (const end of ['pointerup', 'pointercancel'])
    addEventListener(end, () => setTimeout(() => over.abort(), 100), { capture: true, signal })
}
