import sharp from 'sharp'

interface Wish {
  picture: Uint8Array
  /** Of the copy, in pixels. */
  width: number
  height: number
  /** A file, or three bytes for each pixel. */
  as: 'png' | 'colours'
}

/** The size of the original, and the small copy. */
export interface Shrunk {
  width: number
  height: number
  content: Uint8Array
}

/** Whoever sends a larger picture may want to fill the memory. */
const mostPixels = 24_000_000

let last: Promise<unknown> = Promise.resolve()

/**
 * The only place where pictures from users are opened: apart from everything else, and one after the other. Yields nothing if
 * that isn't possible.
 */
export async function* shrink(wish: Wish): AsyncGenerator<Shrunk> {
  const turn = last.then(() => shrunk(wish)).catch(() => null)
  last = turn
  const copy = await turn
  if (copy) yield copy
}

async function shrunk({ picture, width, height, as }: Wish): Promise<Shrunk> {
  const original = sharp(picture, { limitInputPixels: mostPixels })
  const size = await original.metadata()
  const copy = original.rotate().resize(width, height, { fit: as === 'png' ? 'cover' : 'fill' })
  const content =
    as === 'png' ? await copy.png().toBuffer() : await copy.removeAlpha().toColourspace('srgb').raw().toBuffer()
  return { width: size.width, height: size.height, content }
}
