import { makeAutoObservable } from 'mobx'
import { t } from '../../i18n'
import { withMark } from '../../media'
import type { Media, UserModel } from '../../models'
import { saveFile } from '../../platform/files'
import { PictureCrop, toast } from '../../ui'

interface ImagePreviewerArgs {
  pictures: readonly Media[]
  /** The one to begin with. */
  index?: number
  /** Whose album the pictures are from. */
  bot?: UserModel
  /** Shows what else can be done with a picture. */
  onMore?: (picture: Media) => unknown
}
declare module '../../navigation' {
  interface Routes {
    '/imagePreviewer': ImagePreviewerArgs
  }
}

/** Shows pictures in full, one at a time. */
export class ImagePreviewerLogic {
  readonly pictures: readonly Media[]
  readonly bot: UserModel | undefined
  readonly onMore: ImagePreviewerArgs['onMore']
  /** For each picture, the part of the screen that is visible. */
  readonly crops: readonly PictureCrop[]
  index: number

  constructor({ pictures, index = 0, bot, onMore }: ImagePreviewerArgs) {
    this.pictures = pictures
    this.bot = bot
    this.onMore = onMore
    this.crops = pictures.map(() => new PictureCrop(1, 1))
    this.index = index
    makeAutoObservable(this, { pictures: false, bot: false, onMore: false, crops: false }, { autoBind: true })
  }

  show(index: number) {
    if (index === this.index || !this.pictures[index]) return
    this.crops[this.index]!.scale(0)
    this.index = index
  }

  async save() {
    try {
      const file = await fetch(this.pictures[this.index]!.url)
      if (!file.ok) throw new Error(String(file.status))
      const picture = await withMark(await file.blob())
      await saveFile(`Quorvel-${Date.now()}.${picture.type.split('/')[1]}`, picture)
    } catch {
      toast.error(t('saveFailed'))
    }
  }
}
