import { makeAutoObservable } from 'mobx'
import { firstPhotos } from '../../characters'
import { track } from '../../common/track'
import { unlockedMedia } from '../../media'
import { botEventParams, isColour, type Media, pictureAt, type UserModel } from '../../models'

const mostPhotos = 30

/** What is seen of a character during a call: first what is behind the chat, then the photos that the user may see. */
export class CallPictures {
  /** Which one is in view. */
  index = 0
  photos: readonly Media[] = []
  readonly #bot: UserModel

  constructor(bot: UserModel, gone: AbortSignal) {
    this.#bot = bot
    makeAutoObservable(this, {}, { autoBind: true })
    void this.#load(gone)
  }

  get urls(): string[] {
    const { chatBackground, backgroundUrl } = this.#bot
    const open = this.photos.filter(photo => !unlockedMedia().isLocked(photo))
    const first = isColour(chatBackground) ? '' : chatBackground
    return [...new Set([first, backgroundUrl, ...open.map(({ url }) => url)])].filter(Boolean)
  }

  show(index: number) {
    if (index === this.index) return
    this.index = index
    track('VoiceCallBgSwipe', botEventParams(this.#bot))
  }

  receive(photos: readonly Media[]) {
    this.photos = photos
  }

  async #load(signal: AbortSignal) {
    const photos = await firstPhotos(this.#bot.userId, mostPhotos, signal)
    this.receive(photos.map(photo => pictureAt(photo.url, photo)))
  }
}
