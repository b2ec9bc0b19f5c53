/** How many times as wide as the screen pages can be. */
const mostZoom = 3

/** Lets two fingers make the pages in a scrolling area larger. Returns a function that stops it. */
export function spread(area: HTMLElement, pages: HTMLElement): () => void {
  const gone = new AbortController()
  const { signal } = gone
  let zoom = 1
  let last = 0

  const grip = ([a, b]: TouchList) => ({
    x: (a!.clientX + b!.clientX) / 2,
    y: (a!.clientY + b!.clientY) / 2,
    distance: Math.hypot(a!.clientX - b!.clientX, a!.clientY - b!.clientY),
  })
  area.addEventListener(
    'touchstart',
    ({ touches }) => {
      if (touches.length === 2) last = grip(touches).distance
    },
    { signal, passive: true },
  )
  area.addEventListener(
    'touchmove',
    event => {
      if (event.touches.length !== 2) return
      event.preventDefault()
      const { x, y, distance } = grip(event.touches)
      const next = Math.min(mostZoom, Math.max(1, (zoom * distance) / last))
      const growth = next / zoom
      const [left, top] = [area.scrollLeft + x, area.scrollTop + y]
      pages.style.width = `${100 * next}%`
      // What lies between the fingers stays there.
      area.scrollTo(left * growth - x, top * growth - y)
      zoom = next
      last = distance
    },
    { signal, passive: false },
  )
  return () => gone.abort()
}
