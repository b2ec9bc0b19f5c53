/** Offsets are in pixels, and negative upwards or to the left. */
interface Drag {
  /** `false`: this one is none of ours. */
  begins: (event: PointerEvent) => boolean | void
  moves: (offset: number) => void
  /** The finger is gone; its speed in pixels a millisecond. Both are 0 where the browser took it away. */
  ends: (offset: number, speed: number) => void
}

/** In pixels: how far a finger goes before its way is clear. */
const slack = 8
/** In milliseconds: the finger's speed is that of its last moments. */
const lastMoments = 80

/**
 * Tells how far a finger, a pen or a mouse drags the box along an axis, both ways. Ways that `touch-action` leaves to the
 * browser end it: the browser takes the pointer.
 */
export function followPointer(box: HTMLElement, axis: 'x' | 'y', { begins, moves, ends }: Drag): () => void {
  const gone = new AbortController()
  const options = { signal: gone.signal }
  const placeOf = ({ clientX, clientY }: PointerEvent) => (axis === 'x' ? clientX : clientY)
  let pointer: number | undefined
  let begin = 0
  let dragging = false
  let trace: { at: number; time: number }[] = []

  const touch = (event: PointerEvent) => {
    if (!event.isPrimary || event.button !== 0 || begins(event) === false) return
    pointer = event.pointerId
    begin = placeOf(event)
    trace = []
  }

  const move = (event: PointerEvent) => {
    if (event.pointerId !== pointer) return
    const at = placeOf(event)
    const time = event.timeStamp
    if (!dragging) {
      if (Math.abs(at - begin) < slack) return
      dragging = true
      begin += Math.sign(at - begin) * slack
      // What lies under the finger is not tapped any more.
      box.setPointerCapture(event.pointerId)
    }
    trace = [...trace.filter(point => time - point.time < lastMoments), { at, time }]
    moves(at - begin)
  }

  const release = ({ pointerId, type, timeStamp }: PointerEvent) => {
    if (pointerId !== pointer) return
    pointer = undefined
    if (!dragging) return
    dragging = false
    if (type === 'pointercancel') return ends(0, 0)
    const [first, last] = [trace[0]!, trace.at(-1)!]
    const rests = timeStamp - last.time > lastMoments
    ends(last.at - begin, rests ? 0 : (last.at - first.at) / Math.max(1, last.time - first.time))
  }

  box.addEventListener('pointerdown', touch, options)
  box.addEventListener('pointermove', move, options)
  box.addEventListener('pointerup', release, options)
  box.addEventListener('pointercancel', release, options)
  return () => gone.abort()
}
