import { haptic } from '../../platform/haptic'
import { whenHeld } from '../../ui'

interface Gestures {
  /** A finger rests on the picture, and is gone again. */
  onHold: (isHeld: boolean) => void
  /** A finger goes from right to left. */
  onDrag: () => void
}

/** In pixels: how far a finger goes before its way is clear. */
const slack = 8
const dragDistance = 30

/** What has a long press or a way of its own. */
const others = 'article, button, a, header, footer'

/** Tells what a finger does on the free parts of a page. Gives back what ends it. */
export function followTouch(page: HTMLElement, { onHold, onDrag }: Gestures): () => void {
  const gone = new AbortController()
  const { signal } = gone
  let start: { x: number; y: number } | null = null
  let letGo = () => {}
  let isHeld = false

  const touch = ({ touches, target, timeStamp }: TouchEvent) => {
    release()
    if (touches.length > 1) return
    const { clientX: x, clientY: y } = touches[0]!
    start = { x, y }
    if (!(target as Element).closest(others)) letGo = whenHeld(timeStamp, hold)
  }
  const hold = () => {
    isHeld = true
    haptic.medium()
    onHold(true)
  }
  const move = (event: TouchEvent) => {
    // The page does not scroll under a finger that holds it.
    if (isHeld) return event.preventDefault()
    if (!start) return
    const { clientX, clientY } = event.touches[0]!
    const [x, y] = [clientX - start.x, clientY - start.y]
    if (Math.hypot(x, y) > slack) letGo()
    if (Math.abs(y) > Math.max(slack, Math.abs(x))) start = null
    else if (x < -dragDistance) {
      const { left, width } = page.getBoundingClientRect()
      if (start.x - left > width / 3) onDrag()
      start = null
    }
  }
  const release = () => {
    letGo()
    start = null
    if (isHeld) onHold(false)
    isHeld = false
  }

  page.addEventListener('touchstart', touch, { signal, passive: true })
  page.addEventListener('touchmove', move, { signal, passive: false })
  page.addEventListener('touchend', release, { signal })
  page.addEventListener('touchcancel', release, { signal })
  page.addEventListener('contextmenu', event => isHeld && event.preventDefault(), { signal })
  return () => gone.abort()
}
