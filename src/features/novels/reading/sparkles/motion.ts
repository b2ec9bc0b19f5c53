/** How a value changes until the next step: along a curve, evenly (`linear`), or not at all (`hold`). */
type Way = readonly [x1: number, y1: number, x2: number, y2: number] | 'linear' | 'hold'
/**
 * The way belongs to the step where a stretch begins, and shapes it up to the following step.
 * Without one, the value holds.
 */
type Step = readonly [milliseconds: number, value: number, way?: Way]
/**
 * Steps must be in order of time, and there must be at least one, as `valueAt` takes the first
 * that isn't over yet.
 */
type Track = readonly Step[]

const soft = [0.5, 0, 0.5, 1] as const
const out = [0, 0, 0.58, 1] as const
const late = [1, 0, 1, 1] as const

/** In milliseconds. */
export const duration = 599

export const ring = {
  scale: [
    [0, 1, late],
    [488, 2.5],
  ],
  opacity: [
    [0, 0.2, soft],
    [85, 0.8, out],
    [523, 0],
  ],
} satisfies Record<string, Track>

export const star = {
  appears: [
    [33, 0, soft],
    [120, 1],
  ],
  fades: [
    [245, 0, soft],
    [523, 1],
  ],
  shrinks: [
    [245, 0, out],
    [523, 1],
  ],
  grows: [
    [85, 1, out],
    [245, 1.55],
  ],
  sharpens: [
    [85, 0, soft],
    [245, 1],
  ],
} satisfies Record<string, Track>

const turn = 2 * Math.PI
/**
 * Builds the tracks of one small star from the times and places in which they differ. To keep the
 * steps in order, `arrives` must be after 290, `bright` between 185 and 523, and `pops` after 206.
 * The angle is in radians and goes back by one full turn.
 */
const small = (
  from: [number, number],
  to: [number, number],
  arrives: number,
  bright: number,
  angle: number,
  pops: number,
) => ({
  x: [
    [290, from[0], 'linear'],
    [arrives, to[0]],
  ] as Track,
  y: [
    [290, from[1], 'linear'],
    [arrives, to[1]],
  ] as Track,
  opacity: [
    [185, 0, soft],
    [bright, 1, soft],
    [523, 0],
  ] as Track,
  angle: [
    [266, angle, soft],
    [523, angle - turn],
  ] as Track,
  scale: [
    [0, 1, soft],
    [206, 0, soft],
    [pops, 1],
  ] as Track,
})

/** The stars that fly off, with their sizes. */
export const sparks = [
  { ...small([42.2, 28], [42, 18], 433, 399, 0.21, 238), corner: 0.35, glow: 4, radius: 2.26 },
  { ...small([47.6, 38.5], [57.7, 41], 407, 398, 0.26, 222), corner: 0.45, glow: 1.5, radius: 3.06 },
  { ...small([28, 45.2], [21, 54.3], 431, 432, -0.62, 238), corner: 0.35, glow: 4, radius: 2.23 },
]

export function valueAt(track: Track, time: number): number {
  const next = track.findIndex(([at]) => time <= at)
  // Up to the first step its value holds, and after the last step the last value stays.
  if (next <= 0) return (next < 0 ? track.at(-1)! : track[0]!)[1]
  const [start, from, way = 'hold'] = track[next - 1]!
  const [end, to] = track[next]!
  if (way === 'hold') return from
  // Here `start < time <= end`, so this never divides by zero. For `x` of the second spark at
  // 348.5, it is 58.5 / 117 = 0.5, which gives 47.6 + 10.1 * 0.5 = 52.65.
  const share = (time - start) / (end - start)
  return from + (to - from) * (way === 'linear' ? share : curve(way, share))
}

/** The height of a cubic Bézier curve at `x`, like CSS's `cubic-bezier`. */
function curve([x1, y1, x2, y2]: Exclude<Way, string>, x: number): number {
  const at = (a: number, b: number, t: number) => 3 * a * t * (1 - t) ** 2 + 3 * b * t ** 2 * (1 - t) + t ** 3
  let [low, high] = [0, 1]
  // Looks for the curve's parameter by halving, since `x` can't be put in directly. This needs
  // `x1` and `x2` from 0 to 1, so that the curve never runs backwards. Twelve rounds narrow it to
  // 1/4096.
  for (let i = 0; i < 12; i++) {
    const middle = (low + high) / 2
    if (at(x1, x2, middle) < x) low = middle
    else high = middle
  }
  return at(y1, y2, low)
}
