import { makeAutoObservable } from 'mobx'
import { ask } from '../../api'
import { showImageComments } from '../../comments'
import { lastChoice } from '../../common/lastChoice'
import { getPictureInfo, likePictures } from '../../contract'
import { t } from '../../i18n'
import { PhotoLikeStatus, type UserModel } from '../../models'
import { haptic } from '../../platform/haptic'
import { toast } from '../../ui'

/** What people think of a picture in a character's album. */
export class PictureOpinions {
  isLiked = false
  likeCount = 0
  commentCount = 0
  readonly #bot: UserModel
  readonly #url: string

  constructor(bot: UserModel, url: string) {
    this.#bot = bot
    this.#url = url
    makeAutoObservable(this, {}, { autoBind: true })
    void this.refresh()
  }

  async refresh() {
    const picture = { botId: this.#bot.userId, url: this.#url, mediaType: 'photo' }
    const { result, data } = await ask(getPictureInfo, picture)
    if (result) this.show({ ...data, isLiked: data.like === PhotoLikeStatus.like })
  }

  show(values: Partial<Pick<this, 'isLiked' | 'likeCount' | 'commentCount'>>) {
    Object.assign(this, values)
  }

  /** Shows at once, and goes back if the service refuses. */
  async toggleLike() {
    const isLiked = !this.isLiked
    if (isLiked) haptic.doubleLight()
    this.change(isLiked)
    const answer = await this.#tell(isLiked)
    if (!answer || answer.result) return
    this.change(!isLiked)
    toast.error(answer.errorMsg || t('somethingWentWrongTryAgain'))
  }

  readonly #tell = lastChoice((isLiked: boolean) => {
    const status = isLiked ? PhotoLikeStatus.like : PhotoLikeStatus.noState
    return ask(likePictures, { botId: this.#bot.userId, imgStatusList: [{ imgUrl: this.#url, status }] })
  })

  change(isLiked: boolean) {
    this.likeCount = Math.max(this.likeCount + Number(isLiked) - Number(this.isLiked), 0)
    this.isLiked = isLiked
  }

  async comment() {
    await showImageComments(this.#bot, this.#url)
    await this.refresh()
  }
}
