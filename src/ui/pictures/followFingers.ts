import type { PictureCrop } from './PictureCrop'

const keys: Record<string, (crop: PictureCrop) => void> = {
  ArrowLeft: crop => crop.move(0.05, 0),
  ArrowRight: crop => crop.move(-0.05, 0),
  ArrowUp: crop => crop.move(0, 0.05),
  ArrowDown: crop => crop.move(0, -0.05),
  '+': crop => crop.scale(1.1),
  '-': crop => crop.scale(1 / 1.1),
}

/** How far a double tap zooms in. */
const closer = 2.5

/** Lets the user move and zoom the picture with fingers, mouse or keyboard. Returns a function that stops it. */
export function followFingers(frame: HTMLElement, crop: PictureCrop): () => void {
  const gone = new AbortController()
  const { signal } = gone
  const fingers = new Map<number, { x: number; y: number }>()

  /** As fractions of the frame's size, from its centre. */
  const placeOf = ({ clientX, clientY }: MouseEvent) => {
    const { left, top, width, height } = frame.getBoundingClientRect()
    return { x: (clientX - left) / width - 0.5, y: (clientY - top) / height - 0.5 }
  }
  const grip = () => {
    const [a, b] = [...fingers.values()]
    if (!a) return { x: 0, y: 0, spread: 1 }
    return b
      ? { x: (a.x + b.x) / 2, y: (a.y + b.y) / 2, spread: Math.hypot(a.x - b.x, a.y - b.y) }
      : { ...a, spread: 1 }
  }
  const lift = ({ pointerId }: PointerEvent) => {
    if (fingers.delete(pointerId) && !fingers.size) crop.letGo()
  }

  frame.addEventListener(
    'pointerdown',
    event => {
      frame.setPointerCapture(event.pointerId)
      fingers.set(event.pointerId, placeOf(event))
    },
    { signal },
  )
  frame.addEventListener(
    'pointermove',
    event => {
      if (!fingers.has(event.pointerId)) return
      // Otherwise the sheet would move as well. A picture that can't move leaves the finger to others.
      if (!crop.isWhole || fingers.size > 1) event.preventDefault()
      const before = grip()
      fingers.set(event.pointerId, placeOf(event))
      const { x, y, spread } = grip()
      crop.move(x - before.x, y - before.y)
      crop.scale(spread / before.spread, x, y)
    },
    { signal },
  )
  // Also when something around the frame goes on with the finger, such as what pulls the picture away.
  frame.addEventListener('lostpointercapture', lift, { signal })
  frame.addEventListener(
    'dblclick',
    event => {
      const { x, y } = placeOf(event)
      crop.scale(crop.zoom > 1 ? 0 : closer, x, y)
    },
    { signal },
  )
  frame.addEventListener(
    'wheel',
    event => {
      event.preventDefault()
      const { x, y } = placeOf(event)
      crop.scale(Math.exp(-event.deltaY / 500), x, y)
    },
    { signal },
  )
  frame.addEventListener(
    'keydown',
    event => {
      if (!keys[event.key]) return
      event.preventDefault()
      keys[event.key]?.(crop)
    },
    { signal },
  )
  return () => gone.abort()
}
