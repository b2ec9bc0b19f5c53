/*
 * Lays out a scrolling list of comments above a writing bar that stays in place. Both halves work
 * on the one `Comments` object they are given: the bar passes it typed text, the wish to send and
 * a cancelled answer, and the observers render again when the fields they read from it change.
 * `ShowNew` draws nothing and stands inside the scroll area, so that it can move that area when
 * `added` changes.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useRef } from 'react'
import { t } from '../i18n'
import { displayName } from '../models'
import { userManager } from '../session'
import { Avatar, CustomPagedListView, Icon, Notice, ScrollArea, useScrollArea } from '../ui'
import { CommentItem } from './CommentItem'
import { type Comments, longestComment } from './Comments'

type Props = { comments: Comments }

/** Comments with a field to write one. It fills its container. */
export const CommentsView = ({ comments }: Props) => (
  <div className="flex h-full flex-col">
    <div className="min-h-0 flex-1">
      <ScrollArea onRefresh={comments.list.refresh} className="px-16 pt-8 pb-24">
        <ShowNew comments={comments} />
        <CustomPagedListView
          list={comments.list}
          row={comment => <CommentItem comments={comments} comment={comment} />}
          empty={<Notice icon="message-circle-heart" text={t('loveCharacterComment')} className="py-64" />}
        />
      </ScrollArea>
    </div>
    <CommentBar comments={comments} />
  </div>
)

/** New comments stand at the top. */
const ShowNew = observer(({ comments: { added } }: Props) => {
  const area = useScrollArea()
  useEffect(() => {
    // An answer has a parent and is placed among that comment's answers, so jumping to the top
    // would lead away from it.
    if (added && !added.parentIdStr) area?.scrollTo({ top: 0, behavior: 'smooth' })
  }, [added])
  return null
})

const CommentBar = observer(({ comments }: Props) => {
  // Reading these while rendering is what makes the observer follow them; a read inside a callback
  // would not. The notice at the bottom compares `length`, not `text.length`, and appears only
  // above `longestComment`, not at it.
  const { bot, text, length, replyTo, canSend, focus } = comments
  const field = useRef<HTMLTextAreaElement>(null)
  useEffect(() => {
    // The textarea is rendered in every case, so the ref is set when this effect runs. It runs
    // again only if the value of `focus` changes, and a falsy value leaves the focus alone.
    if (focus) field.current!.focus()
  }, [focus])
  return (
    <footer className="shrink-0 border-t border-white/10 px-16 pt-10 pb-[max(env(safe-area-inset-bottom),0.75rem)]">
      {replyTo && (
        <p className="flex items-center gap-8 pb-8 pl-40 text-12 text-white/64">
          <span className="min-w-0 flex-1 truncate">
            {replyTo.userInfo.name || t('deletedUser')}: {replyTo.content}
          </span>
          <button
            type="button"
            aria-label={t('cancel')}
            onClick={() => comments.answer(null)}
            className="tap relative transition active:scale-96"
          >
            <Icon name="x" size={16} />
          </button>
        </p>
      )}
      <div className="flex items-end gap-8">
        <Avatar src={userManager.user.avatarUrl} size={32} className="mb-6" />
        <label className="flex min-h-44 min-w-0 flex-1 cursor-text items-end gap-8 rounded-24 bg-white/8 py-6 pr-6 pl-16">
          <textarea
            ref={field}
            value={text}
            rows={1}
            enterKeyHint="send"
            aria-label={t('comment')}
            placeholder={replyTo ? t('reply') : t('leaveCommentTo', displayName(bot))}
            onChange={event => comments.type(event.target.value)}
            onKeyDown={event => {
              // Shift+Enter keeps its line break. While an input method is composing, Enter
              // confirms the suggested characters and must not send half a word.
              if (event.key !== 'Enter' || event.shiftKey || event.nativeEvent.isComposing) return
              event.preventDefault()
              void comments.send()
            }}
            className="field-sizing-content max-h-110 min-w-0 flex-1 resize-none self-center text-14 outline-none placeholder:text-white/50"
          />
          <button
            type="button"
            aria-label={t('send')}
            disabled={!canSend}
            onClick={comments.send}
            className={`tap relative flex size-32 shrink-0 items-center justify-center rounded-full transition active:scale-96 ${canSend ? 'bg-white text-ink' : 'bg-white/10 text-white/50'}`}
          >
            <Icon name="arrow-up" size={18} stroke={2.25} />
          </button>
        </label>
      </div>
      {length > longestComment && (
        <p role="status" className="pt-8 pl-40 text-12 text-warn tabular-nums">
          {t('tooLong', length, longestComment)}
        </p>
      )}
    </footer>
  )
})
