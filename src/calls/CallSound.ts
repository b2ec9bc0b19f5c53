/** For an ear, compared to a room. */
const quiet = 0.25

/** Plays the character's sentences one after the other. */
export class CallSound {
  readonly #context = new AudioContext()
  readonly #volume = new GainNode(this.#context)
  readonly #meter = new AnalyserNode(this.#context, { fftSize: 512 })
  readonly #levels = new Float32Array(512)
  #playing = new Set<AudioBufferSourceNode>()
  #last: Promise<unknown> = Promise.resolve()
  /**
   * In seconds on the context's clock: when the last scheduled sentence ends.
   */
  #end = 0
  #turn = new AbortController()

  constructor() {
    // The meter sits before the volume, so `loudness` is the same with the speaker on or off.
    this.#meter.connect(this.#volume).connect(this.#context.destination)
    void this.#context.resume()
  }

  get loudness(): number {
    this.#meter.getFloatTimeDomainData(this.#levels)
    const power = this.#levels.reduce((sum, level) => sum + level * level, 0) / this.#levels.length
    // The root mean square, scaled for display: 0.1 gives 0.5, and from 0.2 on it is 1.
    return Math.min(1, 5 * Math.sqrt(power))
  }

  setLoud(isLoud: boolean) {
    this.#volume.gain.setTargetAtTime(isLoud ? 1 : quiet, this.#context.currentTime, 0.05)
  }

  /** `onStart` is called when the sentence can be heard, or at once if there is nothing to hear. */
  play(mp3: ArrayBuffer, onStart: () => void) {
    // Taken now, because `stop` replaces `#turn`: a sentence still being decoded must see that its
    // own turn was aborted.
    const { signal } = this.#turn
    const decoded = this.#context.decodeAudioData(mp3).catch(() => null)
    this.#last = this.#last.then(async () => {
      const buffer = await decoded
      if (signal.aborted) return
      if (!buffer) return onStart()
      const source = new AudioBufferSourceNode(this.#context, { buffer })
      source.connect(this.#meter)
      // With an end at 12.5 and the clock at 10, the sentence starts at 12.5 and `onStart` fires
      // after 2500 ms. If the end has passed, it starts at once.
      const start = Math.max(this.#end, this.#context.currentTime)
      source.start(start)
      this.#end = start + buffer.duration
      this.#playing.add(source)
      source.onended = () => this.#playing.delete(source)
      const timer = setTimeout(onStart, 1000 * (start - this.#context.currentTime))
      signal.addEventListener('abort', () => clearTimeout(timer))
    })
  }

  /** The character was interrupted. */
  stop() {
    this.#turn.abort()
    this.#turn = new AbortController()
    for (const source of this.#playing) source.stop()
    this.#playing.clear()
    this.#end = 0
  }

  close() {
    this.stop()
    void this.#context.close()
  }
}
