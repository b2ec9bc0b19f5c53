/*
 * Shows the comments on a character under a title bar. The logic makes the `Comments` from the
 * route's arguments, and the view draws from that one object.
 */
import { CommentsView } from '../../../comments'
import { t } from '../../../i18n'
import { page } from '../../../navigation'
import { TopBar } from '../../../ui'
import { CommentsDetailLogic } from './CommentsDetailLogic'

export default page(CommentsDetailLogic, ({ logic }) => (
  <div className="flex h-full flex-col pt-[max(env(safe-area-inset-top),0.5rem)]">
    <TopBar title={t('comments')} />
    <main className="min-h-0 flex-1">
      <CommentsView comments={logic.comments} />
    </main>
  </div>
))
