import { makeAutoObservable, observable } from 'mobx'
import { ask } from '../../api'
import { addToAlbum, characters, reportPicture, usesOfPicture } from '../../characters'
import { track } from '../../common/track'
import { getPicturePrompt } from '../../contract'
import { t } from '../../i18n'
import { botEventParams, isMine, type Media, type UserModel } from '../../models'
import { closePage, open } from '../../navigation'
import { copy } from '../../platform/clipboard'
import { hasShareSheet } from '../../platform/files'
import { busy, confirm, PictureCrop, saveMedia, showMoreOptions, toast } from '../../ui'
import { maySaveUnmarked } from '../../wallet'
import { PictureOpinions } from './PictureOpinions'

interface ImagePreviewerArgs {
  pictures: readonly Media[]
  /** The one to begin with. */
  index?: number
  /** Who is in the pictures. */
  bot?: UserModel
  /** The place where the user opened them, by its name in events. */
  from?: string
  /** The pictures are from the character's album: people say what they think of them. */
  isAlbum?: boolean
  /** Why a picture wasn't approved. */
  refusalOf?: (picture: Media) => string
  /** What can be done with a picture of the character, if it isn't the usual. */
  uses?: (picture: Media) => ReturnType<typeof usesOfPicture>
  /** Deletes a picture, and returns whether it is gone. */
  onDelete?: (picture: Media) => Promise<boolean>
  /** Has the picture of a scene drawn anew. */
  onRedraw?: (picture: Media) => unknown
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
  readonly gone: AbortSignal
  /** For each picture, the part of the screen that is visible. */
  readonly crops: readonly PictureCrop[]
  index: number
  /** The pictures that are there, by their place: whether it is the one that is shown, or beside it. */
  readonly near = observable.map<number, boolean>()
  /** Of those that were shown, by their addresses. */
  readonly #opinions = new Map<string, PictureOpinions>()

  constructor(args: ImagePreviewerArgs, gone: AbortSignal) {
    this.args = args
    this.gone = gone
    this.crops = args.pictures.map(() => new PictureCrop(1, 1, true))
    this.index = args.index ?? 0
    this.#bringNear()
    makeAutoObservable(this, { args: false, gone: false, crops: false, near: false }, { autoBind: true })
    const { bot, from = '', isAlbum } = args
    if (!bot) return
    const event = { ...botEventParams(bot), from }
    if (this.picture.isVideo) track('BigVideoShow', { ...event, type: isAlbum ? 'official' : 'user' })
    else track('BigImageShow', event)
  }

  /** As the user may have changed them meanwhile, such as their cover. */
  get bot(): UserModel | undefined {
    const { bot } = this.args
    return bot && (characters().get(bot.userId) ?? bot)
  }

  get pictures(): readonly Media[] {
    return this.args.pictures
  }

  get picture(): Media {
    return this.pictures[this.index]!
  }

  /** Photos and films are counted apart. */
  get places() {
    const { pictures, index, picture } = this
    const kinds = [
      { icon: 'image', isFilm: false },
      { icon: 'clapperboard', isFilm: true },
    ] as const
    const places = kinds.map(({ icon, isFilm }) => {
      const number = pictures.slice(0, index + 1).filter(one => one.isVideo === isFilm).length
      const count = pictures.filter(one => one.isVideo === isFilm).length
      return { icon, count, ...(picture.isVideo === isFilm && { number }) }
    })
    return places.every(({ count }) => count) ? places : [{ number: index + 1, count: pictures.length }]
  }

  get hasMore(): boolean {
    const { bot, onMore } = this.args
    return bot !== undefined || (onMore !== undefined && !this.picture.isVideo)
  }

  get refusal(): string {
    return this.args.refusalOf?.(this.picture) ?? ''
  }

