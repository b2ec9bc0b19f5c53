import type { MouseEvent, PointerEvent } from 'react'

const holdTime = 450
const slack = 8

// One finger presses one thing at a time.
let timer: ReturnType<typeof setTimeout> | undefined
let start = { x: 0, y: 0 }
let held = false

/** What an element needs that is tapped, and held for more: `<button {...press(open, showMore)}>`. */
export const press = (onTap: () => unknown, onHold?: () => unknown) => ({
  onClick() {
    if (!held) onTap()
  },
  ...(onHold && {
    onPointerDown({ clientX, clientY, pointerType }: PointerEvent) {
      held = false
      clearTimeout(timer)
      start = { x: clientX, y: clientY }
      if (pointerType !== 'mouse') timer = setTimeout(hold, holdTime, onHold)
    },
    onPointerMove({ clientX, clientY }: PointerEvent) {
      if (Math.hypot(clientX - start.x, clientY - start.y) > slack) clearTimeout(timer)
    },
    onPointerUp: letGo,
    onPointerCancel: letGo,
    // The second button of a mouse, and the key for it; some phones send it with a long press, too.
    onContextMenu(event: MouseEvent) {
      event.preventDefault()
      if (!held) hold(onHold)
    },
  }),
})

function hold(action: () => unknown) {
  clearTimeout(timer)
  held = true
  action()
}

const letGo = () => clearTimeout(timer)
