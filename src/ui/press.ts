import type { MouseEvent, PointerEvent } from 'react'
import { haptic } from '../platform/haptic'

const holdTime = 450
const slack = 8

/** Calls back when a finger that came at `start` has rested for long enough. Gives what ends the waiting. */
export function whenHeld(start: number, action: () => void): () => void {
  let frame = 0
  // A busy phone hears late of the finger, which has held on meanwhile, or has moved on: that is told before the next frame.
  const wait = () => {
    frame = requestAnimationFrame(action)
  }
  const timer = setTimeout(wait, start + holdTime - performance.now())
  return () => {
    clearTimeout(timer)
    cancelAnimationFrame(frame)
  }
}

// One finger presses one thing at a time.
let letGo = () => {}
let start = { x: 0, y: 0 }
let held = false

/** What an element needs that is tapped, and held for more: `<button {...press(open, showMore)}>`. */
export const press = (onTap: () => unknown, onHold?: () => unknown) => ({
  onClick: () => void onTap(),
  ...(onHold && {
    onPointerDown({ clientX, clientY, pointerType, timeStamp }: PointerEvent) {
      letGo()
      held = false
      start = { x: clientX, y: clientY }
      if (pointerType === 'touch') letGo = whenHeld(timeStamp, () => hold(onHold))
    },
    onPointerMove({ clientX, clientY }: PointerEvent) {
      if (Math.hypot(clientX - start.x, clientY - start.y) > slack) letGo()
    },
    onPointerUp: () => letGo(),
    onPointerCancel: () => letGo(),
    // The second button of a mouse, and the key for it. Phones may send it with a long press, too.
    onContextMenu(event: MouseEvent) {
      event.preventDefault()
      letGo()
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
