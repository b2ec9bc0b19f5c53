/*
 * Shows the number of comments and the first two of them inside one large button that calls
 * onOpen. It reads a list that its caller loads, and starts loading by itself only when the user
 * retries after a failure.
 */
import { observer } from 'mobx-react-lite'
import { type Comments, commentCounts } from '../../../comments'
import { t } from '../../../i18n'
import { Avatar, Icon } from '../../../ui'
import { FailedPart } from '../FailedPart'

/** What others say about the character: the first comments, and the way to all of them. */
export const CommentPreview = observer(({ comments, onOpen }: { comments: Comments; onOpen: () => unknown }) => {
  // While next is undefined, no page has arrived and the shimmer shows, unless loading failed. A
  // next of null with no items means that there are no comments, which brings the inviting text.
  // The part for retrying stands outside the button, so that a tap on it doesn't open the comments
  // too, and is left out once there are items.
  const { items, next, failure } = comments.list
  return (
    <section className="space-y-12">
      <button
        type="button"
        onClick={() => void onOpen()}
        className="block w-full space-y-12 text-left transition active:scale-96"
      >
        <span className="flex items-center gap-8">
          <span className="text-16 font-medium">{t('comments')}</span>
          <span className="flex-1 text-14 text-white/50">{commentCounts().of(comments.bot) || ''}</span>
          <Icon name="chevron-right" size={20} className="text-white/64" />
        </span>
        {items.slice(0, 2).map(({ commentIdStr, userInfo, content }) => (
          <span key={commentIdStr} className="flex gap-12">
            <Avatar src={userInfo.avatar} size={32} />
            <span className="min-w-0">
              <span className="block truncate text-12 text-white/64">{userInfo.name || t('deletedUser')}</span>
              <span dir="auto" className="line-clamp-3 text-14">
                {content}
              </span>
            </span>
          </span>
        ))}
        {next === undefined && !failure && <i className="block h-64 rounded-16 shimmer" />}
        {next === null && items.length === 0 && (
          <span className="block text-14 whitespace-pre-line text-white/64">{t('loveCharacterComment')}</span>
        )}
      </button>
      {failure && !items.length && <FailedPart onRetry={() => comments.list.loadNext()} />}
    </section>
  )
})
