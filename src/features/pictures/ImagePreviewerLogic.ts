import { makeAutoObservable } from 'mobx'
import { ask } from '../../api'
import { reportPicture, usesOfPicture } from '../../characters'
import { getPicturePrompt, updateCharacter } from '../../contract'
import { t } from '../../i18n'
import { isMine, type Media, type UserModel } from '../../models'
import { open } from '../../navigation'
import { copy } from '../../platform/clipboard'
import { busy, confirm, PictureCrop, saveMedia, showMoreOptions, toast } from '../../ui'

interface ImagePreviewerArgs {
  pictures: readonly Media[]
  /** The one to begin with. */
  index?: number
  /** Who is in the pictures. */
  bot?: UserModel
  /** The pictures are from the character's album: people say what they think of them. */
  isAlbum?: boolean
  /** They are the pages of a comic. */
  isComic?: boolean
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
    return saveMedia(this.picture)
  }

  more() {
    const { bot, isAlbum, isComic, onMore, uses } = this.args
    const { picture } = this
    if (!bot) return onMore?.(picture)
    const { url, isVideo } = picture
    const ofPicture = {
      ...(!isAlbum && { prompts: () => this.showPrompt(bot) }),
      createVideo: () => open('/generateVideo', { bot, from: 'image_previewer', url }),
      ...(isMine(bot) && !isAlbum && { addToAlbum: () => this.addToAlbum(bot) }),
      ...(uses?.(picture) ?? usesOfPicture(bot, url)),
    }
    return showMoreOptions(
      {
        ...(!isVideo && !isComic && ofPicture),
        share: this.save,
        report: () => reportPicture(bot, picture, 'image_previewer'),
      },
      { disabledOptions: url === (bot.botSpaceCoverUrl || bot.backgroundUrl) ? ['coverPhotoSet'] : [] },
    )
  }

  /** Shows the words that the picture was drawn from. */
  async showPrompt({ userId: botId }: UserModel) {
    const { result, data, errorMsg } = await busy(ask(getPicturePrompt, { botId, url: this.picture.url }))
    const { prompt } = data
    if (!result) toast.refused(errorMsg)
    else if (!prompt) toast.warn(t('noPromptKnown'))
    else if (
      await confirm({ name: 'PromptBottomSheet', title: t('imageDescription'), text: prompt, confirm: t('copy') })
    ) {
      if (await copy(prompt)) toast.success(t('copiedToClipboard'))
    }
  }

  /** Everybody sees the albums of characters. */
  async addToAlbum({ userId: botId }: UserModel) {
    const photos = [{ url: this.picture.url, is_public: true }]
    const { result, errorMsg } = await busy(ask(updateCharacter, { botId, action: 0, photos }))
    if (result) toast.success(t('savedSuccessfully'))
    else toast.refused(errorMsg, t('saveFailed'))
  }
}
