/*
 * Watches the pointers on an element and plays a short animation where one taps. A press is
 * remembered by its pointer until it is released, cancelled or has moved too far; a quick release
 * then puts a small canvas on the page. Each canvas runs its own frame loop and takes itself away
 * when its time is over. One abort signal holds all the listeners, so ending it takes a single
 * call.
 */
import { duration } from './motion'
import { paint, size } from './paint'

/** A finger that moves further, in pixels, or stays longer, in milliseconds, doesn't tap. */
const slack = 18
const longest = 500
const mostSparkles = 8

/** Lets every tap on the page sparkle. Returns a function that ends it. */
export function sparkleAtTaps(page: HTMLElement): () => void {
  const gone = new AbortController()
  const { signal } = gone
  const fingers = new Map<number, PointerEvent>()
  const sparkles: HTMLCanvasElement[] = []
  const isStill = matchMedia('(prefers-reduced-motion: reduce)')

  const sparkle = ({ clientX, clientY }: PointerEvent) => {
    // The oldest makes room for the ninth. Its loop ends at the next frame, as its canvas is no
    // longer connected.
    if (sparkles.length === mostSparkles) sparkles.shift()!.remove()
    const canvas = document.createElement('canvas')
    const { left, top } = page.getBoundingClientRect()
    // With a pixel ratio of 2, the canvas has 240 pixels a side but is shown at 120. Setting the
    // width resets the context, so the scaling has to come later.
    canvas.width = canvas.height = size * devicePixelRatio
    canvas.className = 'pointer-events-none absolute'
    Object.assign(canvas.style, {
      ...{ width: `${size}px`, height: `${size}px` },
      ...{ left: `${clientX - left - size / 2}px`, top: `${clientY - top - size / 2}px` },
    })
    const context = canvas.getContext('2d')!
    context.scale(devicePixelRatio, devicePixelRatio)
    page.append(canvas)
    sparkles.push(canvas)
    const start = performance.now()
    requestAnimationFrame(function frame(now) {
      // Whatever the limit removed has left the list already. Going on to `splice` with an index
      // of -1 would drop another sparkle.
      if (!canvas.isConnected) return
      if (now - start < duration) {
        // A frame's timestamp can be slightly earlier than `start`.
        paint(context, Math.max(0, now - start))
        requestAnimationFrame(frame)
      } else {
        canvas.remove()
        sparkles.splice(sparkles.indexOf(canvas), 1)
      }
    })
  }

  page.addEventListener('pointerdown', event => event.button === 0 && fingers.set(event.pointerId, event), { signal })
  page.addEventListener('pointercancel', ({ pointerId }) => fingers.delete(pointerId), { signal })
  page.addEventListener(
    'pointermove',
    event => {
      const start = fingers.get(event.pointerId)
      if (start && Math.hypot(event.clientX - start.clientX, event.clientY - start.clientY) > slack)
        fingers.delete(event.pointerId)
    },
    { signal },
  )
  page.addEventListener(
    'pointerup',
    event => {
      const start = fingers.get(event.pointerId)
      fingers.delete(event.pointerId)
      if (start && event.timeStamp - start.timeStamp < longest && !isStill.matches) sparkle(event)
    },
    { signal },
  )
  // Sparkles that are already running still play to their end.
  return () => gone.abort()
}
