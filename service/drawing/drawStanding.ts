import sharp from 'sharp'
import { enlarged, film, sketchOf, viewOf } from './studio/compose'
import { createFigure } from './studio/figure'
import { finished } from './studio/finished'
import { renderFigure } from './studio/light'
import { createLook } from './studio/look'
import { toScreen } from './studio/palette'
import { clamp } from './studio/shapes'
import type { SomeTraits } from './studio/traits'

export interface StandingJob {
  /** Decides what the traits leave open. */
  seed: string
  traits: SomeTraits
  pose?: 'standing' | 'resting' | 'pondering'
  /** In pixels. */
  width: number
}

/** Draws somebody without a background, to stand before any scenery. Returns them as WebP. */
export async function drawStanding({ seed, traits, pose = 'standing', width }: StandingJob): Promise<Buffer> {
  const look = createLook(seed, { ...traits, photo: { pose } })
  const { height } = viewOf(look, width)
  const sketch = sketchOf(look, width)
  const drawn = finished(renderFigure(createFigure(look), look.lamps, sketch))
  const figure = enlarged(drawn.pixels, sketch, width, height)
  const pixels = Buffer.alloc(width * height * 4)
  for (let p = 0; p < pixels.length; p += 4) {
    const opacity = clamp(figure[p + 3]!)
    if (!opacity) continue
    for (let k = 0; k < 3; k++) pixels[p + k] = toScreen(clamp(film(figure[p + k]! / opacity))) * 255
    pixels[p + 3] = opacity * 255
  }
  return sharp(pixels, { raw: { width, height, channels: 4 } })
    .webp({ quality: 78, alphaQuality: 80 })
    .toBuffer()
}
