import { makeAutoObservable } from 'mobx'
import { ask } from '../../api'
import { usesOfPicture } from '../../characters'
import { sendFeedback, updateCharacter } from '../../contract'
import { t } from '../../i18n'
import { withMark } from '../../media'
import { isMine, type Media, type UserModel } from '../../models'
import { open } from '../../navigation'
import { canShareFile, saveFile, shareFile } from '../../platform/files'
import { busy, PictureCrop, showMoreOptions, showReportSheet, toast, usualReasons } from '../../ui'

interface ImagePreviewerArgs {
  pictures: readonly Media[]
  /** The one to begin with. */
  index?: number
  /** Who is in the pictures. */
  bot?: UserModel
  /** The pictures are from the character's album: people say what they think of them. */
  isAlbum?: boolean
  /** What can be done with a picture of the character, if it isn't the usual. */
  uses?: (picture: Media) => ReturnType<typeof usesOfPicture>
  /** Shows what can be done with a picture that isn't of a character. */
  onMore?: (picture: Media) => unknown
}
declare module '../../navigation' {
  interface Routes {
    '/imagePreviewer': ImagePreviewerArgs
  }
}

/** Shows pictures and films in full, one at a time. */
export class ImagePreviewerLogic {
  readonly args: ImagePreviewerArgs
  /** For each picture, the part of the screen that is visible. */
  readonly crops: readonly PictureCrop[]
  index: number

  constructor(args: ImagePreviewerArgs) {
    this.args = args
    this.crops = args.pictures.map(() => new PictureCrop(1, 1))
    this.index = args.index ?? 0
    makeAutoObservable(this, { args: false, crops: false }, { autoBind: true })
  }

  get pictures(): readonly Media[] {
    return this.args.pictures
  }

  get picture(): Media {
    return this.pictures[this.index]!
  }

  get hasMore(): boolean {
    const { bot, onMore } = this.args
    return bot !== undefined || (onMore !== undefined && !this.picture.isVideo)
  }

  show(index: number) {
    if (index === this.index || !this.pictures[index]) return
    this.crops[this.index]!.scale(0)
    this.index = index
  }

  save() {
    return this.#withFile(saveFile)
  }

  more() {
    const { bot, isAlbum, onMore, uses } = this.args
    const { picture } = this
    if (!bot) return onMore?.(picture)
    const { url, isVideo } = picture
    const ofPicture = {
      createVideo: () => open('/generateVideo', { bot, from: 'image_previewer', url }),
      ...(isMine(bot) && !isAlbum && { addToAlbum: () => this.addToAlbum(bot) }),
      ...(uses?.(picture) ?? usesOfPicture(bot, url)),
    }
    return showMoreOptions(
      {
        ...(!isVideo && ofPicture),
        share: () => this.#withFile((name, file) => (canShareFile(name, file) ? shareFile : saveFile)(name, file)),
        report: () => this.report(bot),
      },
      { disabledOptions: url === (bot.botSpaceCoverUrl || bot.backgroundUrl) ? ['coverPhotoSet'] : [] },
    )
  }

  /** Everybody sees the albums of characters. */
  async addToAlbum({ userId: botId }: UserModel) {
    const photos = [{ url: this.picture.url, is_public: true }]
    const { result, errorMsg } = await busy(ask(updateCharacter, { botId, action: 0, photos }))
    if (result) toast.success(t('savedSuccessfully'))
    else toast.refused(errorMsg, t('saveFailed'))
  }

  report({ userId: botId }: UserModel) {
    const { url } = this.picture
    return showReportSheet('MediaReportBottomSheet', 'image_previewer', usualReasons, async (reasons, content) => {
      const about = { botId, url, reasons, content, score: 0 }
      return (await ask(sendFeedback, { ...about, source: this.picture.isVideo ? 'video_report' : 'selfie_report' }))
        .result
    })
  }

  /** Hands over the file, with the app's name in it if it is a picture. */
  async #withFile(use: (name: string, file: Blob) => unknown) {
    const { url, isVideo } = this.picture
    try {
      const load = async () => {
        const file = await fetch(url)
        if (!file.ok) throw new Error(String(file.status))
        return isVideo ? file.blob() : withMark(await file.blob())
      }
      const file = await busy(load())
      await use(`Quorvel-${Date.now()}.${file.type.split('/')[1]}`, file)
    } catch {
      toast.error(t('saveFailed'))
    }
  }
}
