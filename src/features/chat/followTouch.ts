import { followFinger } from '../../common/followFinger'
import { haptic } from '../../platform/haptic'
import { whenHeld } from '../../ui'

interface Gestures {
  /** A finger rests on the picture, and is gone again. */
  onHold: (isHeld: boolean) => void
  /** A finger goes from right to left. */
  onDrag: () => void
}

const dragDistance = 30

/** What has a long press of its own. */
const others = 'article, button, a, header, footer'

/** Tells what a finger does on the free parts of a page. Returns what ends it. */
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
  // Nothing moves under a finger that holds the page.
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
