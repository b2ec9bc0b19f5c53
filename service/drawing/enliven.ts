import sharp from 'sharp'
import { encodeFilm, type FilmStep } from './encodeFilm'
import { drifting, type drifts } from './studio/drifts'
import { frames } from './studio/film'
import { fromScreen, toScreen } from './studio/palette'
import { clamp, smoothstep } from './studio/shapes'

export interface EnlivenJob {
  /** In any format. */
  picture: Uint8Array
  /** In pixels. */
  width: number
  drift?: keyof typeof drifts
  /** How long the film is. */
  rounds?: number
  /** Two people stand side by side: the camera goes from one to the other. */
  isPair?: boolean
}

/** How much nearer the camera comes, and goes back again. */
const nearer = 0.07
/** A film is at most as high as a phone. */
const highest = 812 / 375

/** Makes a film that loops of a picture of which only the pixels are known: the camera moves, and something drifts by. */
export async function* enliven({ picture, width, drift, rounds = 1, isPair }: EnlivenJob): AsyncGenerator<FilmStep> {
  const whole = await sharp(picture).rotate().metadata()
  const people = isPair ? 2 : 1
  const height = 2 * Math.round((width * Math.min(highest, (people * whole.height) / whole.width)) / 2)
  const size = { width: Math.round(people * width * (1 + nearer)), height: Math.round(height * (1 + nearer)) }
  const { data } = await sharp(picture)
    .rotate()
    .resize({ ...size, fit: 'cover', position: 'top' })
    .removeAlpha()
    .toColourspace('srgb')
    .raw()
    .toBuffer({ resolveWithObject: true })
  const float = drift && drifting({ id: 'still', hues: [250, 60, 30] }, drift, width, height)
  const pixels = new Uint8Array(width * height * 4).fill(255)
  const image = new Float32Array(width * height * 3)

  function* draw() {
    for (let i = 0; i < frames * rounds; i++) {
      const time = (i / frames) % 1
      const near = 0.5 - 0.5 * Math.cos((2 * Math.PI * i) / (frames * rounds))
      // The part of the larger picture that is seen
      const part = 1 + nearer * (1 - near)
      const room = size.width - 1 - width * part
      const left = room * (isPair ? smoothstep(0.2, 0.8, near) : 0.5 + 0.25 * Math.sin(2 * Math.PI * time))
      const top = (size.height - 1 - height * part) / 2
      for (let y = 0, p = 0; y < height; y++) {
        const fromY = Math.max(0, top + y * part)
        const row = Math.min(size.height - 2, Math.floor(fromY))
        const v = fromY - row
        for (let x = 0; x < width; x++) {
          const fromX = Math.max(0, left + x * part)
          const column = Math.min(size.width - 2, Math.floor(fromX))
          const u = fromX - column
          const a = (row * size.width + column) * 3
          const b = a + size.width * 3
          for (let k = 0; k < 3; k++, p++) {
            const above = data[a + k]! * (1 - u) + data[a + 3 + k]! * u
            const below = data[b + k]! * (1 - u) + data[b + 3 + k]! * u
            image[p] = fromScreen[Math.round(above * (1 - v) + below * v)]!
          }
        }
      }
      float?.(image, time, 'behind')
      float?.(image, time, 'before')
      for (let p = 0; p < width * height; p++)
        for (let k = 0; k < 3; k++) pixels[p * 4 + k] = 255 * toScreen(clamp(image[p * 3 + k]!))
      yield { pixels, height }
    }
  }
  const isRestless = drift === 'snow' || drift === 'rain'
  yield* encodeFilm(draw(), { width, frames: frames * rounds, isRestless })
}
