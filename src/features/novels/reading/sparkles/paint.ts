/*
 * Draws single frames of a sparkle: a ring that widens, a star in the middle and small stars that
 * fly off. Each frame depends only on the time given, as the values are read from the tracks in
 * `motion` and nothing is kept between calls. `paint` clears the square, moves to the inner field
 * and hands finished numbers to the helpers, which restore the canvas state that they change.
 */
import { ring, sparks, star, valueAt } from './motion'

/** The size of a sparkle, in pixels. It is drawn in a smaller field in the middle. */
export const size = 120
const field = 80

/** Draws a sparkle as it is after `time` milliseconds. */
export function paint(canvas: CanvasRenderingContext2D, time: number) {
  canvas.clearRect(0, 0, size, size)
  canvas.save()
  // Moves by 20 pixels, so that 40 in the field is 60 on the canvas, its middle. The margin is
  // needed: at 2.5 times its size, the ring has a radius of about 43 and leaves the field.
  canvas.translate((size - field) / 2, (size - field) / 2)
  paintRing(canvas, time)
  const [fades, shrinks] = [share(star.fades, time), share(star.shrinks, time)]
  // Falls from 1 to 0, faster at first: halfway through `shrinks`, a quarter is left. Glow and
  // radius both shrink by it.
  const left = (1 - shrinks) ** 2
  // As it goes from 0 to 1, the corners lose their rounding and the waist narrows from 0.48 to
  // 0.001, so the star becomes four thin rays.
  const sharpness = share(star.sharpens, time)
  paintStar(canvas, {
    ...{ x: 40, y: 39, angle: 0, scale: 1 },
    opacity: share(star.appears, time) * (1 - fades) ** 4 * 0.8,
    corner: (1 - sharpness) * 1.4,
    glow: 6.8 * left,
    waist: 0.48 - 0.479 * sharpness,
    radius: 6.27 * valueAt(star.grows, time) * left,
  })
  // What remains in `sizes` is `corner`, `glow` and `radius`, which don't change over time.
  for (const { x, y, opacity, angle, scale, ...sizes } of sparks) {
    const now = { x: valueAt(x, time), y: valueAt(y, time), angle: valueAt(angle, time), scale: valueAt(scale, time) }
    paintStar(canvas, { ...sizes, ...now, opacity: share(opacity, time), waist: 0.42 })
  }
  canvas.restore()
}

const share = (track: Parameters<typeof valueAt>[0], time: number) => Math.min(1, Math.max(0, valueAt(track, time)))

function paintRing(canvas: CanvasRenderingContext2D, time: number) {
  const opacity = share(ring.opacity, time)
  if (!opacity) return
  canvas.save()
  canvas.translate(40.5, 39.6)
  canvas.scale(valueAt(ring.scale, time), valueAt(ring.scale, time))
  canvas.lineWidth = 0.5
  canvas.strokeStyle = '#fff'
  canvas.beginPath()
  canvas.arc(0, 0, 17.25, 0, 2 * Math.PI)
  // Strokes the same path twice: first with a blur, then a crisp line that is fainter. An opacity
  // of 0.8 gives 0.8 and 0.64.
  for (const [strength, blur] of [
    [opacity, 2],
    [opacity ** 2, 0],
  ] as const) {
    canvas.globalAlpha = strength
    canvas.shadowColor = '#fff'
    canvas.shadowBlur = blur
    canvas.stroke()
  }
  canvas.restore()
}

interface Star {
  x: number
  y: number
  angle: number
  scale: number
  opacity: number
  corner: number
  glow: number
  /** How wide it is between its points, from 0 to 1. */
  waist: number
  radius: number
}

function paintStar(canvas: CanvasRenderingContext2D, { x, y, angle, scale, opacity, glow, ...shape }: Star) {
  if (opacity <= 0 || scale <= 0 || shape.radius <= 0) return
  canvas.save()
  canvas.translate(x, y)
  canvas.rotate(angle)
  canvas.scale(scale, scale)
  canvas.globalAlpha = opacity
  canvas.shadowColor = '#8787ff'
  // Canvas shadows ignore the current scale, so the glow keeps its width while a star grows.
  canvas.shadowBlur = glow * 2
  canvas.fillStyle = '#fff'
  canvas.fill(starPath(shape))
  canvas.restore()
}

/** Four points with rounded corners. */
function starPath({ corner, waist, radius }: Pick<Star, 'corner' | 'waist' | 'radius'>): Path2D {
  // Begins at the top and goes round in steps of 45 degrees. Even points are the tips, odd ones
  // the notches between them.
  const points = Array.from({ length: 8 }, (_, i) => {
    const angle = (i * Math.PI) / 4 - Math.PI / 2
    const distance = i % 2 ? radius * Math.max(0.001, waist) : radius
    return [distance * Math.cos(angle), distance * Math.sin(angle)] as const
  })
  const path = new Path2D()
  for (const [i, [x, y]] of points.entries()) {
    const towards = (step: number) => {
      const [nextX, nextY] = points[(i + step + 8) % 8]!
      const length = Math.hypot(nextX - x, nextY - y) || 1
      // How much of the edge the rounding takes, as a share of its length. With at most 0.35 from
      // either end, the two cuts on one edge can't meet.
      const cut = Math.min(corner, radius / 2, 0.35 * length) / length
      return [x + (nextX - x) * cut, y + (nextY - y) * cut] as const
    }
    if (i) path.lineTo(...towards(-1))
    else path.moveTo(...towards(-1))
    // The point itself only pulls the curve, which runs from the cut before it to the cut after
    // it.
    path.quadraticCurveTo(x, y, ...towards(1))
  }
  path.closePath()
  return path
}
