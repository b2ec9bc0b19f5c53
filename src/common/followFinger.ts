interface Drag {
  /** Whether a drag may begin with this touch. */
  begins: (event: TouchEvent) => boolean
  moves: (offset: number) => void
  /** The finger is gone; speed in pixels a millisecond. */
  ends: (offset: number, speed: number) => void
}

/** In pixels: how far a finger goes before its way is clear. */
const slack = 8

/** Tells how far a finger drags the box to the right (`x`) or down (`y`). Any other way is left to the browser. */
export function followFinger(box: HTMLElement, axis: 'x' | 'y', { begins, moves, ends }: Drag): () => void {
  const end = new AbortController()
  const { signal } = end
  let start: { x: number; y: number } | null = null
  let dragging = false
  let last = { offset: 0, time: 0, speed: 0 }

  const begin = (event: TouchEvent) => {
    const { clientX: x, clientY: y } = event.touches[0]!
    start = event.touches.length === 1 && begins(event) ? { x, y } : null
    last = { offset: 0, time: 0, speed: 0 }
  }

  const move = (event: TouchEvent) => {
    // Something inside follows the finger already.
    if (event.defaultPrevented && !dragging) start = null
    if (!start) return
    const { clientX, clientY } = event.touches[0]!
    const x = clientX - start.x
    const y = clientY - start.y
    const [along, across] = axis === 'x' ? [x, y] : [y, x]
    if (!dragging) {
      if (Math.hypot(x, y) < slack) return
      dragging = along > Math.abs(across)
      if (!dragging) {
        start = null
        return
      }
    }
    event.preventDefault()
    const offset = Math.max(0, along)
    const time = event.timeStamp
    last = { offset, time, speed: last.time ? (offset - last.offset) / Math.max(1, time - last.time) : 0 }
    moves(offset)
  }

  const release = () => {
    start = null
    if (!dragging) return
    dragging = false
    ends(last.offset, last.speed)
  }

  box.addEventListener('touchstart', begin, { signal, passive: true })
  box.addEventListener('touchmove', move, { signal, passive: false })
  box.addEventListener('touchend', release, { signal })
  box.addEventListener('touchcancel', release, { signal })
  return () => end.abort()
}

/** Something between the touched element and the box is scrolled down: a pull brings that back first. */
export function isScrolled(touched: EventTarget | null, box: Element): boolean {
  for (let element = touched as Element | null; element && element !== box; element = element.parentElement) {
    if (element.scrollTop > 0) return true
  }
  return false
}
