/** Counts the seconds in which somebody speaks. */
export class TalkTime {
  #past = 0
  #playsFrom = 0
  #playsUntil = 0

  get seconds(): number {
    return this.#past + Math.max(0, Math.min(performance.now(), this.#playsUntil) - this.#playsFrom) / 1000
  }

  /** In milliseconds. */
  get left(): number {
    return Math.max(0, this.#playsUntil - performance.now())
  }

  /** The caller has spoken. */
  heard(seconds: number) {
    this.#past += seconds
  }

  /** The character speaks, after what they are saying already. Returns when that will begin. */
  play(seconds: number): number {
    const now = performance.now()
    if (now > this.#playsUntil) {
      this.#past = this.seconds
      this.#playsFrom = now
      this.#playsUntil = now
    }
    const start = this.#playsUntil
    this.#playsUntil += 1000 * seconds
    return start
  }

  stop() {
    this.#playsUntil = Math.min(this.#playsUntil, performance.now())
  }
}
