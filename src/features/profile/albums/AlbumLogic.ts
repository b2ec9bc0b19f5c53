import { t } from '../../../i18n'
import type { UserModel } from '../../../models'
import { beforeBack } from '../../../navigation'
import { confirm } from '../../../ui'
import { PhotoAlbum } from './PhotoAlbum'

interface AlbumArgs {
  bot: UserModel
}
declare module '../../../navigation' {
  interface Routes {
    '/album': AlbumArgs
  }
}

/** All photos of a character. */
export class AlbumLogic {
  readonly bot: UserModel
  readonly album: PhotoAlbum

  constructor({ bot }: AlbumArgs, gone: AbortSignal) {
    this.bot = bot
    this.album = new PhotoAlbum(() => bot, gone)
    beforeBack(gone, () => !this.album.isMoved || confirm({ text: t('photoOrderNotSaved'), confirm: t('discard') }))
  }
}
