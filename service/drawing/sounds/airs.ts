// What is heard in a place. Everything goes on at its beginning, so that a film can play again and again.
import type { SceneName } from '../studio/scenes'

/** Samples per second. */
export const airRate = 32_000

/** All places are equally loud, and quieter than voices. */
const loudness = 0.05

const { PI, exp, floor, max, min, sin, sqrt } = Math

/** From 0 to 1. */
type Chance = () => number

class Air {
  readonly samples: Float32Array
  readonly chance: Chance

  constructor(seconds: number, chance: Chance) {
    this.samples = new Float32Array(floor(seconds * airRate))
    this.chance = chance
  }

  get seconds(): number {
    return this.samples.length / airRate
  }

  /** Noise between two frequencies. `swell` tells how loud it is at a part of the film, from 0 to 1. */
  hiss(low: number, high: number, volume: number, swell: (part: number) => number = () => 1): this {
    const { length } = this.samples
    const noise = Float32Array.from({ length }, () => 2 * this.chance() - 1)
    const [down, up] = [low, high].map(hertz => 1 - exp((-2 * PI * hertz) / airRate)) as [number, number]
    let [below, within] = [0, 0]
    // The first time only finds out how it begins after its end.
    for (let i = -length; i < length; i++) {
      within += up * (noise[(i + length) % length]! - within)
      below += down * (within - below)
      if (i >= 0) this.samples[i]! += volume * swell(i / length) * (within - below)
    }
    return this
  }

  /** Something short, at a time in seconds. */
  sound(at: number, lasts: number, wave: (time: number) => number): this {
    const { length } = this.samples
    const first = floor(at * airRate)
    const count = min(length, floor(lasts * airRate))
    for (let i = 0; i < count; i++) this.samples[(first + i) % length]! += wave(i / airRate)
    return this
  }

  /** As often per second, at times of its own. */
  often(perSecond: number, happen: (at: number) => unknown): this {
    const count = floor(perSecond * this.seconds)
    for (let i = 0; i < count; i++) happen(((i + this.chance()) / count) * this.seconds)
    return this
  }
}

const between = (chance: Chance, least: number, most: number) => least + (most - least) * chance()
const fading = (time: number, lasts: number) => exp((-5 * time) / lasts)
/** A tone that rises or falls. */
const glide = (time: number, lasts: number, from: number, to: number) =>
  sin(2 * PI * (from * time + ((to - from) * time * time) / (2 * lasts)))

/** Calls of a bird: a few short tones. */
function chirp(air: Air, at: number) {
  const { chance } = air
  const [high, lasts, count] = [between(chance, 2600, 4800), between(chance, 0.05, 0.11), 2 + floor(3 * chance())]
  const to = high * between(chance, 0.75, 1.3)
  for (let i = 0; i < count; i++)
    air.sound(at + i * lasts * 1.6, lasts, time => 0.05 * sin((PI * time) / lasts) * glide(time, lasts, high, to))
}

const notes = [196, 220, 261.6, 293.7, 329.6, 392, 440]

/** A few plucked strings. */
function pluck(air: Air, at: number) {
  const pitch = notes[floor(air.chance() * notes.length)]!
  air.sound(at, 1.9, time => {
    const tone = [1, 2, 3].reduce(
      (sum, n) => sum + (sin(2 * PI * pitch * n * time) * exp(-2.4 * n * time)) / n ** 1.5,
      0,
    )
    return 0.09 * min(1, time / 0.006) * tone
  })
}

const rests = (part: number, times: number) => 0.5 - 0.5 * Math.cos(2 * PI * part * times)

export const airs = {
  rain: air =>
    air.hiss(700, 6000, 0.16).often(70, at => {
      const pitch = between(air.chance, 1400, 4600)
      const loud = 0.09 * air.chance() ** 2
      air.sound(at, 0.02, time => loud * fading(time, 0.02) * sin(2 * PI * pitch * time))
    }),
  wind: air => air.hiss(120, 520, 0.5, part => 0.45 + 0.55 * rests(part, max(1, floor(air.seconds / 4)))),
  waves: air =>
    air
      .hiss(80, 500, 0.22)
      .hiss(300, 3200, 0.34, part => 0.12 + 0.88 * rests(part, max(1, floor(air.seconds / 4))) ** 2),
  fire: air =>
    air.hiss(50, 260, 0.4).often(14, at => {
      const [lasts, loud] = [between(air.chance, 0.004, 0.02), 0.5 * air.chance() ** 2]
      air.sound(at, lasts, time => loud * fading(time, lasts) * (2 * air.chance() - 1))
    }),
  crickets: air =>
    air.hiss(200, 900, 0.07).often(2, at => {
      const pitch = between(air.chance, 4100, 4500)
      for (let i = 0; i < 4; i++)
        air.sound(at + i * 0.045, 0.03, time => 0.05 * sin((PI * time) / 0.03) * sin(2 * PI * pitch * time))
    }),
  birds: air => air.hiss(200, 1400, 0.08).often(0.9, at => chirp(air, at)),
  water: air =>
    air.hiss(40, 240, 0.5).often(3, at => {
      const [lasts, from] = [between(air.chance, 0.04, 0.1), between(air.chance, 260, 620)]
      air.sound(at, lasts, time => 0.16 * sin((PI * time) / lasts) * glide(time, lasts, from, from * 2.2))
    }),
  music: air => air.often(2, at => pluck(air, at)),
} satisfies Record<string, (air: Air) => unknown>

export type AirName = keyof typeof airs

const places: Partial<Record<SceneName, AirName>> = {
  ...{ sea: 'waves', beach: 'waves', reef: 'water', neon: 'rain', forge: 'fire', forest: 'crickets' },
  ...{ greenhouse: 'birds', park: 'birds', desert: 'wind', alps: 'wind', aurora: 'wind', dusk: 'crickets' },
}
const weathers: Record<string, AirName> = {
  ...{ rain: 'rain', snow: 'wind', sparks: 'fire', fireflies: 'crickets', bubbles: 'water' },
}

/** What is heard where something drifts through the air. Indoors, somebody plays. */
export const airIn = (drift: string | undefined, scene?: SceneName): AirName =>
  weathers[drift ?? ''] ?? places[scene!] ?? 'music'

/** As samples between -1 and 1. */
export function soundOfAir(name: AirName, seconds: number, chance: Chance): Float32Array {
  const air = new Air(seconds, chance)
  airs[name](air)
  const power = air.samples.reduce((sum, sample) => sum + sample ** 2, 0) / air.samples.length
  return air.samples.map(sample => (sample * loudness) / sqrt(power))
}
