import type { MouseEvent, PointerEvent } from 'react'
import { haptic } from '../platform/haptic'

const holdTime = 450
/** In pixels: a finger that moves less rests. */
const slack = 8

type Touch = Pick<PointerEvent, 'clientX' | 'clientY' | 'timeStamp'>

/** Calls back when the finger has rested for long enough where it came down. */
export function whenHeld({ clientX, clientY, timeStamp }: Touch, action: () => void) {
  const over = new AbortController()
  const { signal } = over
  let frame = 0
  // A busy phone hears late of a finger that has moved or gone meanwhile: the page is told before the next frame.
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
  // One finger presses one thing at a time.
  for (const end of ['pointerdown', 'pointerup', 'pointercancel', 'contextmenu'])
    addEventListener(end, () => over.abort(), options)
}

let held = false

/** What an element needs that is tapped, and held for more: `<button {...press(open, showMore)}>`. */
export const press = (onTap: () => unknown, onHold?: () => unknown) => ({
  onClick: () => void onTap(),
  ...(onHold && {
    onPointerDown(event: PointerEvent) {
      held = false
      if (event.pointerType === 'touch') whenHeld(event, () => hold(onHold))
    },
    // The second button of a mouse, and the key for it. Phones may send it with a long press, too.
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

/** It would hit what has just opened below it. */
function ignoreTapOfThisFinger() {
  const over = new AbortController()
  const { signal } = over
  addEventListener('click', event => event.stopPropagation(), { capture: true, signal })
  for (const end of ['pointerup', 'pointercancel'])
    addEventListener(end, () => setTimeout(() => over.abort(), 100), { capture: true, signal })
}
