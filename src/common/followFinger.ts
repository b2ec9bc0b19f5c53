/** Offsets are in pixels, negative to the left and upwards. */
interface Drag {
  /** Return `false` to ignore this touch. */
  begins?: (event: PointerEvent) => boolean | void
  moves: (offset: number) => void
  /** The finger was lifted; `speed` is in pixels per millisecond. Both are 0 if the browser took over the gesture. */
  ends?: (offset: number, speed: number) => void
  /** Also follow a mouse. */
  mouse?: boolean
}

/** In pixels: how far a finger moves before its direction is decided. */
const slack = 8
/** In milliseconds: the final speed is measured over this time. */
const lastMoments = 80

const ways = {
  x: { isLevel: true, least: -Infinity, most: Infinity },
  y: { isLevel: false, least: -Infinity, most: Infinity },
  left: { isLevel: true, least: -Infinity, most: 0 },
  right: { isLevel: true, least: 0, most: Infinity },
  down: { isLevel: false, least: 0, most: Infinity },
}

/**
 * Reports how far a finger drags the box, along an axis or in one direction only. Movement in any other direction is
 * left to the browser and to surrounding elements. Returns a function that stops following.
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
      // An inner element is already following this finger.
      if (event.defaultPrevented) start = null
      if (!start || Math.hypot(x, y) < slack) return
      dragging = Math.abs(along) > Math.abs(across) && along > least && along < most
      if (!dragging) {
        start = null
        return
      }
      begin = Math.sign(along) * slack
      // Lifting the finger no longer counts as a tap on what lies below it.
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
  // Otherwise the browser would start scrolling and cancel the gesture.
  box.addEventListener('touchmove', event => dragging && event.preventDefault(), { signal, passive: false })
  return () => gone.abort()
}

/** Whether anything between the touched element and the box is scrolled down. If so, a pull scrolls that back first. */
export function isScrolled(touched: EventTarget | null, box: Element): boolean {
  for (let element = touched as Element | null; element && element !== box; element = element.parentElement) {
    if (element.scrollTop > 0) return true
  }
  return false
}
