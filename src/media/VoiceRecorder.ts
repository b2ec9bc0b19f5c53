import { makeAutoObservable } from 'mobx'
import { createEncoder } from 'wasm-media-encoders'
import encoderCode from 'wasm-media-encoders/wasm/mp3?url&no-inline'
import type { DeviceEar } from '../platform/recogniser'
import { loudnessOf, microphoneRate, openMicrophone } from './Microphone'
import { silence, soundBegins } from './SoundPlayer'

/** A recorded voice. */
export interface Recording {
  /** An MP3. */
  sound: Blob
  seconds: number
  /** How loud it is from beginning to end, in whole numbers up to 100. */
  wave: number[]
  /** Its words, if the device understands them by itself. */
  words: string
}

/** In kilobits per second: enough for a voice. */
const bitrate = 48
/** In milliseconds: how long the device may take to understand the last words. */
const longestThought = 1500
/** The number of bars in a wave. */
const waveSize = 36

/** Records what the user says. */
export class VoiceRecorder {
  isRecording = false
  isPaused = false
  /** The recording is complete. It is kept until `cancel`. */
  isDone = false
  seconds = 0
  /** The loudness of each 30 ms, from 0 to 1. */
  readonly levels: number[] = []
  #gone = new AbortController()
  #pieces: Uint8Array<ArrayBuffer>[] = []
  #finish = () => {}
  #ear: DeviceEar | null = null
  #words: string[] = []

  constructor(gone: AbortSignal) {
    makeAutoObservable(this, { levels: false })
    gone.addEventListener('abort', () => this.cancel())
    // The microphone would hear it, too.
    soundBegins.on(() => this.isRecording && this.pause(), gone)
  }

  /** Throws if there is no microphone or the user doesn't allow it. */
  async start() {
    this.cancel()
    silence()
    const gone = new AbortController()
    this.#gone = gone
    const encoder = await createEncoder('audio/mpeg', encoderCode)
    encoder.configure({ sampleRate: microphoneRate, channels: 1, bitrate })
    const keep = (piece: Uint8Array) => this.#pieces.push(new Uint8Array(piece))
    this.#finish = () => void keep(encoder.finalize())
    const hear = (samples: Int16Array) => {
      if (this.isPaused || this.isDone) return
      keep(encoder.encode([Float32Array.from(samples, sample => sample / 32_768)]))
      this.heard(samples)
    }
    const onWords = (words: string) => void this.#words.push(words)
    this.#ear = await openMicrophone({ hear, onWords, gone: gone.signal })
    this.begin()
  }

  pause(isPaused = true) {
    if (!isPaused) silence()
    this.isPaused = isPaused
  }

  /** Ends the recording and returns it. */
  async stop(): Promise<Recording> {
    if (!this.isDone) this.#finish()
    this.complete()
    const late = new Promise(resolve => setTimeout(resolve, longestThought))
    await Promise.race([this.#ear?.end(), late])
    this.#gone.abort()
    const { seconds, levels } = this
    const sound = new Blob(this.#pieces, { type: 'audio/mpeg' })
    const wave = Array.from({ length: waveSize }, (_, i) => {
      const [from, to] = [i, i + 1].map(end => Math.floor((end * levels.length) / waveSize))
      return Math.round(100 * Math.max(0, ...levels.slice(from, Math.max(to!, from! + 1))))
    })
    return { sound, seconds, wave, words: this.#words.join(' ') }
  }

  cancel() {
    this.#gone.abort()
    this.#pieces = []
    this.#words = []
    this.levels.length = 0
    this.isRecording = false
    this.isPaused = false
    this.isDone = false
    this.seconds = 0
  }

  begin() {
    this.isRecording = true
  }

  complete() {
    this.isDone = true
  }

  heard(samples: Int16Array) {
    this.levels.push(loudnessOf(samples))
    this.seconds += samples.length / microphoneRate
  }
}
