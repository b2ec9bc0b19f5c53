import { haptic } from '../../../platform/haptic'
import { whenHeld } from '../../../ui'
import type { SwipeDeckController } from './SwipeDeckController'

/** How many times as large two fingers can make a picture. */
const largest = 4

const grip = ([a, b]: TouchList) => ({
  x: (a!.clientX + b!.clientX) / 2,
  y: (a!.clientY + b!.clientY) / 2,
  distance: Math.hypot(a!.clientX - b!.clientX, a!.clientY - b!.clientY),
})

/**
 * While a finger rests on a card, or two of them make its picture larger, nothing covers it. Returns a function that
 * stops it.
 */
export function watchPicture(deck: HTMLElement, logic: SwipeDeckController): () => void {
  const gone = new AbortController()
  const { signal } = gone
  let picture: HTMLElement | null = null
  let first = { x: 0, y: 0, distance: 1 }

  const hold = () => {
    haptic.medium()
    logic.watch(true)
  }
  deck.addEventListener(
    'pointerdown',
    event => {
      const isOnPicture = event.pointerType === 'touch' && !(event.target as Element).closest('button')
      if (isOnPicture && logic.current) whenHeld(event, hold)
    },
    { signal },
  )
  deck.addEventListener(
    'touchstart',
    ({ touches }) => {
      // The finger that moves a card goes on with that.
      if (touches.length !== 2 || !logic.current || 'dragging' in deck.dataset) return
      picture = deck.querySelector('[data-place="0"] [data-picture]')
      first = grip(touches)
      const { left, top } = deck.getBoundingClientRect()
      if (picture) picture.style.transformOrigin = `${first.x - left}px ${first.y - top}px`
      logic.watch(true)
    },
    { signal, passive: true },
  )
  deck.addEventListener(
    'touchmove',
    event => {
      if (!picture || event.touches.length !== 2) return
      event.preventDefault()
      const { x, y, distance } = grip(event.touches)
      const scale = Math.min(largest, Math.max(1, distance / first.distance))
      const translate = scale > 1 ? `${x - first.x}px ${y - first.y}px` : ''
      Object.assign(picture.style, { transition: 'none', scale: String(scale), translate })
    },
    { signal, passive: false },
  )
  // So that the card stays.
  deck.addEventListener('pointermove', event => picture && event.preventDefault(), { signal })

  const release = () => {
    if (picture) Object.assign(picture.style, { transition: '', scale: '', translate: '' })
    picture = null
    logic.watch(false)
  }
  for (const end of ['pointerup', 'pointercancel']) deck.addEventListener(end, release, { signal })
  // Otherwise some phones would offer to save the picture.
  deck.addEventListener('contextmenu', event => logic.isWatched && event.preventDefault(), { signal })
  return () => gone.abort()
}
