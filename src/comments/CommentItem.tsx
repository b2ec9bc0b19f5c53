/*
 * Draws a comment and, indented below it, the answers that are loaded so far, with a button for
 * more while there are fewer than `replyCount`. `Comment` draws both levels and tells them apart
 * by `parentIdStr`. Taps go to the methods of `Comments`, which ask the service and change the
 * list, so nothing is kept here. A deleted comment still shows its author and its answers, but
 * neither its text nor the buttons to answer it, like it or open its menu.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useRef } from 'react'
import { serviceTime } from '../common/serviceTime'
import { timeAgoShort } from '../common/timeAgoShort'
import { t } from '../i18n'
import { type CommentModel, shortCount } from '../models'
import { Avatar, Icon } from '../ui'
import { creatorLevels } from '../wallet'
import type { AnyComment, Comments } from './Comments'

interface Props {
  comments: Comments
  comment: CommentModel
}

/** A comment with its answers. */
export const CommentItem = ({ comments, comment }: Props) => (
  <article className="py-12">
    <Comment comments={comments} comment={comment} />
    {comment.replies.map(reply => (
      <div key={reply.commentIdStr} className="pt-16 pl-44">
        <Comment comments={comments} comment={reply} isAnswerToAnswer={reply.replyToIdStr !== reply.parentIdStr} />
      </div>
    ))}
    {comment.replies.length < comment.replyCount && (
      <button
        type="button"
        onClick={() => comments.showMoreReplies(comment)}
        className="tap relative mt-12 ml-80 flex items-center gap-4 text-12 font-medium text-bright"
      >
        {t('moreReplies')}
        <Icon name="chevron-down" size={16} />
      </button>
    )}
  </article>
)

interface CommentProps {
  comments: Comments
  comment: AnyComment
  /**
   * True for an answer to another answer. Below comment 7, one with `replyToIdStr` 7 starts with
   * its text, while one with 9 starts with @ and the name of the person it addresses.
   */
  isAnswerToAnswer?: boolean
}

const Comment = observer(({ comments, comment, isAnswerToAnswer }: CommentProps) => {
  // The whole row. It is what gets scrolled into view, and what the menu receives as the element
  // it belongs to.
  const box = useRef<HTMLDivElement>(null)
  // Authors without a name are shown as deleted users. The creator's mark also requires a
  // `userId`, since an empty one could otherwise equal an empty `creator`.
  const { userInfo, replyUserInfo, isDel, isLiked, likeCount, isPined } = comment
  // Only answers have a parent, and they get the smaller picture.
  const isSmall = comment.parentIdStr !== ''
  // Runs once, when the row first appears, so later changes such as a like don't scroll again.
  // `Comments.sent` sets `added` before it changes the list, so a new answer can already find
  // itself there. The comparison is by identity: a copy of the comment would not match. New
  // comments of the upper level are not scrolled to here.
  useEffect(() => {
    if (isSmall && comments.added === comment) box.current!.scrollIntoView({ block: 'nearest', behavior: 'smooth' })
  }, [])
  return (
    <div ref={box} className="flex gap-12">
      <button
        type="button"
        aria-label={userInfo.name || t('deletedUser')}
        onClick={() => comments.openAuthor(userInfo)}
        className="shrink-0 self-start transition active:scale-96"
      >
        <Avatar
          src={userInfo.avatar}
          size={isSmall ? 24 : 32}
          frame={creatorLevels().frameOf(userInfo.creatorLevel.level)}
        />
      </button>
      <div className="min-w-0 flex-1">
        <p className="flex items-center gap-8 text-12 text-white/50">
          <span className="truncate font-medium text-white/80">{userInfo.name || t('deletedUser')}</span>
          {userInfo.userId !== '' && userInfo.userId === comments.bot.creator && (
            <span className="shrink-0 rounded-full bg-white/10 px-6 text-10 text-white/80">{t('creator')}</span>
          )}
          <span className="shrink-0">{timeAgoShort(comment.createTime * 1000, serviceTime())}</span>
          {isPined && <Icon name="pin" size={12} fill />}
        </p>
        <p dir="auto" className="pt-2 text-14 wrap-anywhere whitespace-pre-line">
          {isAnswerToAnswer && (
            <button type="button" onClick={() => comments.openAuthor(replyUserInfo)} className="mr-4 text-bright">
              @{replyUserInfo.name || t('deletedUser')}
            </button>
          )}
          {isDel ? <span className="text-white/50">{t('commentHasBeenDeleted')}</span> : comment.content}
        </p>
        {!isDel && (
          <p className="flex items-center gap-24 pt-6 text-12 text-white/64">
            <button
              type="button"
              onClick={() => comments.answer(comment)}
              className="tap relative transition active:scale-96"
            >
              {t('reply')}
            </button>
            <button
              type="button"
              aria-label={t('more')}
              onClick={() => comments.showMenu(comment, box.current!)}
              className="tap relative transition active:scale-96"
            >
              <Icon name="ellipsis" size={16} />
            </button>
          </p>
        )}
      </div>
      {!isDel && (
        <button
          type="button"
          aria-label={t('likes')}
          aria-pressed={isLiked}
          onClick={() => comments.like(comment)}
          className="tap relative flex w-32 shrink-0 flex-col items-center gap-2 self-start pt-4 text-12 text-white/50 transition active:scale-96"
        >
          <Icon
            name="heart"
            size={18}
            fill={isLiked}
            className={isLiked ? 'text-bright [animation:pop_400ms_var(--ease-out)]' : ''}
          />
          <span className="h-16">{likeCount > 0 && shortCount(likeCount)}</span>
        </button>
      )}
    </div>
  )
})
