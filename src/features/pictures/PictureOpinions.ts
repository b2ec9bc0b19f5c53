/*
 * Keeps the user's vote on one picture together with its counts of likes and comments. Creating
 * the object schedules a `refresh`, which fills in what the service knows. Votes change the state
 * first and are sent afterwards, so `refresh` and `#vote` both have to reconcile an answer with
 * what was tapped in the meantime, and both do it through `change`, which keeps status and like
 * count in step.
 */
import { makeAutoObservable } from 'mobx'
import { ask } from '../../api'
import { showImageComments } from '../../comments'
import { lastChoice } from '../../common/lastChoice'
import { track } from '../../common/track'
import { getPictureInfo, likePictures } from '../../contract'
import { botEventParams, PhotoLikeStatus, type UserModel } from '../../models'
import { haptic } from '../../platform/haptic'
import { toast } from '../../ui'

const { like, dislike, noState } = PhotoLikeStatus

/** What people think of a picture in a character's album. */
export class PictureOpinions {
  status: PhotoLikeStatus = PhotoLikeStatus.noState
  likeCount = 0
  commentCount = 0
  readonly #bot: UserModel
  readonly #url: string

  constructor(bot: UserModel, url: string) {
    this.#bot = bot
    this.#url = url
    // Binding is needed by `setTimeout` below, which calls `refresh` without its object, and by
    // components that take the methods out.
    makeAutoObservable(this, {}, { autoBind: true })
    // Whoever goes through many pictures doesn't wait for it.
    setTimeout(this.refresh)
  }

  async refresh() {
    const picture = { botId: this.#bot.userId, url: this.#url, mediaType: 'photo' }
    // Kept to notice a vote made during the request. If the answer says no vote and 0 likes but
    // the user has tapped like, `show` sets 0 and `change` makes it 1; if the answer already
    // includes that like, `change` adds nothing.
    const before = this.status
    const { result, data } = await ask(getPictureInfo, picture)
    if (!result) return
    const now = this.status
    const { like: status, likeCount, commentCount } = data
    this.show({ status, likeCount, commentCount })
    // The answer may not know yet what the user has said meanwhile.
    if (now !== before) this.change(now)
  }

  show(values: Partial<Pick<this, 'status' | 'likeCount' | 'commentCount'>>) {
    Object.assign(this, values)
  }

  like() {
    return this.#vote(like)
  }

  dislike() {
    return this.#vote(dislike)
  }

  /** Shows at once, and goes back if the service refuses. A second tap takes it back. */
  async #vote(wanted: PhotoLikeStatus) {
    // Remembered for two things: a tap on the status that is already set clears it, and a refusal
    // brings this one back.
    const before = this.status
    const status = before === wanted ? noState : wanted
    if (status === like) haptic.doubleLight()
    this.change(status)
    const vote = `${wanted === like ? 'upvote' : 'downvote'}${status === noState ? '_cancel' : ''}`
    // Read after `change`, so the reported count already includes this vote.
    const about = { from: 'image_previewer', vote, likeCount: this.likeCount }
    track('BigImageVoteClick', { ...botEventParams(this.#bot), ...about })
    const answer = await this.#tell(status)
    // Without an answer the shown vote stays; only an answer that says no undoes it.
    if (!answer || answer.result) return
    this.change(before)
    toast.refused(answer.errorMsg)
  }

  readonly #tell = lastChoice((status: PhotoLikeStatus) =>
    ask(likePictures, { botId: this.#bot.userId, imgStatusList: [{ imgUrl: this.#url, status }] }),
  )

  change(status: PhotoLikeStatus) {
    // Must run before `status` is replaced, as it compares the two: from like to dislike with 5
    // likes gives 5 + 0 - 1 = 4, from nothing to like gives 6. Setting the same status again
    // changes nothing, and the count never drops below 0.
    this.likeCount = Math.max(this.likeCount + Number(status === like) - Number(this.status === like), 0)
    this.status = status
  }

  async comment() {
    await showImageComments(this.#bot, this.#url)
    // Comments may have been added or removed in the meantime, so the counts are fetched again.
    await this.refresh()
  }
}
