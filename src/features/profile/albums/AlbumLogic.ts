import type { UserModel } from '../../../models'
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
  readonly photos: PhotoAlbum

  constructor({ bot }: AlbumArgs, gone: AbortSignal) {
    this.bot = bot
    this.photos = new PhotoAlbum(() => bot, gone)
  }
}
