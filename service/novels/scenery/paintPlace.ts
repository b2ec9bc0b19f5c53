import sharp from 'sharp'
import { wrap } from '../../drawing/studio/scenes'
import { grounds } from './grounds'
import { brushFor } from './light'
import { things } from './things'

/** Paints a place as its words tell, such as "a small office at night, with a lamp". Returns it as WebP. */
export function paintPlace(place: string, seed: string, width: number): Promise<Buffer> {
  const light = brushFor(place, seed)
  const ground = grounds.find(([words]) => words.test(place))![1](light, place)
  const named = things().flatMap(([words, paint]) => (words.test(place) ? paint(light, place) : []))
  const svg = wrap(ground + named.join(''))
  return sharp(Buffer.from(svg), { density: (72 * width) / 375 })
    .resize(width)
    .webp({ quality: 74 })
    .toBuffer()
}
