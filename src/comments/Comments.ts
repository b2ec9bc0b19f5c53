/*
 * Holds the comments on one place, a character or a picture, and carries out what users do with
 * them. `list` loads them page by page. Sending, liking and deleting emit `edited` with a
 * function, and each `Comments` with the same key, this one included, applies it to its own list.
 * Likes are shown before the service answers, the others afterwards. Drafts belong to the account
 * and not to an instance, so they are still there when the same place is opened again.
 */
import { makeAutoObservable, observable, observableRef } from 'mobx'
import { ask } from '../api'
import { creatorBlocked } from '../characters'
import { perAccount } from '../common/account'
import { event } from '../common/event'
import { lastChoice } from '../common/lastChoice'
import { track } from '../common/track'
import {
  createComment,
  deleteComment,
  deleteCommentOfOther,
  likeComment,
  listComments,
  listReplies,
  pinComment,
  reportComment,
  unpinComment,
} from '../contract'
import { t } from '../i18n'
import {
  botEventParams,
  type CommentModel,
  isMine,
  type ReplyModel,
  type SimpleUserInfo,
  type UserModel,
} from '../models'
import { open } from '../navigation'
import { haptic } from '../platform/haptic'
import { userManager } from '../session'
import {
  busy,
  CustomPagingController,
  confirm,
  type MenuOption,
  reasonsAgainstWords,
  showMenu,
  showReportSheet,
  toast,
} from '../ui'
import { commentCounts } from './commentCounts'
import { answersIn, changed, withNew, without, withoutAuthor } from './threads'

export type AnyComment = CommentModel | ReplyModel

/**
 * Page numbers are worked out from this, and a shorter page counts as the last, for comments and
 * answers alike.
 */
const pageSize = 10
export const longestComment = 250

/**
 * A function instead of a finished list, because other pages may have loaded different comments.
 */
type Edit = (comments: readonly CommentModel[]) => readonly CommentModel[]

/** The user has changed something here. Other pages with the same comments follow. */
const edited = event<{ place: string; edit: Edit }>()

/** What was typed and not sent, for each comment that it answers. */
const drafts = perAccount(() => observable.map<string, string>())

/** The comments on a character, or on one of their pictures. */
export class Comments {
  readonly bot: UserModel
  readonly imageUrl: string
  readonly list: CustomPagingController<CommentModel>
  /** The comment that the user answers. */
  replyTo: AnyComment | null = null
  /** Has the text field been asked for? Each request is a new object. */
  focus: object | null = null
  /** What the user has just written, which they want to see. */
  added: CommentModel | null = null
  /** By comment. */
  readonly #likes = new Map<string, ReturnType<typeof likeChoice>>()
  /**
   * Stays the same when sending is refused and is renewed after a success, so a second try carries
   * the same `operationId`.
   */
  #attempt = crypto.randomUUID()

