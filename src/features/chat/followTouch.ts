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
  let letGo = () => {}
  let isHeld = false
  let mayDrag = false

  const stopFollowing = followFinger(page, 'x', {
    begins({ target, timeStamp, clientX }) {
      const { left, width } = page.getBoundingClientRect()
      mayDrag = clientX - left > width / 3
      if (!(target as Element).closest(others)) letGo = whenHeld(timeStamp, hold)
    },
    moves(offset) {
      letGo()
      if (isHeld || !mayDrag || offset > -dragDistance) return
      mayDrag = false
      onDrag()
    },
  })
  const hold = () => {
    isHeld = true
    haptic.medium()
    onHold(true)
  }
  const release = () => {
    letGo()
    if (isHeld) onHold(false)
    isHeld = false
  }

  for (const type of ['pointerup', 'pointercancel']) page.addEventListener(type, release, { signal })
  // The page does not scroll under a finger that holds it.
  page.addEventListener('touchmove', event => isHeld && event.preventDefault(), { signal, passive: false })
  page.addEventListener('contextmenu', event => isHeld && event.preventDefault(), { signal })
  return () => {
    stopFollowing()
    gone.abort()
  }
}
