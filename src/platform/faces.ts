/** Where a face is, as fractions of the picture's width and height. */
export interface Face {
  left: number
  top: number
  width: number
  height: number
}

/** The shorter side of the picture that is searched, in pixels. The second round is only for those who hide well. */
const rounds = [
  [240, 200],
  [290, 160],
]
/** How often a face is found at one place, unless it is something else. */
const sure = 5
/** How far from the middle a face may be, as a fraction of the width. What is found further out is mostly the moon. */
const aside = 0.2
/** The width of an avatar relative to the face in it. */
const around = 1.7

/** Finds the face in a photo or drawing of one person. */
export async function findFace(picture: HTMLImageElement): Promise<Face | undefined> {
  const { ViolaJones } = await detector()
  const high = picture.naturalHeight / picture.naturalWidth
  const found: Found[] = []
  for (const sizes of rounds) {
    // Who is missed in one size or in one direction is often found in another.
    for (const size of sizes)
      for (const isMirrored of [false, true]) {
        const [width, height] = [Math.round(size / Math.min(1, high)), Math.round((size * high) / Math.min(1, high))]
        const context = new OffscreenCanvas(width, height).getContext('2d', { willReadFrequently: true })!
        if (isMirrored) context.setTransform(-1, 0, 0, 1, width, 0)
        context.drawImage(picture, 0, 0, width, height)
        const { data } = context.getImageData(0, 0, width, height)
        // Such fine steps also find the smooth faces of drawn characters.
        for (const face of ViolaJones.detect(data, width, height, 2, 1.1, 1, 0, ViolaJones.classifiers.face)) {
          const x = (face.x + face.width / 2) / width
          const place = { x: isMirrored ? 1 - x : x, y: (face.y + face.height / 2) / width }
          found.push({ ...place, size: face.width / width, total: face.total })
        }
      }
    const face = faceAmong(found)
    if (!face) continue
    const size = Math.min(face.size * around, 1, high)
    const within = (middle: number, most: number) => Math.min(Math.max(middle - size / 2, 0), most - size)
    return { left: within(face.x, 1), top: within(face.y, high) / high, width: size, height: size / high }
  }
  return undefined
}

/** What was found at a place, and how often. The middle and the size are fractions of the picture's width. */
interface Found {
  x: number
  y: number
  size: number
  total: number
}

/** Selects the face of the person whom a picture shows: where most was found. */
export function faceAmong(found: readonly Found[]): Found | undefined {
  const near = (one: Found) => (other: Found) =>
    Math.hypot(other.x - one.x, other.y - one.y) < one.size / 4 && Math.abs(Math.log(other.size / one.size)) < 0.5
  const [likeliest] = found
    .filter(({ x }) => Math.abs(x - 0.5) < aside)
    .map(one => ({ ...one, total: found.filter(near(one)).reduce((sum, { total }) => sum + total, 0) }))
    .sort((a, b) => b.total - a.total)
  return likeliest && likeliest.total >= sure ? likeliest : undefined
}

interface Detector {
  ViolaJones: {
    classifiers: { face: Float64Array }
    detect(
      pixels: Uint8ClampedArray,
      width: number,
      height: number,
      firstScale: number,
      scaleFactor: number,
      step: number,
      leastEdges: number,
      classifier: Float64Array,
    ): { x: number; y: number; width: number; height: number; total: number }[]
  }
}

/** Loaded when the first picture is searched. It is a global. */
async function detector(): Promise<Detector> {
  await import('tracking')
  await import('tracking/build/data/face-min')
  return (globalThis as unknown as { tracking: Detector }).tracking
}
