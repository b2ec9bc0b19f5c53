/** Offsets are in pixels, and negative upwards or to the left. */
interface Drag {
  /** `false`: this one is none of ours. */
  begins?: (event: PointerEvent) => boolean | void
  moves: (offset: number) => void
  /** The finger is gone; its speed in pixels a millisecond. Both are 0 where the browser took it away. */
  ends?: (offset: number, speed: number) => void
  /** A mouse drags, too. */
  mouse?: boolean
}

/** In pixels: how far a finger goes before its way is clear. */
const slack = 8
/** In milliseconds: the finger's speed is that of its last moments. */
const lastMoments = 80

const ways = {
  x: { isLevel: true, least: -Infinity, most: Infinity },
  y: { isLevel: false, least: -Infinity, most: Infinity },
  left: { isLevel: true, least: -Infinity, most: 0 },
  right: { isLevel: true, least: 0, most: Infinity },
  down: { isLevel: false, least: 0, most: Infinity },
}

/**
 * Tells how far a finger drags the box along an axis, or only one way. Any other way is left to the browser, and to
 * what lies around the box. Returns what ends it.
 */
export function followFinger(
  box: HTMLElement,
  way: keyof typeof ways,
  { begins, moves, ends, mouse }: Drag,
): () => void {
  const gone = new AbortController()
  const { signal } = gone
  const { isLevel, least, most } = ways[way]
  let start: PointerEvent | null = null
  let dragging = false
  let begin = 0
  let offset = 0
  let trace: { offset: number; time: number }[] = []

  const touch = (event: PointerEvent) => {
    if (!event.isPrimary || event.button !== 0 || (event.pointerType === 'mouse' && !mouse)) return
    start = begins?.(event) === false ? null : event
    trace = []
  }

  const move = (event: PointerEvent) => {
    if (event.pointerId !== start?.pointerId) return
    const [x, y] = [event.clientX - start.clientX, event.clientY - start.clientY]
    const [along, across] = isLevel ? [x, y] : [y, x]
    if (!dragging) {
      // Something inside follows the finger already.
      if (event.defaultPrevented) start = null
      if (!start || Math.hypot(x, y) < slack) return
      dragging = Math.abs(along) > Math.abs(across) && along > least && along < most
      if (!dragging) {
        start = null
        return
      }
      begin = Math.sign(along) * slack
      // What lies under the finger is not tapped any more.
      box.setPointerCapture(event.pointerId)
    }
    event.preventDefault()
    const time = event.timeStamp
    offset = Math.min(most, Math.max(least, along - begin))
    trace = [...trace.filter(point => time - point.time < lastMoments), { offset, time }]
    moves(offset)
  }

  const release = ({ pointerId, type, timeStamp }: PointerEvent) => {
    if (pointerId !== start?.pointerId) return
    start = null
    if (!dragging) return
    dragging = false
    if (type === 'pointercancel') return ends?.(0, 0)
    const [first, last] = [trace[0]!, trace.at(-1)!]
    const rests = timeStamp - last.time > lastMoments
    ends?.(offset, rests ? 0 : (offset - first.offset) / Math.max(1, last.time - first.time))
  }

  box.addEventListener('pointerdown', touch, { signal })
  box.addEventListener('pointermove', move, { signal })
  box.addEventListener('pointerup', release, { signal })
  box.addEventListener('pointercancel', release, { signal })
  // Otherwise the browser scrolls, and takes the finger away.
  box.addEventListener('touchmove', event => dragging && event.preventDefault(), { signal, passive: false })
  return () => gone.abort()
}

/** Something between the touched element and the box is scrolled down: a pull brings that back first. */
export function isScrolled(touched: EventTarget | null, box: Element): boolean {
  for (let element = touched as Element | null; element && element !== box; element = element.parentElement) {
    if (element.scrollTop > 0) return true
  }
  return false
}
