/** In milliseconds and pixels: taps this close to each other are one double tap. A new page takes 300 ms to come in. */
const longestGap = 400
const reach = 30

let steps = 0
let lastTap = Number.NEGATIVE_INFINITY

/** Whoever has just tapped expects something to appear. */
export const hasJustTapped = (): boolean => performance.now() - lastTap < longestGap

/** A page shows something else in the same layer, such as its next step. */
export const stepChanged = () => void steps++

/**
 * Drops the rest of a double tap once its first tap has changed what the user sees: the `layer` or its step. It would hit
 * something that just appeared under the finger.
 */
export function dropRestOfDoubleTaps(layer: () => string) {
  const place = () => `${layer()} ${steps}`
  let last = { x: 0, y: 0, time: Number.NEGATIVE_INFINITY, place: '' }
  const tapped = (event: MouseEvent) => {
    const { clientX: x, clientY: y, timeStamp: time, detail } = event
    lastTap = time
    // Keys and scripts click, too.
    if (detail === 0) return
    const isRest = time - last.time < longestGap && Math.hypot(x - last.x, y - last.y) < reach
    if (isRest && place() !== last.place) {
      event.preventDefault()
      event.stopPropagation()
      last.time = time
    } else last = { x, y, time, place: place() }
  }
  window.addEventListener('click', tapped, { capture: true })
}
