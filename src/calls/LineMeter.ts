/** How well the other side was heard during the last seconds. */
export interface LineSample {
  /** In kilobits per second. */
  bitrate: number
  /** In per cent of the time. */
  loss: number
  frozen: number
  /** In milliseconds, from one side to the other, and by how much that has changed. */
  delay: number
  jitter: number
  /** From 1 for excellent to 6 for nothing at all. */
  quality: number
}

/** In milliseconds: from here on, a line is only good, poor, bad or very bad. */
const delays = [100, 200, 400, 800]
const dead = 6

/** Measures a line by what arrives, and by how long signals take. */
export class LineMeter {
  #bytes = 0
  #sampledAt = performance.now()
  #askedAt = 0
  #delay = 0
  #lastDelay = 0

  receive(bytes: number) {
    this.#bytes += bytes
  }

  /** The other side repeats the returned time at once. */
  ask(): number {
    this.#askedAt ||= performance.now()
    return Math.round(this.#askedAt)
  }

  answer() {
    this.#delay = (performance.now() - this.#askedAt) / 2
    this.#askedAt = 0
  }

  sample(isConnected: boolean): LineSample {
    const now = performance.now()
    const bitrate = Math.round((8 * this.#bytes) / (now - this.#sampledAt))
    // The answer is still to come.
    const delay = Math.round(Math.max(this.#delay, this.#askedAt && (now - this.#askedAt) / 2))
    const jitter = Math.abs(delay - this.#lastDelay)
    const quality = isConnected ? 1 + delays.filter(limit => delay >= limit).length : dead
    this.#bytes = 0
    this.#sampledAt = now
    this.#lastDelay = delay
    // A socket repeats what was lost.
    return { bitrate, loss: 0, frozen: isConnected ? 0 : 100, delay, jitter, quality }
  }
}
