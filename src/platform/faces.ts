/** Where a face is, as fractions of the picture's width and height. */
export interface Face {
  left: number
  top: number
  width: number
  height: number
}

/** In pixels: enough to find a face, and small enough to search quickly. */
const searched = 240
/** How often a face is found at one place, unless it is something else. */
const sure = 2
/** How far from the middle a face may be, as a fraction of the width. What is found further out is mostly the moon. */
const aside = 0.2
/** The width of an avatar relative to the face in it. */
const around = 1.7

/** Finds the face in a photo or drawing of one person. */
export async function findFace(picture: HTMLImageElement): Promise<Face | undefined> {
  const { ViolaJones } = await detector()
  const { naturalWidth, naturalHeight } = picture
  const scale = searched / Math.min(naturalWidth, naturalHeight)
  const [width, height] = [Math.round(naturalWidth * scale), Math.round(naturalHeight * scale)]
  const context = new OffscreenCanvas(width, height).getContext('2d', { willReadFrequently: true })!
  context.drawImage(picture, 0, 0, width, height)
  const { data } = context.getImageData(0, 0, width, height)
  // Such fine steps also find the smooth faces of drawn characters.
  const found = ViolaJones.detect(data, width, height, 2, 1.1, 1, 0, ViolaJones.classifiers.face)
  const face = faceAmong(found, width)
  if (!face) return undefined
  const size = Math.min(face.width * around, width, height)
  const within = (middle: number, most: number) => Math.min(Math.max(middle - size / 2, 0), most - size)
  return {
    left: within(face.x + face.width / 2, width) / width,
    top: within(face.y + face.height / 2, height) / height,
    width: size / width,
    height: size / height,
  }
}

/** What was found at a place, and how often. In pixels. */
interface Found {
  x: number
  y: number
  width: number
  height: number
  total: number
}

/** Selects the face of the person whom a picture of this width shows. */
export function faceAmong<T extends Pick<Found, 'x' | 'width' | 'total'>>(found: readonly T[], width: number) {
  const [likeliest] = found
    .filter(({ x, width: size }) => Math.abs((x + size / 2) / width - 0.5) < aside)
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
    ): Found[]
  }
}

/** Loaded when the first picture is searched. It is a global. */
async function detector(): Promise<Detector> {
  await import('tracking')
  await import('tracking/build/data/face-min')
  return (globalThis as unknown as { tracking: Detector }).tracking
}
