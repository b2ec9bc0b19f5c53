import { t } from '../../../i18n'
import { beforeBack } from '../../../navigation'
import { confirm } from '../../../ui'
import type { PhotoAlbum } from './PhotoAlbum'

interface AlbumArgs {
  album: PhotoAlbum
}
declare module '../../../navigation' {
  interface Routes {
    '/album': AlbumArgs
  }
}

/** All photos of a character. */
export class AlbumLogic {
  readonly album: PhotoAlbum

  constructor({ album }: AlbumArgs, gone: AbortSignal) {
    this.album = album
    beforeBack(gone, async () => {
      if (!album.isMoved) return true
      if (!(await confirm({ text: t('photoOrderNotSaved'), confirm: t('discard') }))) return false
      album.cancelOrder()
      return true
    })
  }
}
