import { createBrush, type Hues } from '../../drawing/studio/scenes'

/** The light of a place, by the words that tell of it. The first that fit count. */
const lights: [words: RegExp, hues: Hues, brightness: number][] = [
  [/red light/, [15, 25, 20], 0.16],
  [/blue light|under .*snow/, [235, 220, 200], 0.17],
  [/fog/, [235, 220, 60], 0.5],
  [/storm/, [255, 200, 60], 0.16],
  [/midnight|moonlight/, [265, 75, 30], 0.16],
  [/before dawn/, [265, 60, 40], 0.2],
  [/\bdawn|sunrise/, [320, 55, 30], 0.46],
  [/rainy day/, [220, 90, 40], 0.42],
  [/morning|sunny|sunlight|bright/, [80, 85, 200], 0.62],
  [/rainy evening/, [55, 70, 230], 0.27],
  [/evening/, [45, 70, 320], 0.27],
  [/lamplight|lamp\b|stove|cosy|warm/, [45, 70, 20], 0.22],
  [/night|dark/, [275, 65, 25], 0.15],
]

/** Paints in the light of a place. Brightness goes from 0 to 1. */
export function brushFor(place: string, seed: string) {
  const [, hues, brightness] = lights.find(([words]) => words.test(place)) ?? ['', [50, 75, 25] as Hues, 0.3]
  const brush = createBrush(seed, hues, false)
  /** A surface that is lighter or darker than the air by so much. */
  const lit = (more: number, strength = 0.04, hue = brush.air) =>
    brush.tone(Math.min(0.97, Math.max(0.05, brightness + more)), strength, hue)
  return { ...brush, brightness, lit, isDark: brightness < 0.3 }
}
export type Light = ReturnType<typeof brushFor>
