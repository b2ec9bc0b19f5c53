import { makeAutoObservable } from 'mobx'
import { t } from '../../../i18n'
import { beforeBack } from '../../../navigation'
import { confirm } from '../../../ui'
import { MadePictures } from './MadePictures'
import type { PhotoAlbum } from './PhotoAlbum'

interface AlbumArgs {
  album: PhotoAlbum
}
declare module '../../../navigation' {
  interface Routes {
    '/album': AlbumArgs
  }
}

/** All photos of a character, and those that the user has had made. */
export class AlbumLogic {
  readonly album: PhotoAlbum
  readonly made: MadePictures

  constructor({ album }: AlbumArgs, gone: AbortSignal) {
    this.album = album
    this.made = new MadePictures(album.bot, gone)
    makeAutoObservable(this, { album: false, made: false }, { autoBind: true })
    beforeBack(gone, async () => {
      if (!album.isMoved) return true
      if (!(await confirm({ text: t('photoOrderNotSaved'), confirm: t('discard') }))) return false
      album.cancelOrder()
      return true
    })
  }

  /** What the user has had made and neither put into the album nor made a moment. */
  get others() {
    const { order, moments } = this.album
    const known = new Set([...order, ...moments.map(({ url }) => url)])
    return this.made.all.filter(({ url }) => !known.has(url))
  }

  async addMoments() {
    if (await this.made.addMoments(this.others.filter(({ isVideo }) => isVideo))) await this.album.findMoments()
  }

  async refresh(): Promise<boolean> {
    const done = await Promise.all([this.album.refresh(), this.made.load()])
    return done.every(Boolean)
  }
}
