import type { MouseEvent, PointerEvent } from 'react'
import { haptic } from '../platform/haptic'

const holdTime = 450
const slack = 8

// One finger presses one thing at a time.
let timer: ReturnType<typeof setTimeout> | undefined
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
      // A busy phone hears late of the finger, which has held on meanwhile.
      if (pointerType === 'touch') timer = setTimeout(hold, timeStamp + holdTime - performance.now(), onHold)
    },
    onPointerMove({ clientX, clientY }: PointerEvent) {
      if (Math.hypot(clientX - start.x, clientY - start.y) > slack) letGo()
    },
    onPointerUp: letGo,
    onPointerCancel: letGo,
    // The second button of a mouse, and the key for it. Phones may send it with a long press, too.
    onContextMenu(event: MouseEvent) {
      event.preventDefault()
      letGo()
      if (!held) onHold()
    },
  }),
})

const letGo = () => clearTimeout(timer)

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
