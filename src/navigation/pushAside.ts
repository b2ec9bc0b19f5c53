interface Push {
  /** How much of the box is out of sight, from 0 to 1. */
  moved: (share: number) => void
  /** The finger is gone; `far` when it went far or fast enough to close the box. Answers whether it closes. */
  released: (far: boolean) => boolean
}

/** In pixels: how near the edge the push of a page begins, and how far a finger goes before its way is clear. */
const edge = 24
const slack = 8

/** Lets a finger push a page to the right, from its left edge (`x`), or a sheet down (`y`). Gives back what ends it. */
export function pushAside(box: HTMLElement, axis: 'x' | 'y', { moved, released }: Push): () => void {
  const end = new AbortController()
  const { signal } = end
  let start: { x: number; y: number } | null = null
  let pushing = false
  let last = { offset: 0, time: 0, speed: 0 }
  const size = () => (axis === 'x' ? box.offsetWidth : box.offsetHeight)

  const begin = ({ touches, target }: TouchEvent) => {
    const { clientX: x, clientY: y } = touches[0]!
    const free = axis === 'x' ? x - box.getBoundingClientRect().left < edge : !isScrolled(target as Element, box)
    start = touches.length === 1 && free ? { x, y } : null
    last = { offset: 0, time: 0, speed: 0 }
  }

  const move = (event: TouchEvent) => {
    if (!start) return
    const { clientX, clientY } = event.touches[0]!
    const [along, across] =
      axis === 'x' ? [clientX - start.x, clientY - start.y] : [clientY - start.y, clientX - start.x]
    if (!pushing) {
      if (Math.hypot(along, across) < slack) return
      pushing = along > Math.abs(across)
      if (!pushing) {
        // The finger scrolls what is inside.
        start = null
        return
      }
    }
    event.preventDefault()
    const offset = Math.max(0, along)
    const time = event.timeStamp
    last = { offset, time, speed: last.time ? (offset - last.offset) / Math.max(1, time - last.time) : 0 }
    box.style.transition = 'none'
    box.style.translate = axis === 'x' ? `${offset}px` : `0 ${offset}px`
    moved(offset / size())
  }

  const release = () => {
    start = null
    if (!pushing) return
    pushing = false
    const closes = released(last.offset > size() / 3 || last.speed > 0.5)
    if (closes) return
    box.style.transition = 'translate 200ms var(--ease-out)'
    box.style.translate = ''
  }

  box.addEventListener('touchstart', begin, { signal, passive: true })
  box.addEventListener('touchmove', move, { signal, passive: false })
  box.addEventListener('touchend', release, { signal })
  box.addEventListener('touchcancel', release, { signal })
  return () => end.abort()
}

/** Something between the finger and the box is scrolled down: a pull scrolls it back first. */
function isScrolled(from: Element, box: Element): boolean {
  for (let element: Element | null = from; element && element !== box; element = element.parentElement) {
    if (element.scrollTop > 0) return true
  }
  return false
}
