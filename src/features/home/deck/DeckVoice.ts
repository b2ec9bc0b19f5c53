import { makeAutoObservable, reaction } from 'mobx'
import { speak, withNames } from '../../../characters'
import { flag } from '../../../common/record'
import { track } from '../../../common/track'
import { SoundPlayer } from '../../../media'
import type { UserModel } from '../../../models'
import { navigation, shownTab } from '../../../navigation'
import { storedPerUser } from '../../../storage'

const isWanted = storedPerUser('SWIPE_CARD_ENABLE_GREETING_VOICE', flag(true))

/** In milliseconds: nobody greets users who swipe on at once. */
const firstLook = 400

/** The character on the current card greets the user aloud, unless the user has switched it off. */
export class DeckVoice {
  readonly #player: SoundPlayer
  readonly #card: () => UserModel | undefined
  #timer: ReturnType<typeof setTimeout> | undefined

  /** `card` is the current one, if the deck is shown. */
  constructor(card: () => UserModel | undefined, gone: AbortSignal) {
    this.#player = new SoundPlayer(gone)
    this.#card = card
    makeAutoObservable(this, {}, { autoBind: true })
    reaction(() => this.speaker?.userId, this.greet, { signal: gone, fireImmediately: true })
    gone.addEventListener('abort', () => clearTimeout(this.#timer))
  }

  get isOn(): boolean {
    return isWanted.get()
  }

  get speaker(): UserModel | undefined {
    const isSeen = !navigation.top && shownTab() === 'match'
    const card = this.isOn && isSeen ? this.#card() : undefined
    const { greeting, greetingAudio } = card?.promptInfo ?? {}
    return greetingAudio || (card?.voiceId && greeting) ? card : undefined
  }

  toggle() {
    void isWanted.set(!this.isOn)
    track('VoiceButtonClick', { status: this.isOn ? 'on' : 'off' })
  }

  greet() {
    clearTimeout(this.#timer)
    this.#player.stop()
    const { speaker } = this
    if (speaker) this.#timer = setTimeout(this.say, firstLook, speaker)
  }

  async say(card: UserModel) {
    // Browsers refuse sound before the first touch, and the greeting can be read, too.
    const { greeting, greetingAudio } = card.promptInfo
    const spoken = (gone: AbortSignal) => speak(card, withNames(greeting, card), 'generate_about', gone)
    await this.#player.play(greetingAudio || spoken).catch(() => {})
  }
}
