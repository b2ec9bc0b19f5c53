import { viewSize } from './english/sounds'
import { spectrumSize } from './spectra'

const bandCount = 25
const [lowest, highest] = [130, 6800]

const mel = (hertz: number) => 2595 * Math.log10(1 + hertz / 700)
const hertz = (mel: number) => 700 * (10 ** (mel / 2595) - 1)

const cosines = Array.from({ length: viewSize }, (_, k) =>
  Float64Array.from(
    { length: bandCount },
    (_, band) =>
      Math.cos((Math.PI * k * (band + 0.5)) / bandCount) *
      Math.sqrt((k ? 2 : 1) / bandCount) *
      (1 + 11 * Math.sin((k * Math.PI) / 22)),
  ),
)

/** The average shape of somebody's voice on their line, which says nothing about their words. */
export interface Usual {
  sum: Float64Array
  count: number
}

/** Earlier sentences count as much as this many moments of the present one. */
const mostOfUsual = 300

/**
 * Turns spectra into looks: the numbers by which the sounds of English were learnt. A look describes the shape of the
 * spectrum, and how it moves, so it is only known three moments later.
 */
export class Looks {
  readonly #edges: number[]
  readonly #quiet: NoiseFilter
  readonly #shapes: Float64Array[] = []
  readonly #usual: Usual

  /**
   * `size` is the length of the speaker's throat compared to the usual one. `first` are the first spectra, which tell
   * how noisy it is.
   */
  constructor(size: number, first: readonly Float64Array[], { sum, count }: Usual) {
    const [start, end] = [mel(lowest), mel(highest)]
    this.#edges = Array.from({ length: bandCount + 2 }, (_, i) => {
      const edge = hertz(start + (i * (end - start)) / (bandCount + 1)) / size
      return Math.round((Math.min(7900, edge) * spectrumSize) / 16_000)
    })
    const bands = first.map(spectrum => this.#bandsOf(spectrum))
    this.#quiet = new NoiseFilter(bands)
    const share = Math.min(1, mostOfUsual / (count || 1))
    this.#usual = { sum: sum.map(value => value * share), count: count * share }
    for (const one of bands) this.#add(one)
  }

  get count(): number {
    return this.#shapes.length
  }

  get usual(): Usual {
    return this.#usual
  }

  add(spectrum: Float64Array) {
    this.#add(this.#bandsOf(spectrum))
  }

  at(moment: number): Float64Array {
    const { sum, count } = this.#usual
    const look = new Float64Array(3 * viewSize)
    const shape = (i: number) => this.#shapes[Math.min(this.#shapes.length - 1, Math.max(0, moment + i))]!
    const [now, next, next2, next3] = [shape(0), shape(1), shape(2), shape(3)]
    const [last, last2, last3] = [shape(-1), shape(-2), shape(-3)]
    for (let k = 0; k < viewSize; k++) {
      look[k] = now[k]! - sum[k]! / count
      look[viewSize + k] = next2[k]! - last2[k]!
      look[2 * viewSize + k] = next3[k]! - last[k]! - next[k]! + last3[k]!
    }
    return look
  }

  #add(bands: Float64Array) {
    const loud = this.#quiet.filter(bands).map(power => Math.log(power + 1e-4))
    const shape = Float64Array.from(cosines, cosine => cosine.reduce((sum, part, band) => sum + part * loud[band]!, 0))
    this.#shapes.push(shape)
    for (let k = 0; k < viewSize; k++) this.#usual.sum[k]! += shape[k]!
    this.#usual.count++
  }

  #bandsOf(spectrum: Float64Array): Float64Array {
    return Float64Array.from({ length: bandCount }, (_, band) => {
      const low = this.#edges[band]!
      const top = this.#edges[band + 1]!
      const high = this.#edges[band + 2]!
      let sum = 0
      for (let i = low; i <= high; i++)
        sum += spectrum[i]! * Math.min((i - low) / (top - low), (high - i) / (high - top))
      return (sum * 2 * spectrumSize) / (high - low) / 16_000
    })
  }
}

/** Removes what is always there, such as a fan or a road. */
class NoiseFilter {
  readonly #power: Float64Array
  readonly #noise: Float64Array
  readonly #floor: Float64Array
  readonly #peak: Float64Array

  constructor(first: readonly Float64Array[]) {
    const inOrder = (band: number) => first.map(bands => bands[band]!).sort((a, b) => a - b)
    this.#power = first[0]!.slice()
    this.#noise = this.#power.map((_, band) => inOrder(band)[first.length >> 3]!)
    this.#floor = this.#noise.map(noise => noise / 20)
    this.#peak = this.#power.map(() => 0)
  }

  filter(bands: Float64Array): Float64Array {
    const gains = bands.map((band, i) => this.#gain(band, i))
    return bands.map((band, i) => {
      const around = gains.subarray(Math.max(0, i - 4), i + 5)
      return (band * around.reduce((sum, gain) => sum + gain, 0)) / around.length
    })
  }

  #gain(band: number, i: number): number {
    this.#power[i]! += 0.3 * (band - this.#power[i]!)
    const power = this.#power[i]!
    const loud = Math.max(1, power - follow(this.#noise, i, power))
    const still = follow(this.#floor, i, loud)
    const peak = 0.85 * this.#peak[i]!
    const signal = loud < 0.85 * peak ? 0.2 * peak : loud
    this.#peak[i] = Math.max(peak, loud)
    return Math.min(20, Math.max(0.05, Math.max(signal, still) / power))
  }
}

/** Follows a level, slowly when it rises. */
const follow = (levels: Float64Array, i: number, now: number): number =>
  (levels[i]! += (now >= levels[i]! ? 0.005 : 0.5) * (now - levels[i]!))
