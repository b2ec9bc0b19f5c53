import startDetector from '@echogarden/fvad-wasm'
import { Listener } from './Listener'
import { heardRate } from './wavOf'

/** What the detector examines at once: 30 ms. */
const frameSize = 480
/** So many frames with a voice are somebody speaking. What came just before belongs to it. */
const certain = 4
const justBefore = 9
/** After a silence of this many frames, the sentence is over. Only its beginning belongs to it. */
const longSilence = 15
const shortSilence = 4
/** Nobody is waited for any longer. */
const longestSentence = 500
/** The detector hears voices in noise more rarely in higher modes, up to 3. */
const detectorMode = 2

/** Somebody begins to speak, or has finished a sentence. */
export type Heard = { begins: true } | { begins: false; words: string; sound: Int16Array }

/** Listens to a line: notices when somebody speaks, and understands them sentence by sentence. */
export class Ear {
  readonly #isVoice: (frame: Int16Array) => boolean
  readonly #listener: Listener
  #rest = new Int16Array()
  /** Frames that may still turn out to belong to a sentence. */
  #doubtful: Int16Array[] = []
  #voiced = 0
  #silent = 0
  /** The current sentence, and its length in frames. */
  #sentence: Int16Array[] = []
  #length = 0

  private constructor(isVoice: (frame: Int16Array) => boolean, patience: number) {
    this.#isVoice = isVoice
    this.#listener = new Listener(patience)
  }

  /** With a recording, it needn't decide anything before a sentence is complete. */
  static async open({ isLive }: { isLive: boolean }): Promise<Ear> {
    const detector = await startDetector()
    const state = detector._fvad_new()
    const memory = detector._malloc(2 * frameSize)
    detector._fvad_set_sample_rate(state, heardRate)
    detector._fvad_set_mode(state, detectorMode)
    const isVoice = (frame: Int16Array) => {
      detector.HEAP16.set(frame, memory / 2)
      return detector._fvad_process(state, memory, frameSize) === 1
    }
    return new Ear(isVoice, isLive ? 60 : Number.POSITIVE_INFINITY)
  }

  *hear(samples: Int16Array): Generator<Heard> {
    const all = new Int16Array(this.#rest.length + samples.length)
    all.set(this.#rest)
    all.set(samples, this.#rest.length)
    let at = 0
    for (; at + frameSize <= all.length; at += frameSize) yield* this.#hearFrame(all.slice(at, at + frameSize))
    this.#rest = all.slice(at)
  }

  /** The line falls silent. Whoever was speaking has finished. */
  *finish(): Generator<Heard> {
    if (this.#length) yield this.#end()
  }

  *#hearFrame(frame: Int16Array): Generator<Heard> {
    const isVoice = this.#isVoice(frame)
    this.#voiced = isVoice ? this.#voiced + 1 : 0
    this.#silent = isVoice ? 0 : this.#silent + 1
    this.#doubtful.push(frame)
    if (!this.#length) {
      if (this.#voiced < certain) {
        this.#doubtful = this.#doubtful.slice(-justBefore)
        return
      }
      yield { begins: true }
    }
    if (this.#silent < shortSilence) {
      for (const sure of this.#doubtful) this.#listener.hear(sure)
      this.#sentence.push(...this.#doubtful)
      this.#doubtful = []
    }
    this.#length++
    this.#listener.think(6)
    if (this.#silent >= longSilence || this.#length >= longestSentence) yield this.#end()
  }

  #end(): Heard {
    const sound = new Int16Array(this.#sentence.length * frameSize)
    for (const [i, frame] of this.#sentence.entries()) sound.set(frame, i * frameSize)
    this.#length = 0
    this.#voiced = 0
    this.#sentence = []
    this.#doubtful = []
    return { begins: false, words: this.#listener.end(), sound }
  }
}
