import { secondsOfRound } from './filmStyles'
import { frames as framesOfRound } from './studio/film'
import { withColours } from './studio/withColours'

/** A second of a film has as many frames. */
const rate = framesOfRound / secondsOfRound
/** How coarse the pictures are. Rain and snow change everywhere, which takes more. */
const coarseness = { usual: 26, restless: 32, fine: 16 }

/** How much of a film is done, from 0 to 1, and then the film as MP4. */
export type FilmStep = { done: number; mp4?: undefined } | { done: 1; mp4: Uint8Array<ArrayBuffer> }

interface Frame {
  /** Red, green, blue and opacity. */
  pixels: Uint8Array
  height: number
}

interface Options {
  /** In pixels. */
  width: number
  /** How many there will be. */
  frames: number
  /** Much changes from frame to frame. */
  isRestless: boolean
  /** For somebody who compresses it again. It is ten times as large. */
  isFine?: boolean | undefined
}

export async function* encodeFilm(
  pictures: Iterable<Frame> | AsyncIterable<Frame>,
  { width, frames, isRestless, isFine }: Options,
): AsyncGenerator<FilmStep> {
  const encoder = await loadEncoder()
  let count = 0
  let isOpen = false
  try {
    for await (const { pixels, height: rows } of pictures) {
      const height = rows - (rows % 2)
      if (!count++) {
        const quantizationParameter = coarseness[isFine ? 'fine' : isRestless ? 'restless' : 'usual']
        const quality = { quantizationParameter, speed: 4, groupOfPictures: frames }
        Object.assign(encoder, { width, height, frameRate: rate, ...quality })
        encoder.initialize()
        isOpen = true
      }
      encoder.addFrameRgba(pixels.subarray(0, width * height * 4))
      if (count % 12 === 0) yield { done: 0.3 + (0.69 * count) / frames }
    }
    encoder.finalize()
    isOpen = false
    yield { done: 1, mp4: withColours(encoder.FS.readFile(encoder.outputFilename)) }
  } finally {
    // Whoever stops watching leaves a film open, which can't be thrown away.
    if (isOpen) encoder.finalize()
    encoder.delete()
  }
}

/** As soon as it is imported, the encoder would end the whole process at an error that it has nothing to do with. */
async function loadEncoder() {
  const events = ['uncaughtException', 'unhandledRejection'] as const
  const before = events.map(event => new Set<unknown>(process.listeners(event as 'uncaughtException')))
  const { default: encoders } = await import('h264-mp4-encoder')
  const encoder = await encoders.createH264MP4Encoder()
  for (const [i, event] of events.entries())
    for (const listener of process.listeners(event as 'uncaughtException'))
      if (!before[i]!.has(listener)) process.removeListener(event, listener)
  return encoder
}
