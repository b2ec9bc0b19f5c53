import { clamp, smoothstep } from '../../drawing/studio/shapes'
import type { Finish } from '../finishes'
import type { Plate } from './ink'

/** In pixels. */
const dot = 9

/** Gives a picture the colours of its finish. */
export function finish({ pixels, width }: Plate, { colour, paper, ink, hasDots, duotone }: Finish) {
  for (let at = 0; at < pixels.length; at += 3) {
    const [r, g, b] = [pixels[at]!, pixels[at + 1]!, pixels[at + 2]!]
    const shade = r * 0.3 + g * 0.59 + b * 0.11
    let dots = 1
    if (hasDots) {
      const [x, y] = [(at / 3) % width, Math.floor(at / 3 / width)]
      const [u, v] = [(x + y) * Math.SQRT1_2, (x - y + 10_000) * Math.SQRT1_2].map(along => (along % dot) - dot / 2)
      const radius = dot * 0.62 * clamp(1 - shade / 190)
      dots = 1 - 0.3 * smoothstep(radius + 0.8, radius - 0.8, Math.hypot(u!, v!))
    }
    // Lines have the colour of the ink, and everything else that of the paper on top.
    const light = smoothstep(18, 70, shade)
    for (const [k, own] of [r, g, b].entries()) {
      const value = duotone
        ? duotone[0][k]! + (duotone[1][k]! - duotone[0][k]!) * smoothstep(10, 200, shade)
        : (shade + (own - shade) * colour) * dots
      const printed = value + ([255, 250, 238][k]! - value) * paper
      pixels[at + k] = 255 * clamp((printed * light + (duotone ? value : ink[k]!) * (1 - light)) / 255)
    }
  }
}
