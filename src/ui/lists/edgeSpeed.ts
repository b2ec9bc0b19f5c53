/** In pixels: a finger that drags something scrolls when it is so near to an edge of the screen. */
const [nearTop, nearBottom] = [150, 120]

/** How fast to scroll for a finger at this height, in pixels per second. Negative is upwards. */
export function edgeSpeed(y: number, height: number): number {
  const up = (nearTop - y) / nearTop
  const down = (nearBottom - (height - y)) / nearBottom
  const strength = Math.min(Math.max(up, down, 0), 1)
  if (strength <= 0.02) return 0
  return (60 + 740 * strength) * (up > 0 ? -1 : 1)
}
