import { makeAutoObservable, reaction } from 'mobx'
import { flag, whole } from '../../common/record'
import { track } from '../../common/track'
import { missingLevel } from '../../generation'
import { MessageType, messageReceived } from '../../models'
import { stored, storedPerUser } from '../../storage'
import type { Chat } from './Chat'
import { countIn } from './memory/MemoryBadge'
import { knowsRecording } from './voice/ChatRecorder'

/** In this order: whether the user knows each of them. */
const features = {
  record: knowsRecording,
  call: stored('HAS_SHOWED_CALL_FEATURE_TIPS', flag()),
  selfie: stored('HAS_SHOWED_SELFIE_FEATURE_TIPS', flag()),
  memory: storedPerUser('HAS_SHOWED_MEMORY_BUBBLE_TIPS_FOR_NEW_MEMORY', flag()),
  video: storedPerUser('HAS_SHOWED_VIDEO_FEATURE_TIPS', flag()),
  comic: storedPerUser('HAS_SHOWED_COMIC_FEATURE_TIPS', flag()),
}
type Feature = keyof typeof features

/** In milliseconds: so long has it been calm before something is pointed out. */
const pause = 3000

const day = 24 * 60 * 60_000
/** When something was pointed out last, in milliseconds. */
const lastTime = stored('LAST_FEATURE_TIP', whole())

/** Points once to each of the things that one can do besides writing, one a day and while nothing else goes on. */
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
    // Not before the tap has arrived, as the page moves a little.
    addEventListener('click', () => this.show(null), { signal: gone })
    messageReceived.on(({ bot_id: id, content_type: type }) => {
      if (id !== chat.id) return
      if (type === MessageType.image) this.learn('selfie')
      if (type === MessageType.voiceCall) this.learn('call')
    }, gone)
  }

  /** The user knows this already. */
  learn(feature: Feature) {
    void features[feature].set(true)
  }

  show(feature: Feature | null) {
    this.shown = feature
  }

  async #showNext() {
    if (Math.abs(Date.now() - lastTime.get()) < day) return
    const next = await this.#next()
    if (!next || !this.#isCalm() || this.#chat.gone.aborted) return
    this.learn(next)
    void lastTime.set(Date.now())
    this.show(next)
    if (next === 'selfie') this.#chat.track('SelfieUnlockTip')
    if (next === 'video') this.#chat.track('VideoUnlockTip')
    if (next === 'comic') this.#chat.track('ComicTipShow')
    if (next === 'memory') track('CoreMemoryToastShow')
  }

  async #next(): Promise<Feature | undefined> {
    const { bot, id } = this.#chat
    const { voiceId, storyId, favorLevel } = bot
    const isThere = {
      record: () => voiceId !== '',
      call: () => voiceId !== '' && favorLevel >= 2,
      selfie: () => storyId === '' && !missingLevel(bot, 'selfie'),
      memory: async () => ((await countIn(id)) ?? 0) > 0,
      video: () => storyId === '' && !missingLevel(bot, 'video_generate'),
      // There is something to tell by then.
      comic: () => storyId === '' && favorLevel >= 7,
    }
    for (const feature of Object.keys(features) as Feature[])
      if (!features[feature].get() && (await isThere[feature]())) return feature
  }
}
