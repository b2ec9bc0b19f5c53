import { makeAutoObservable } from 'mobx'

/** The one that is heard. */
let current: SoundPlayer | undefined

/** Plays a sound for the button that starts and stops it. Starting one stops any other. */
export class SoundPlayer {
  state: 'silent' | 'loading' | 'playing' = 'silent'
  #turn = new AbortController()

  constructor(gone: AbortSignal) {
    makeAutoObservable(this)
    gone.addEventListener('abort', () => this.stop())
  }

  /** Resolves once the sound is heard or was stopped. Throws if it can't be played. */
  async play(load: (signal: AbortSignal) => Promise<Blob>): Promise<void> {
    current?.stop()
    current = this
    this.#turn = new AbortController()
    const { signal } = this.#turn
    this.become('loading')
    try {
      const sound = await load(signal)
      if (signal.aborted) return
      const audio = new Audio(URL.createObjectURL(sound))
      signal.addEventListener('abort', () => {
        audio.pause()
        URL.revokeObjectURL(audio.src)
      })
      audio.onended = () => signal.aborted || this.stop()
      await audio.play()
      if (!signal.aborted) this.become('playing')
    } catch (error) {
      if (signal.aborted) return
      this.stop()
      throw error
    }
  }

  stop() {
    this.#turn.abort()
    this.state = 'silent'
  }

  become(state: SoundPlayer['state']) {
    this.state = state
  }
}
