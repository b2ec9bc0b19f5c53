import { makeAutoObservable } from 'mobx'
import { characters, chatBackgrounds } from '../../../characters'
import { track } from '../../../common/track'
import { t } from '../../../i18n'
import { botEventParams, isColour, type UserModel } from '../../../models'
import { appConfig } from '../../../session'
import { cutPicture, toast } from '../../../ui'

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
  readonly #bot: UserModel

  constructor({ bot }: ChangeBackgroundPageArgs) {
    this.#bot = bot
    makeAutoObservable(this, {}, { autoBind: true })
    track('ChangeChatBackgroundShow', botEventParams(bot))
  }

  get bot(): UserModel {
    return characters().get(this.#bot.userId) ?? this.#bot
  }

  /** What is there now: an address or a colour. */
  get chosen(): string {
    return this.bot.chatBackground || this.bot.backgroundUrl
  }

  /** The current one, if it is the user's own, then those that come with the character. */
  get pictures(): string[] {
    const { backgroundUrl, rolePlayBannerUrl, media, characters: cast } = this.bot
    const open = media.photos.filter(photo => !photo.locked && photo.url)
    const known = [
      backgroundUrl,
      rolePlayBannerUrl,
      ...cast.map(member => member.backgroundUrl),
      ...open.map(photo => photo.url),
      ...appConfig().extraChatBgs,
    ]
    const own = isColour(this.chosen) || known.includes(this.chosen) ? [] : [this.chosen]
    return [...new Set([...own, ...known])].filter(Boolean)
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
    if (!result && !isNetworkError) toast.error(errorMsg || t('saveFailed'))
  }
}
