import { viewSize } from './english/sounds'
import { Looks, type Usual } from './Looks'
import { Recogniser } from './Recogniser'
import { Scorer } from './Scorer'
import { spectrumOf, stepSize, windowSize } from './spectra'

/** The throats of a child, a woman, a man and a giant, compared to the usual one. Most people are near it. */
const throats = [0.85, 0.92, 1, 1.08, 1.17]

/**
 * Understands somebody's sentences while they are being spoken. What it learns about the speaker and the line helps with
 * the next ones.
 */
export class Listener {
  /** How much of a sentence it waits for before it starts, in steps of 10 ms. */
  readonly #patience: number
  readonly #scorer = new Scorer()
  readonly #recogniser = new Recogniser(this.#scorer)
  /** How well the speaker's sounds fit, for each throat, and how often that was tried. */
  readonly #fits = throats.map(() => 0)
  #tries = 0
  #throat = 1
  #usual: Usual = { sum: new Float64Array(viewSize), count: 0 }
  #samples = new Int16Array()
  #before = 0
  /** The spectra that wait for the start. */
  #first: Float64Array[] = []
  #looks: Looks | undefined
  #heard = 0

  constructor(patience: number) {
    this.#patience = patience
  }

  hear(samples: Int16Array) {
    const all = new Int16Array(this.#samples.length + samples.length)
    all.set(this.#samples)
    all.set(samples, this.#samples.length)
    let at = 0
    for (; at + windowSize <= all.length; at += stepSize) {
      const spectrum = spectrumOf(all.subarray(at, at + windowSize), this.#before)
      this.#before = all[at + stepSize - 1]!
      if (this.#looks) this.#looks.add(spectrum)
      else this.#first.push(spectrum)
    }
    this.#samples = all.slice(at)
  }

  /** Thinks about what was heard, but only so much at once that nobody has to wait. */
  think(most: number) {
    if (!this.#looks && this.#first.length >= this.#patience) this.#begin()
    if (this.#looks) this.#goOn(Math.min(this.#heard + most, this.#looks.count - 3))
  }

  /** Returns the words of the sentence. */
  end(): string {
    if (!this.#looks && this.#first.length) this.#begin()
    if (this.#looks) {
      this.#goOn(this.#looks.count)
      this.#usual = this.#looks.usual
    }
    this.#looks = undefined
    this.#first = []
    this.#samples = new Int16Array()
    this.#before = 0
    this.#heard = 0
    return this.#recogniser.end()
  }

  #goOn(until: number) {
    for (; this.#heard < until; this.#heard++) this.#recogniser.hear(this.#looks!.at(this.#heard))
  }

  /** Decides whose throat it is. */
  #begin() {
    const tried = throats.map(size => new Looks(size, this.#first, size === this.#throat ? this.#usual : unknown()))
    tried.forEach((looks, i) => {
      for (let moment = 0; moment < looks.count; moment += 8) {
        this.#scorer.look(looks.at(moment))
        this.#fits[i]! += this.#scorer.best
      }
    })
    this.#tries += Math.ceil(this.#first.length / 8)
    const likeness = throats.map((size, i) => this.#fits[i]! / this.#tries - 4 * Math.abs(size - 1))
    const best = likeness.indexOf(Math.max(...likeness))
    this.#throat = throats[best]!
    this.#looks = tried[best]!
    this.#first = []
  }
}

const unknown = (): Usual => ({ sum: new Float64Array(viewSize), count: 0 })
