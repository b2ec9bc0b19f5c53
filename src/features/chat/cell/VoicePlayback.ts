/*
 * Plays, stops and positions the sound of one voice message. The sound player knows the progress
 * only while it plays, so the position is kept here in between, as a share of the length. A toggle
 * starts from that position and stores the new one once the player has ended.
 */
import { makeAutoObservable } from 'mobx'
import { track } from '../../../common/track'
import { t } from '../../../i18n'
import { fromDataUrl, isDataUrl, SoundPlayer } from '../../../media'
import type { AudioMessageModel } from '../../../models'
import { toast, waitsForCall } from '../../../ui'

/** Plays a voice message, from wherever the user wants. */
export class VoicePlayback {
  readonly player: SoundPlayer
  /** Where it goes on, from 0 to 1. */
  position = 0
  readonly #voice: AudioMessageModel

  constructor(voice: AudioMessageModel, gone: AbortSignal) {
    this.#voice = voice
    this.player = new SoundPlayer(gone)
    // `autoBind` lets `toggle` be passed directly as a click handler.
    makeAutoObservable(this, { player: false }, { autoBind: true })
  }

  get seconds(): number {
    return this.#voice.duration / 1000
  }

  /**
   * While loading or silent, the stored position keeps the slider in its place.
   */
  get progress(): number {
    return this.player.state === 'playing' ? this.player.progress : this.position
  }

  async toggle() {
    if (waitsForCall()) return
    // This also cancels a sound that is still loading.
    if (this.player.state !== 'silent') return this.player.stop()
    track('MessageVoiceClick')
    try {
      // Position 0.25 of a sound of 8000 ms starts at second 2.
      const isWhole = await this.player.play(this.#load, { from: this.position * this.seconds })
      if (isWhole) track('MessageVoicePlaySuccess')
      // Whatever has stopped it, it goes on from there.
      this.seek(isWhole ? 0 : this.player.progress || this.position)
    } catch {
      toast.error(t('playVoiceFailed'))
    }
  }

  seek(position: number) {
    this.position = position
    this.player.seek(position * this.seconds)
  }

  readonly #load = async (signal: AbortSignal) => {
    const { soundPath, sourceUrl } = this.#voice
    return isDataUrl(soundPath) ? new Response(fromDataUrl(soundPath)) : fetch(sourceUrl, { signal })
  }
}
