// @ts-nocheck: the types know pages only.
const wanted = 16_000
/** 30 ms. */
const pieceSize = 480

/** Passes on what the microphone hears, as 16,000 whole numbers a second. Runs apart from the page. */
class Microphone extends AudioWorkletProcessor {
  #piece = new Int16Array(pieceSize)
  #filled = 0
  #sum = 0
  #count = 0
  #phase = 0

  /** @param {Float32Array[][]} inputs */
  process([input]) {
    for (const sample of input?.[0] ?? []) {
      this.#sum += sample
      this.#count++
      this.#phase += wanted
      if (this.#phase < sampleRate) continue
      this.#phase -= sampleRate
      this.#add(this.#sum / this.#count)
      this.#sum = 0
      this.#count = 0
    }
    return true
  }

  /** @param {number} sample */
  #add(sample) {
    this.#piece[this.#filled++] = Math.max(-1, Math.min(1, sample)) * 32_767
    if (this.#filled < pieceSize) return
    this.port.postMessage(this.#piece.slice())
    this.#filled = 0
  }
}

registerProcessor('microphone', Microphone)
