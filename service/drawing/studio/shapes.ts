// Distance functions (negative inside, positive outside) and the small maths everybody needs.
const { sqrt, abs, min, max, floor } = Math

export const clamp = (x: number, low = 0, high = 1) => (x < low ? low : Math.min(x, high))
export const mix = (a: number, b: number, t: number) => a + (b - a) * t
export const smoothstep = (from: number, to: number, x: number) => {
  const t = clamp((x - from) / (to - from))
  return t * t * (3 - 2 * t)
}
/** A bell curve: 1 at x = 0, about a third at x = width. */
export const bell = (x: number, width: number) => Math.exp(-(x * x) / (width * width))
// Math.hypot is ten times slower than this.
export const length = (x: number, y: number, z = 0) => sqrt(x * x + y * y + z * z)

/** Joins two shapes with a soft seam that is about k wide. */
export const smoothMin = (a: number, b: number, k: number) => {
  const h = max(k - abs(a - b), 0) / k
  return min(a, b) - h * h * k * 0.25
}
/** Cuts shapes softly: smoothMax(shape, -knife, k). */
export const smoothMax = (a: number, b: number, k: number) => {
  const h = max(k - abs(a - b), 0) / k
  return max(a, b) + h * h * k * 0.25
}

export const sphere = (x: number, y: number, z: number, r: number) => sqrt(x * x + y * y + z * z) - r

export const ellipsoid = (x: number, y: number, z: number, rx: number, ry: number, rz: number) => {
  const ax = x / rx
  const ay = y / ry
  const az = z / rz
  const k0 = sqrt(ax * ax + ay * ay + az * az)
  const bx = ax / rx
  const by = ay / ry
  const bz = az / rz
  const k1 = sqrt(bx * bx + by * by + bz * bz) + 1e-9
  return (k0 * (k0 - 1)) / k1
}

/** A stick with round ends from a (radius ra) to b (radius rb). */
export const roundCone = (
  x: number,
  y: number,
  z: number,
  ax: number,
  ay: number,
  az: number,
  bx: number,
  by: number,
  bz: number,
  ra: number,
  rb: number,
) => {
  const dx = bx - ax
  const dy = by - ay
  const dz = bz - az
  const px = x - ax
  const py = y - ay
  const pz = z - az
  const t = clamp((px * dx + py * dy + pz * dz) / (dx * dx + dy * dy + dz * dz))
  const qx = px - dx * t
  const qy = py - dy * t
  const qz = pz - dz * t
  return sqrt(qx * qx + qy * qy + qz * qz) - (ra + (rb - ra) * t)
}

/** A ring lying flat (its axis is y). */
export const torus = (x: number, y: number, z: number, ringRadius: number, tubeRadius: number) => {
  const q = sqrt(x * x + z * z) - ringRadius
  return sqrt(q * q + y * y) - tubeRadius
}

export const roundedBox = (
  x: number,
  y: number,
  z: number,
  halfX: number,
  halfY: number,
  halfZ: number,
  edge: number,
) => {
  const u = max(abs(x) - halfX + edge, 0)
  const v = max(abs(y) - halfY + edge, 0)
  const w = max(abs(z) - halfZ + edge, 0)
  return sqrt(u * u + v * v + w * w) - edge
}

const hash = (i: number, j: number, k: number) => {
  let h = (i * 374761393 + j * 668265263 + k * 2147483647) | 0
  h = Math.imul(h ^ (h >>> 13), 1274126177)
  return ((h ^ (h >>> 16)) >>> 0) / 4294967295
}

/** Smooth random values between 0 and 1; one bump is about one unit wide. */
export const noise = (x: number, y: number, z: number) => {
  const i = floor(x)
  const j = floor(y)
  const k = floor(z)
  let u = x - i
  let v = y - j
  let w = z - k
  u = u * u * (3 - 2 * u)
  v = v * v * (3 - 2 * v)
  w = w * w * (3 - 2 * w)
  const near = mix(mix(hash(i, j, k), hash(i + 1, j, k), u), mix(hash(i, j + 1, k), hash(i + 1, j + 1, k), u), v)
  const far = mix(
    mix(hash(i, j, k + 1), hash(i + 1, j, k + 1), u),
    mix(hash(i, j + 1, k + 1), hash(i + 1, j + 1, k + 1), u),
    v,
  )
  return mix(near, far, w)
}

/** Squared distance to the nearest of many scattered points, 0 to 1: round curls, round freckles. */
export const scatter = (x: number, y: number, z: number) => {
  const i = floor(x)
  const j = floor(y)
  const k = floor(z)
  let nearest = 1
  for (let u = i - 1; u < i + 2; u++) {
    for (let v = j - 1; v < j + 2; v++) {
      for (let w = k - 1; w < k + 2; w++) {
        let h = Math.imul((u * 73856093) ^ (v * 19349663) ^ (w * 83492791), 1274126177)
        h ^= h >>> 15
        const dx = u + (h & 255) / 255 - x
        const dy = v + ((h >> 8) & 255) / 255 - y
        const dz = w + ((h >> 16) & 255) / 255 - z
        nearest = min(nearest, dx * dx + dy * dy + dz * dz)
      }
    }
  }
  return nearest
}

/** Repeatable random numbers from any text. */
export const randomFrom = (text: string) => {
  let a = 0
  for (const letter of String(text)) a = (Math.imul(a ^ letter.charCodeAt(0), 2654435761) + 97) | 0
  return () => {
    a = (a + 0x6d2b79f5) | 0
    let t = Math.imul(a ^ (a >>> 15), 1 | a)
    t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t
    return ((t ^ (t >>> 14)) >>> 0) / 4294967296
  }
}
