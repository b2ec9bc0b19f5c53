/*
 * Rates how well a state fits the current look, working out only what is asked for. A new look
 * merely starts a new moment. The first score of a sound in that moment compares it with its
 * typical looks, view by view, and each state then weighs the nearest ones by its own likings.
 * Results are marked with their moment, so score reuses them until the next look.
 */
import {
  centres,
  heights,
  likings,
  soundCount,
  soundOfState,
  stateCount,
  tastes,
  typicalCount,
  viewCount,
  viewSize,
  widths,
} from './english/sounds'

/** Of the typical looks of a sound, only the nearest are compared. */
const nearest = 4

/** Says how well the states of English sounds fit a moment. */
export class Scorer {
  /**
   * Every group starts with 0, 1, 2 and 3, because a number held twice would be tried twice and
   * take two places.
   */
  readonly #near = new Uint8Array(soundCount * viewCount * nearest).map((_, i) => i % nearest)
  readonly #fits = new Float64Array(soundCount * viewCount * nearest)
  readonly #best = new Float64Array(soundCount)
  readonly #comparedAt = new Int32Array(soundCount)
  readonly #scores = new Float32Array(stateCount)
  readonly #scoredAt = new Int32Array(stateCount)
  #look: Float64Array = new Float64Array(viewCount * viewSize)
  #moment = 0

  look(look: Float64Array) {
    this.#look = look
    this.#moment++
  }

  /** How well any sound fits. */
  get best(): number {
    let best = Number.NEGATIVE_INFINITY
    for (let sound = 0; sound < soundCount; sound++) best = Math.max(best, this.#compare(sound))
    return best
  }

  score(state: number): number {
    if (this.#scoredAt[state] === this.#moment) return this.#scores[state]!
    const sound = soundOfState[state]!
    const best = this.#comparedAt[sound] === this.#moment ? this.#best[sound]! : this.#compare(sound)
    let all = 1
    // The position runs on from view to view, as the groups of one sound lie side by side: for
    // sound 2 it goes from 24 to 35.
    for (let view = 0, at = nearest * viewCount * sound; view < viewCount; view++) {
      let sum = 0
      for (const end = at + nearest; at < end; at++)
        sum += this.#fits[at]! * likings[tastes[(view * typicalCount + this.#near[at]!) * stateCount + state]!]!
      all *= sum
    }
    this.#scoredAt[state] = this.#moment
    return (this.#scores[state] = best + Math.log(all + 1e-300))
  }

  #compare(sound: number): number {
    const [near, fits] = [this.#near, this.#fits]
    let best = 0
    for (let view = 0; view < viewCount; view++) {
      const group = sound * viewCount + view
      const to = nearest * group
      // Those that were near a moment ago probably still are, so that most others are soon out of the question.
      const [a, b, c, d] = [near[to]!, near[to + 1]!, near[to + 2]!, near[to + 3]!]
      fits.fill(-1e9, to, to + nearest)
      this.#try(a, group, view)
      this.#try(b, group, view)
      this.#try(c, group, view)
      this.#try(d, group, view)
      for (let typical = 0; typical < typicalCount; typical++)
        if (typical !== a && typical !== b && typical !== c && typical !== d) this.#try(typical, group, view)
      const top = fits[to]!
      best += top
      // Exponentials of the bare fits could all come out as 0, so they are taken relative to the
      // top one, which becomes 1. The score adds the tops back.
      for (let i = to; i < to + nearest; i++) fits[i] = Math.exp(fits[i]! - top)
    }
    this.#comparedAt[sound] = this.#moment
    return (this.#best[sound] = best)
  }

  /** Keeps a typical look if it is among the nearest. */
  #try(typical: number, group: number, view: number) {
    const [near, fits, look] = [this.#near, this.#fits, this.#look]
    const to = nearest * group
    const last = to + nearest - 1
    const least = fits[last]!
    const one = group * typicalCount + typical
    let fit = heights[one]!
    for (let j = viewSize * view, at = viewSize * one; at < viewSize * (one + 1); j++, at++) {
      const distance = look[j]! - centres[at]!
      fit -= distance * distance * widths[at]!
      // Widths are positive, so the fit can only fall further and would never earn a place.
      if (fit <= least) return
    }
    // With -10, -20, -30 and -40 kept, a fit of -25 drops -40, moves -30 to the end and comes
    // third.
    let place = last
    for (; place > to && fits[place - 1]! < fit; place--) {
      fits[place] = fits[place - 1]!
      near[place] = near[place - 1]!
    }
    fits[place] = fit
    near[place] = typical
  }
}
