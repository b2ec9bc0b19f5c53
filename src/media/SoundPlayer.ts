import { makeAutoObservable, observable, reaction, runInAction } from 'mobx'
import { event } from '../common/event'
import { track } from '../common/track'
import { navigation } from '../navigation'

const type = 'audio/mpeg'

type Load = (signal: AbortSignal) => Promise<Response>

interface PlayOptions {
  onWhole?: (sound: Blob) => unknown
  from?: number
}

/** The one that is heard. */
let current: SoundPlayer | undefined
let shared: HTMLAudioElement | undefined
const calls = observable.box(0)

/** During a call, nothing else sounds. */
export const isOnThePhone = () => calls.get() > 0

/** Something is about to be heard. */
export const soundBegins = event()

/** Stops what is heard, as a microphone would hear it, too. */
export const silence = () => current?.stop()

/** Silences everything until the call has `ended`. */
export function silenceFor(ended: AbortSignal) {
  silence()
  runInAction(() => calls.set(calls.get() + 1))
  ended.addEventListener('abort', () => runInAction(() => calls.set(calls.get() - 1)), { once: true })
}

/** Plays sounds for the buttons that start and stop them. Starting one stops any other. */
export class SoundPlayer {
  state: 'silent' | 'loading' | 'playing' = 'silent'
  /** How much of the sound has been heard, from 0 to 1, also after it was stopped. */
  progress = 0
  readonly #audio: HTMLAudioElement
  #turn = new AbortController()

  constructor(gone: AbortSignal) {
    makeAutoObservable(this)
    this.#audio = shared ??= prepared()
    gone.addEventListener('abort', () => this.stop())
  }

  /**
   * Plays an MP3 while the rest of it arrives, if the browser can. `onWhole` receives the sound once it is heard and
   * complete. `from` is where to begin, in seconds. Returns whether it was heard to its end. Throws if it can't be played.
   * Recordings have an address, which may be elsewhere.
   */
  async play(sound: Load | string, options: PlayOptions = {}): Promise<boolean> {
    if (isOnThePhone()) return false
    current?.stop()
    current = this
    soundBegins.emit()
    this.#turn = new AbortController()
    const { signal } = this.#turn
    this.begin()
    try {
      if (typeof sound === 'string') await Promise.all([this.#follow(signal), this.#start(sound, signal)])
      else await this.#playStream(await sound(signal), options, signal)
      signal.throwIfAborted()
      this.stop()
      return true
    } catch (error) {
      if (signal.aborted) return false
      this.stop()
      // Browsers refuse sound before the first touch.
      if ((error as Error).name !== 'NotAllowedError') track('AudioPlayErrEvent', { reason: String(error) })
      throw error
    }
  }

  async #playStream(response: Response, { onWhole, from }: PlayOptions, signal: AbortSignal) {
    signal.throwIfAborted()
    const whole = response.clone().blob()
    const canStream = from === undefined && globalThis.MediaSource?.isTypeSupported(type)
    const source = canStream ? new MediaSource() : await whole
    signal.throwIfAborted()
    const ended = this.#follow(signal)
    const begun = this.#start(URL.createObjectURL(source), signal, from)
    const arrived = source instanceof Blob || pour(response, source, signal)
    const heard = Promise.all([whole, begun, arrived]).then(([sound]) => signal.aborted || onWhole?.(sound))
    await Promise.all([heard, ended])
  }

  async #start(address: string, signal: AbortSignal, from = 0) {
    this.#audio.src = address
    if (from) this.#audio.currentTime = from
    await this.#audio.play()
    if (!signal.aborted) this.become('playing')
  }

  /** In seconds. */
  seek(to: number) {
    if (this.state === 'playing') this.#audio.currentTime = to
  }

  stop() {
    this.#turn.abort()
    this.state = 'silent'
  }

  begin() {
    this.state = 'loading'
    this.progress = 0
  }

  become(state: SoundPlayer['state']) {
    this.state = state
  }

  advance({ currentTime, duration }: HTMLAudioElement) {
    // The duration is infinite until the sound is complete.
    this.progress = currentTime / duration || 0
  }

  /** Resolves when the sound ends. */
  #follow(signal: AbortSignal): Promise<void> {
    const audio = this.#audio
    audio.addEventListener('timeupdate', () => this.advance(audio), { signal })
    signal.addEventListener('abort', () => {
      audio.pause()
      URL.revokeObjectURL(audio.src)
      audio.removeAttribute('src')
    })
    return happens(audio, 'ended', signal)
  }
}

/** One element for all sounds: iOS only lets it play by itself after it was loaded in a tap. */
function prepared(): HTMLAudioElement {
  const audio = new Audio()
  addEventListener('click', () => audio.src || audio.load(), { once: true, capture: true })
  // Whoever opens another page has heard enough. Sheets and menus don't interrupt anybody.
  const pages = () => navigation.layers.filter(({ kind }) => kind === 'page').length
  reaction(pages, (count, before) => count > before && silence())
  // Whoever puts the phone away doesn't want it to go on talking.
  document.addEventListener('visibilitychange', () => document.hidden && silence())
  return audio
}

/** Fills the source with the sound as it arrives. */
async function pour({ body }: Response, source: MediaSource, signal: AbortSignal) {
  await happens(source, 'sourceopen', signal)
  const buffer = source.addSourceBuffer(type)
  const write = (piece: Uint8Array<ArrayBuffer>) => {
    buffer.appendBuffer(piece)
    return happens(buffer, 'updateend', signal)
  }
  await body?.pipeTo(new WritableStream({ write }), { signal })
  source.endOfStream()
}

/** Also resolves when the signal aborts. */
const happens = (target: EventTarget, name: string, signal: AbortSignal) =>
  new Promise<void>((resolve, reject) => {
    target.addEventListener(name, () => resolve(), { once: true, signal })
    target.addEventListener('error', reject, { once: true, signal })
    signal.addEventListener('abort', () => resolve(), { once: true })
  })
