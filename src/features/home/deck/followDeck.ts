/** Offsets are in pixels, and negative upwards. */
interface Moves {
  /** A finger touches the deck. */
  begins: () => void
  moves: (offset: number) => void
  /** The finger is gone; its speed in pixels a millisecond. Both are 0 where the browser took it away. */
  ends: (offset: number, speed: number) => void
}

/** In pixels: how far a finger goes before its way is clear. */
const slack = 8
/** In milliseconds: the finger's speed is that of its last moments. */
const lastMoments = 80

/**
 * Tells how far a finger, a pen or a mouse drags the deck up or down. Ways that `touch-action` leaves to the browser end
 * it: the browser takes the pointer.
 */
export function followDeck(deck: HTMLElement, { begins, moves, ends }: Moves): () => void {
  const gone = new AbortController()
  const options = { signal: gone.signal }
  let pointer: number | undefined
  let begin = 0
  let dragging = false
  let trace: { y: number; time: number }[] = []

  const touch = (event: PointerEvent) => {
    if (!event.isPrimary || event.button !== 0) return
    pointer = event.pointerId
    begin = event.clientY
    trace = []
    begins()
  }

  const move = ({ pointerId, clientY: y, timeStamp: time }: PointerEvent) => {
    if (pointerId !== pointer) return
    if (!dragging) {
      if (Math.abs(y - begin) < slack) return
      dragging = true
      begin += Math.sign(y - begin) * slack
      // What lies under the finger is not tapped any more.
      deck.setPointerCapture(pointerId)
    }
    trace = [...trace.filter(point => time - point.time < lastMoments), { y, time }]
    moves(y - begin)
  }

  const release = ({ pointerId, type, timeStamp }: PointerEvent) => {
    if (pointerId !== pointer) return
    pointer = undefined
    if (!dragging) return
    dragging = false
    if (type === 'pointercancel') return ends(0, 0)
    const [first, last] = [trace[0]!, trace.at(-1)!]
    const rests = timeStamp - last.time > lastMoments
    ends(last.y - begin, rests ? 0 : (last.y - first.y) / Math.max(1, last.time - first.time))
  }

  deck.addEventListener('pointerdown', touch, options)
  deck.addEventListener('pointermove', move, options)
  deck.addEventListener('pointerup', release, options)
  deck.addEventListener('pointercancel', release, options)
  return () => gone.abort()
}
