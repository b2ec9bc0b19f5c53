import { followFinger } from '../../common/followFinger'
import { haptic } from '../../platform/haptic'
import { whenHeld } from '../../ui'

interface Gestures {
  /** Called when a finger starts and stops resting on the picture. */
  onHold: (isHeld: boolean) => void
  /** Called when a finger moves from right to left. */
  onDrag: () => void
}

const dragDistance = 30

/** These elements handle long presses themselves. */
const others = 'article, button, a, header, footer'

/** Handles gestures on the free areas of a page. Returns a function that stops it. */
export function followTouch(page: HTMLElement, { onHold, onDrag }: Gestures): () => void {
  const gone = new AbortController()
  const { signal } = gone
  let isHeld = false

  const touch = (event: PointerEvent) => {
    if (event.pointerType === 'touch' && !(event.target as Element).closest(others)) whenHeld(event, hold)
  }
  const hold = () => {
    isHeld = true
    haptic.medium()
    onHold(true)
  }
  const release = () => {
    if (isHeld) onHold(false)
    isHeld = false
  }
  page.addEventListener('pointerdown', touch, { signal })
  for (const end of ['pointerup', 'pointercancel']) page.addEventListener(end, release, { signal })
  // Nothing moves while the page is held.
  for (const type of ['pointermove', 'touchmove', 'contextmenu'])
    page.addEventListener(type, event => isHeld && event.preventDefault(), { signal, passive: false })

  let isOpening = false
  const stopFollowing = followFinger(page, 'left', {
    begins({ clientX }) {
      isOpening = false
      const { left, width } = page.getBoundingClientRect()
      return clientX - left > width / 3
    },
    moves(offset) {
      if (isOpening || offset > -dragDistance) return
      isOpening = true
      onDrag()
    },
  })
  return () => {
    stopFollowing()
    gone.abort()
  }
}
