import { makeAutoObservable } from 'mobx'
import { flag } from '../../common/record'
import { messageSent } from '../../models'
import { stored } from '../../storage'
import type { Chat } from './Chat'

/** In this order, each from a level with a character on. */
const features = {
  call: { level: 2, wasShown: stored('HAS_SHOWED_CALL_FEATURE_TIPS', flag()) },
  selfie: { level: 3, wasShown: stored('HAS_SHOWED_SELFIE_FEATURE_TIPS', flag()) },
}
type Feature = keyof typeof features

/** As the user gets to know a character, points once to each of the things that they can do besides writing. */
export class FeatureTip {
  shown: Feature | null = null
  readonly #chat: Chat

  constructor(chat: Chat) {
    this.#chat = chat
    makeAutoObservable(this)
    messageSent.on(message => message.bot_id === chat.id && this.#showNext(), chat.gone)
  }

  show(feature: Feature | null) {
    this.shown = feature
  }

  #showNext() {
    const { bot, isOnTop, gone, track } = this.#chat
    const isThere = { call: bot.voiceId !== '', selfie: bot.storyId === '' }
    const next = (Object.keys(features) as Feature[]).find(
      feature => isThere[feature] && bot.favorLevel >= features[feature].level && !features[feature].wasShown.get(),
    )
    if (!next || !isOnTop) return
    void features[next].wasShown.set(true)
    this.show(next)
    if (next === 'selfie') track('SelfieUnlockTip')
    addEventListener('pointerdown', () => this.show(null), { once: true, signal: gone })
  }
}
