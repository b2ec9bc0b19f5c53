import { makeAutoObservable, observableRef } from 'mobx'
import { ask } from '../../../api'
import { listMoments, listPhotos } from '../../../contract'
import { isMine, MediaContentModel, type UserModel } from '../../../models'
import { open } from '../../../navigation'
import { CustomPagingController } from '../../../ui'

interface Cursors {
  cursor: number
  subCursor: number
}

const pageSize = 30
const start: Cursors = { cursor: 0, subCursor: 0 }

/** The photos and films of a character. The main picture comes first. */
export class PhotoAlbum {
  readonly list: CustomPagingController<MediaContentModel, Cursors>
  /** Short films that everybody sees. */
  moments: readonly MediaContentModel[] = []
  readonly #bot: () => UserModel

  constructor(bot: () => UserModel, gone: AbortSignal) {
    this.#bot = bot
    this.list = new CustomPagingController<MediaContentModel, Cursors>((at, signal) => this.#load(at, signal), gone, {
      id: photo => photo.url,
    })
    makeAutoObservable(this, { list: false, moments: observableRef }, { autoBind: true })
  }

  get isOwn(): boolean {
    return isMine(this.#bot())
  }

  async refresh(): Promise<boolean> {
    const { userId: botId } = this.#bot()
    const [isDone, { result, data }] = await Promise.all([
      this.list.refresh(),
      ask(listMoments, { botId, ...start, pageSize: 10 }),
    ])
    if (result) this.showMoments(data.videoList)
    return isDone && result
  }

  showMoments(moments: readonly MediaContentModel[]) {
    this.moments = moments
  }

  openPage() {
    return open('/album', { bot: this.#bot() })
  }

  openPhoto({ url }: MediaContentModel) {
    return open('/imagePreviewer', { url })
  }

  async #load(at: Cursors = start, signal: AbortSignal) {
    const { userId: botId, backgroundUrl, backgroundThumbnailUrl } = this.#bot()
    const answer = await ask(listPhotos, { botId, ...at, pageSize }, { signal })
    if (!answer.result) return answer
    const { photos, hasMore, nextCursor, nextSubCursor } = answer.data
    const others = photos.filter(photo => photo.url !== backgroundUrl)
    const main = MediaContentModel.make({ url: backgroundUrl, thumbnailUrl: backgroundThumbnailUrl, locked: false })
    return {
      items: at.cursor ? others : [main, ...others],
      next: hasMore ? { cursor: nextCursor, subCursor: nextSubCursor } : null,
    }
  }
}