  /** `first` is shown at the top, for example because a notification was about it. */
  constructor(
    bot: UserModel,
    gone: AbortSignal,
    { imageUrl = '', first }: { imageUrl?: string; first?: CommentModel } = {},
  ) {
    this.bot = bot
    this.imageUrl = imageUrl
    this.list = new CustomPagingController(
      async (next = 1, signal) => {
        // Whatever was deleted or added meanwhile, nothing is skipped.
        const page = next > 1 ? Math.floor(this.list.items.length / pageSize) + 1 : 1
        // With 23 comments loaded, this is page 3 again, as floor(23 / 10) + 1. `next` merely
        // tells the first page from later ones.
        const answer = await ask(listComments, { ...this.#place, page, pageSize }, { signal })
        if (!answer.result) return answer
        const { comments, secondComments } = answer.data
        const found = comments.map(comment => ({ ...comment, replies: answersIn(secondComments, comment) }))
        // `first` is left out of every page, or it would appear a second time where the service
        // lists it.
        const others = found.filter(comment => comment.commentIdStr !== first?.commentIdStr)
        // The end is judged by `comments`, before `first` was taken out: a full page of 10 that
        // contained it gives 9 others, yet isn't the last.
        return {
          items: first && page === 1 ? [first, ...others] : others,
          next: comments.length < pageSize ? null : page + 1,
        }
      },
      gone,
      { id: comment => comment.commentIdStr },
    )
    // References keep the very object that was assigned, which `added === comment` in a row relies
    // on.
    makeAutoObservable(
      this,
      { bot: false, list: false, replyTo: observableRef, focus: observableRef, added: observableRef },
      { autoBind: true },
    )
    // This also serves the instance that made the change, since `#edit` itself touches no list.
    edited.on(({ place, edit }) => place === this.#key && this.list.change(edit), gone)
    // How many comments disappear in total can't be told from the loaded pages, so the count is
    // asked for again.
    creatorBlocked.on(id => {
      this.list.change(comments => withoutAuthor(comments, id))
      void commentCounts().refresh(bot)
    }, gone)
  }

  get text(): string {
    return drafts().get(this.#draft) ?? ''
  }

  /** In letters, as people see them. */
  get length(): number {
    // Counts code points, so 😀 is 1, although the string's own `length` says 2.
    return [...this.text].length
  }

  get canSend(): boolean {
    return this.text.trim() !== '' && this.length <= longestComment
  }

  type(text: string) {
    if (text) drafts().set(this.#draft, text)
    else drafts().delete(this.#draft)
  }

  /**
   * With null, the user writes a comment of the upper level. `replyTo` is set first because
   * `#event` and `#draft` read it.
   */
  answer(comment: AnyComment | null) {
    this.replyTo = comment
    this.focus = {}
    track('CommentReplyClick', this.#event)
  }

  async send() {
    const { text, replyTo, bot } = this
    if (!this.canSend) return
    // Taken before the request, because `replyTo` may change meanwhile and another draft would be
    // deleted.
    const draft = this.#draft
    // There are just two levels. An answer to answer 9 below comment 7 gets 7 as its parent and 9
    // as `replyToIdStr`; an answer to 7 itself gets 7 for both.
    const { result, data, errorMsg } = await busy(
      ask(createComment, {
        ...this.#place,
        operationId: this.#attempt,
        content: text,
        parentIdStr: replyTo && (replyTo.parentIdStr || replyTo.commentIdStr),
        replyToIdStr: replyTo?.commentIdStr,
        replyToUserId: replyTo?.userInfo.userId,
      }),
    )
    if (!result) return toast.refused(errorMsg)
    // Has to come before `sent`, which clears the `replyTo` that the event describes.
    track('CommentReplySuccess', this.#event)
    drafts().delete(draft)
    this.#attempt = crypto.randomUUID()
    this.sent(data)
    if (!this.imageUrl) commentCounts().add(bot, 1)
  }

  sent(comment: CommentModel) {
    this.replyTo = null
    this.added = comment
    this.#edit(comments => withNew(comments, comment))
  }

  /** Shows at once, and goes back if the service refuses. */
  async like(comment: AnyComment) {
    const isLiked = !comment.isLiked
    // Works from the state that each list has now. With 5 likes, liking gives 6, and showing the
    // same again leaves 6, as 6 + 1 - 1.
    const show = (isLiked: boolean) =>
      this.#change(comment, before => ({
        isLiked,
        likeCount: Math.max(before.likeCount + Number(isLiked) - Number(before.isLiked), 0),
      }))
    if (isLiked) haptic.doubleLight()
    show(isLiked)
    const { commentIdStr: id } = comment
    // Quick taps on one comment have to share one `likeChoice`, hence the map.
    const choose = this.#likes.get(id) ?? likeChoice(id)
    this.#likes.set(id, choose)
    const answer = await choose(isLiked)
    // Only an answer that refuses takes the like back; without an answer the display stays.
    if (!answer || answer.result) return
    show(!isLiked)
    toast.refused(answer.errorMsg)
  }

  async showMoreReplies({ commentIdStr, replies }: CommentModel) {
    // With 3 answers loaded, page 1 is asked for again, and with 12 page 2. Those already known
    // are dropped below.
    const page = Math.floor(replies.length / pageSize) + 1
    const { result, data, errorMsg } = await ask(listReplies, { commentIdStr, page, pageSize })
    if (!result) return toast.refused(errorMsg)
    this.list.change(comments =>
      changed(comments, commentIdStr, comment => {
        // Reads the comment as it is now, as answers may have been added during the request.
        const known = new Set((comment as CommentModel).replies.map(reply => reply.commentIdStr))
        const all = [
          ...(comment as CommentModel).replies,
          ...data.comments.filter(reply => !known.has(reply.commentIdStr)),
        ]
        // After a short page there are no more, so the count is set to what is loaded. Otherwise
        // the button for more could stay for good.
        return { replies: all, ...(data.comments.length < pageSize && { replyCount: all.length }) }
      }),
    )
  }

  /** What the user can do about a comment. */
  showMenu(comment: AnyComment, held: HTMLElement) {
    const isOwn = comment.userInfo.userId === userManager.user.userId
    // Comments on a picture can't be pinned, and only their authors can delete them here.
    const isCreator = isMine(this.bot) && !this.imageUrl
    const options: (MenuOption | false)[] = [
      isCreator &&
        !comment.parentIdStr && {
          label: t(comment.isPined ? 'unpin' : 'pin'),
          icon: comment.isPined ? 'pin-off' : 'pin',
          run: () => this.pin(comment),
        },
      !isOwn && { label: t('report'), icon: 'flag', run: () => this.report(comment) },
      (isOwn || isCreator) && { label: t('delete'), icon: 'trash-2', run: () => this.delete(comment, isOwn) },
    ]
    return showMenu(
      'Comment',
      held,
      options.filter(option => option !== false),
    )
  }

  async pin({ commentIdStr, isPined }: AnyComment) {
    const botId = this.#place.botId
    const { result, errorMsg } = await busy(ask(isPined ? unpinComment : pinComment, { commentIdStr, botId }))
    if (!result) return toast.refused(errorMsg)
    toast.success(t(isPined ? 'commentUnpinned' : 'commentPinned'))
    // Loads the list anew, so that the order is the one the service gives.
    await this.list.refresh()
  }

  report({ commentIdStr }: AnyComment) {
    const event = this.#eventOf(commentIdStr)
    track('CommentReportClick', event)
    return showReportSheet('ReplyReport', 'comments', reasonsAgainstWords, async reason => {
      const { result } = await ask(reportComment, { commentIdStr, reason })
      if (result) track('CommentReportSuccess', { ...event, reason })
      return result
    })
  }

  async delete({ commentIdStr, parentIdStr, replyCount }: AnyComment, isOwn: boolean) {
    track('CommentDeleteClick', this.#eventOf(commentIdStr))
    const text = replyCount > 0 ? t('deletingCommentDeletesReplies') : undefined
    const question = { name: 'ReplyDelete', title: t('deleteCommentQuestion'), text, confirm: t('delete') }
    if (!(await confirm({ ...question, danger: true }))) return
    const { result, errorMsg } = await busy(ask(isOwn ? deleteComment : deleteCommentOfOther, { commentIdStr }))
    if (!result) return toast.refused(errorMsg)
    track('CommentDeleteSuccess', this.#eventOf(commentIdStr))
    toast.success(t('commentDeleted'))
    this.#edit(comments => without(comments, commentIdStr, parentIdStr))
    if (this.replyTo?.commentIdStr === commentIdStr) this.replyTo = null
    // The answers go with their comment: with 4 of them, the count falls by 5.
    if (!this.imageUrl) commentCounts().add(this.bot, -1 - replyCount)
  }

  openAuthor(userInfo: SimpleUserInfo) {
    if (!userInfo.userId) return toast.error(t('userDeletedAccount'))
    const { bot_name, bot_id, bot_owner } = botEventParams(this.bot)
    const source = this.bot.storyId ? 'story' : 'character'
    track('CreatorNameClick', { from: 'comments', creator_id: userInfo.userId, bot_name, bot_id, bot_owner, source })
    void open('/allBotByCreator', { from: 'comments', creatorId: userInfo.userId, creatorName: userInfo.name })
  }

  #change(comment: AnyComment, values: (before: AnyComment) => Partial<AnyComment>) {
    this.#edit(comments => changed(comments, comment.commentIdStr, values))
  }

  #edit(edit: Edit) {
    edited.emit({ place: this.#key, edit })
  }

  get #key(): string {
    return `${this.#place.botId} ${this.imageUrl}`
  }

  /**
   * Characters with the same `cloneBotId` share their comments, and through `#key` their edits and
   * drafts, too.
   */
  get #place() {
    const { userId, cloneBotId } = this.bot
    return { botId: cloneBotId || userId, imageUrl: this.imageUrl || null, commentType: this.imageUrl ? 0 : 1 }
  }

  get #draft(): string {
    return `${this.#key} ${this.replyTo?.commentIdStr ?? ''}`
  }

  get #event() {
    const { bot, imageUrl, replyTo } = this
    return {
      ...botEventParams(bot),
      url: imageUrl,
      to: replyTo ? ('other_user' as const) : ('global' as const),
      creator: !!replyTo && replyTo.userInfo.userId === bot.creator,
      type: imageUrl ? ('img' as const) : ('bot' as const),
    }
  }

  /**
   * Leaves out `to` and `creator`, which describe the comment being answered, not the one meant
   * here.
   */
  #eventOf(commentId: string) {
    const { url, type } = this.#event
    return { ...botEventParams(this.bot), url, type, commentId }
  }
}

const likeChoice = (commentIdStr: string) =>
  lastChoice((isLiked: boolean) => ask(likeComment, { commentIdStr, action: isLiked ? 1 : 2 }))
