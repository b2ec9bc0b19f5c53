import { clamp } from './shapes'

const { cos, sin, max, pow, round, PI } = Math

export type Rgb = [red: number, green: number, blue: number]
/** OKLCH: lightness from 0 to 1, strength from 0 to 0.3, hue from 0 to 360. Equal steps look equal. */
export type Colour = readonly [lightness: number, strength: number, hue: number]

/** OKLCH as linear light, which is what the renderer adds up. */
export const light = (L: number, C: number, H: number): Rgb => {
  const a = C * cos((H * PI) / 180)
  const b = C * sin((H * PI) / 180)
  const l = (L + 0.3963377774 * a + 0.2158037573 * b) ** 3
  const m = (L - 0.1055613458 * a - 0.0638541728 * b) ** 3
  const s = (L - 0.0894841775 * a - 1.291485548 * b) ** 3
  return [
    max(0, 4.0767416621 * l - 3.3077115913 * m + 0.2309699292 * s),
    max(0, -1.2684380046 * l + 2.6097574011 * m - 0.3413193965 * s),
    max(0, -0.0041960863 * l - 0.7034186147 * m + 1.707614701 * s),
  ]
}

export const toScreen = (v: number): number => (v <= 0.0031308 ? 12.92 * v : 1.055 * pow(v, 1 / 2.4) - 0.055)

/** For each value that a screen can show. */
export const fromScreen = Float32Array.from({ length: 256 }, (_, i) => {
  const v = i / 255
  return v <= 0.04045 ? v / 12.92 : ((v + 0.055) / 1.055) ** 2.4
})

export const hex = (L: number, C: number, H: number): string => {
  const digits = light(L, C, H).map(v =>
    round(clamp(toScreen(v)) * 255)
      .toString(16)
      .padStart(2, '0'),
  )
  return `#${digits.join('')}`
}
