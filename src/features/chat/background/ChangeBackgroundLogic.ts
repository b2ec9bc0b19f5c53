import { makeAutoObservable, observableRef, reaction } from 'mobx'
import { type AlbumPlace, characters, chatBackgrounds, pageOfPhotos, selfiesOf, unlockMedia } from '../../../characters'
import { track } from '../../../common/track'
import { t } from '../../../i18n'
import { unlockedMedia } from '../../../media'
import { botEventParams, isColour, type Media, type MediaContentModel, type UserModel } from '../../../models'
import { appConfig } from '../../../session'
import { CustomPagingController, cutPicture, toast } from '../../../ui'

interface ChangeBackgroundPageArgs {
  bot: UserModel
}
declare module '../../../navigation' {
  interface Routes {
    '/changeBackground': ChangeBackgroundPageArgs
  }
}

/** Deep enough for white text. */
const colours = ['#1f1b3d', '#3a1d3f', '#4a1f2b', '#43301a', '#1c3a2b', '#123a42', '#1b2f4f', '#26262b']

/** Lets the user choose what is behind a chat. */
export class ChangeBackgroundLogic {
  /** The character's album. */
  readonly photos: CustomPagingController<MediaContentModel, AlbumPlace>
  /** The user's own picture, to which they can return after trying others. */
  own = ''
  /** The photos that the character has taken for the user. */
  selfies: readonly string[] = []
  readonly #bot: UserModel

  constructor({ bot }: ChangeBackgroundPageArgs, gone: AbortSignal) {
    this.#bot = bot
    this.photos = new CustomPagingController((at, signal) => this.#loadPhotos(at, signal), gone, {
      id: photo => photo.url,
    })
    makeAutoObservable(this, { photos: false, selfies: observableRef }, { autoBind: true })
    void selfiesOf(bot.userId, gone).then(this.showSelfies)
    track('ChangeChatBackgroundShow', botEventParams(bot))
    reaction(() => this.chosen, this.keepOwn, { fireImmediately: true, signal: gone })
  }

  get bot(): UserModel {
    return characters().get(this.#bot.userId) ?? this.#bot
  }

  /** What is there now: an address or a colour. */
  get chosen(): string {
    return this.bot.chatBackground || this.bot.backgroundUrl
  }

  keepOwn(chosen: string) {
    if (!isColour(chosen) && ![...this.known, ...this.selfies].includes(chosen)) this.own = chosen
  }

  /** The user's own, if there is one, then those that come with the character. */
  get pictures(): string[] {
    const { own, known, photos, selfies } = this
    const isElsewhere = photos.items.some(photo => photo.url === own) || selfies.includes(own)
    return own && !isElsewhere ? [own, ...known] : known
  }

  /** Those that come with the character, apart from the album. */
  get known(): string[] {
    const { backgroundUrl, rolePlayBannerUrl, characters: cast } = this.bot
    const covers = cast.map(member => member.backgroundUrl)
    return [...new Set([backgroundUrl, rolePlayBannerUrl, ...covers, ...appConfig().extraChatBgs])].filter(Boolean)
  }

  get colours(): readonly string[] {
    return colours
  }

  async upload() {
    const picture = await cutPicture('background')
    if (picture) await this.choose(picture, 'customize')
  }

  async choose(background: string, type: 'customize' | 'color' | 'unlocked') {
    track('BackgroundPageClick', { bg_type: type, ...botEventParams(this.bot) })
    if (background === this.chosen) return
    const { userId: botId, backgroundUrl } = this.bot
    // Without a choice, the chat follows when the character gets another picture.
    const chatImageUrl = background === backgroundUrl ? '' : background
    const { result, isNetworkError, errorMsg } = await chatBackgrounds().set(botId, chatImageUrl)
    if (!result && !isNetworkError) toast.refused(errorMsg, t('saveFailed'))
  }

  /** One that is locked is unlocked first. */
  async choosePhoto(photo: Media) {
    if (unlockedMedia().isLocked(photo) && !(await unlockMedia(this.bot, photo, 'chat_background'))) return
    await this.choose(photo.url, 'unlocked')
  }

  showSelfies(selfies: readonly string[]) {
    this.selfies = selfies
  }

  async #loadPhotos(at: AlbumPlace | undefined, signal: AbortSignal) {
    const page = await pageOfPhotos(this.#bot.userId, at, signal)
    if (!('items' in page)) return page
    return { ...page, items: page.items.filter(({ url }) => !this.known.includes(url)) }
  }
}