  /** The picture shows the character, so there may be others of them. */
  get mayGoOn(): boolean {
    const { bot, isAlbum } = this.args
    const { isVideo, isFromUser, isComic } = this.picture
    return bot !== undefined && !isAlbum && !isVideo && !isFromUser && !isComic
  }

  /** What is known of a picture stays while the user looks at others. */
  opinionsOf(bot: UserModel, { url }: Media): PictureOpinions {
    const opinions = this.#opinions.get(url) ?? new PictureOpinions(bot, url)
    this.#opinions.set(url, opinions)
    return opinions
  }

  show(index: number) {
    if (index === this.index || !this.pictures[index]) return
    this.crops[this.index]!.scale(0)
    this.index = index
    this.#bringNear()
  }

  /** Only tells those of many pictures that come or go. */
  #bringNear() {
    const { index } = this
    this.near.replace([index - 1, index, index + 1].map(at => [at, at === index]))
  }

  get #place() {
    return { bot: this.bot, from: this.args.from }
  }

  save() {
    return saveMedia(this.picture, this.#place)
  }

  more() {
    const { isAlbum, onMore, uses, onDelete } = this.args
    const { bot, picture, mayGoOn } = this
    if (!bot) return onMore?.(picture)
    const { url, isVideo } = picture
    track('PhotoOptionShow')
    return showMoreOptions(
      {
        // Only those who had it drawn know the words.
        ...((mayGoOn || (isMine(bot) && !isVideo && !picture.isFromUser)) && { prompts: () => this.showPrompt(bot) }),
        ...(!isVideo && (isAlbum || picture.sceneId) && { createVideo: this.createVideo }),
        ...(mayGoOn && isMine(bot) && { addToAlbum: () => this.keep(bot) }),
        ...(!isVideo && (uses?.(picture) ?? usesOfPicture(bot, url))),
        [hasShareSheet() ? 'share' : 'save']: this.save,
        ...(!isVideo && {
          saveNoWatermark: async () =>
            (await maySaveUnmarked()) && saveMedia(picture, { ...this.#place, isMarked: false }),
        }),
        ...(onDelete && {
          delete: async () => {
            if (await onDelete(picture)) closePage(this.gone)
          },
        }),
        ...(!picture.isFromUser && { report: () => reportPicture(bot, picture, 'image_previewer') }),
      },
      { disabledOptions: url === (bot.botSpaceCoverUrl || bot.backgroundUrl) ? ['coverPhotoSet'] : [] },
    )
  }

  createVideo() {
    return open('/generateVideo', { bot: this.bot!, from: 'image_previewer', url: this.picture.url })
  }

  /** The chat shows how far it is. */
  redraw() {
    closePage(this.gone)
    return this.args.onRedraw?.(this.picture)
  }

  changeOutfit() {
    const bot = this.bot!
    track('ChangeOutfitClick', { ...botEventParams(bot), from: 'image_previewer' })
    return open('/selfie', { bot, from: 'image_previewer', isOutfitChange: true })
  }

  /** Shows the words that the picture was drawn from. */
  async showPrompt(bot: UserModel) {
    const { userId: botId } = bot
    const { result, data, errorMsg } = await busy(ask(getPicturePrompt, { botId, url: this.picture.url }))
    const { prompt } = data
    if (!result) toast.refused(errorMsg)
    else if (!prompt) toast.warn(t('noPromptKnown'))
    else if (
      await confirm({ name: 'PromptBottomSheet', title: t('imageDescription'), text: prompt, confirm: t('copy') })
    ) {
      track('PromptCopyClick', botEventParams(bot))
      if (await copy(prompt)) toast.success(t('copiedToClipboard'))
    }
  }

  /** Puts the picture into the character's album. */
  async keep({ userId: botId }: UserModel) {
    const { result, errorMsg } = await busy(addToAlbum(botId, this.picture.url))
    if (result) toast.success(t('savedSuccessfully'))
    else toast.refused(errorMsg, t('saveFailed'))
  }
}
