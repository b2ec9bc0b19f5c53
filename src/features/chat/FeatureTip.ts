import { makeAutoObservable, reaction } from 'mobx'
import { flag } from '../../common/record'
import { track } from '../../common/track'
import { stored, storedPerUser } from '../../storage'
import type { Chat } from './Chat'
import { countIn } from './memory/MemoryBadge'
import { knowsRecording } from './voice/ChatRecorder'

/** In this order, each from a level with a character on. */
const features = {
  record: { level: 0, wasShown: knowsRecording },
  call: { level: 2, wasShown: stored('HAS_SHOWED_CALL_FEATURE_TIPS', flag()) },
  selfie: { level: 3, wasShown: stored('HAS_SHOWED_SELFIE_FEATURE_TIPS', flag()) },
  memory: { level: 0, wasShown: storedPerUser('HAS_SHOWED_MEMORY_BUBBLE_TIPS_FOR_NEW_MEMORY', flag()) },
}
type Feature = keyof typeof features

/** In milliseconds: so long has it been calm before something is pointed out. */
const pause = 3000

/** Points once to each of the things that one can do besides writing, one at a time and while nothing else goes on. */
export class FeatureTip {
  shown: Feature | null = null
  readonly #chat: Chat
  readonly #isCalm: () => boolean

  constructor(chat: Chat, isCalm: () => boolean) {
    this.#chat = chat
    this.#isCalm = isCalm
    makeAutoObservable(this)
    const { gone } = chat
    let timer: ReturnType<typeof setTimeout> | undefined
    const wait = (isCalm: boolean) => {
      clearTimeout(timer)
      this.show(null)
      if (isCalm) timer = setTimeout(() => this.#showNext(), pause)
    }
    reaction(isCalm, wait, { fireImmediately: true, signal: gone })
    gone.addEventListener('abort', () => clearTimeout(timer))
    addEventListener('pointerdown', () => this.show(null), { signal: gone })
  }

  show(feature: Feature | null) {
    this.shown = feature
  }

  async #showNext() {
    const next = await this.#next()
    if (!next || !this.#isCalm() || this.#chat.gone.aborted) return
    void features[next].wasShown.set(true)
    this.show(next)
    if (next === 'selfie') this.#chat.track('SelfieUnlockTip')
    if (next === 'memory') track('CoreMemoryToastShow')
  }

  async #next(): Promise<Feature | undefined> {
    const { bot, id } = this.#chat
    const isThere = {
      record: () => bot.voiceId !== '',
      call: () => bot.voiceId !== '',
      selfie: () => bot.storyId === '',
      memory: async () => ((await countIn(id)) ?? 0) > 0,
    }
    for (const feature of Object.keys(features) as Feature[]) {
      const { level, wasShown } = features[feature]
      if (bot.favorLevel >= level && !wasShown.get() && (await isThere[feature]())) return feature
    }
  }
}
