/*
 * Draws the notifications as cards, with buttons to filter them and to mark all as read. The list
 * and the filter come from the logic, while `readNotices` tells which cards get the unread dot. A
 * tap on a card goes back to the logic, which records the notice as read and opens it in full.
 */
import { observer } from 'mobx-react-lite'
import { serviceTime } from '../../../common/serviceTime'
import { textOf } from '../../../common/textOf'
import { timeAgoShort } from '../../../common/timeAgoShort'
import { t, translated } from '../../../i18n'
import { Picture } from '../../../media'
import type { NotificationModel } from '../../../models'
import { page } from '../../../navigation'
import { CustomPagedListView, IconButton, Notice, Screen } from '../../../ui'
import { NotificationsLogic } from './NotificationsLogic'
import { readNotices } from './readNotices'

/**
 * The button to mark all is there only while some loaded notice is unread; an empty list gives
 * false, and pages not yet loaded do not count. The filter button is marked as chosen for anything
 * but 'notifications', the value that stands for all.
 */
export default page(NotificationsLogic, ({ logic }) => (
  <Screen
    title={t('notification')}
    actions={
      <>
        {logic.list.items.some(notice => !readNotices.has(notice)) && (
          <IconButton name="mail-open" label={t('markAllAsReadQuestion')} onClick={logic.onTapCleanAll} />
        )}
        <IconButton
          name="list-filter"
          label={t('filters')}
          onClick={logic.chooseFilter}
          chosen={logic.filter !== 'notifications'}
        />
      </>
    }
    onRefresh={() => logic.list.refresh()}
  >
    <CustomPagedListView
      list={logic.list}
      row={notice => <Card notice={notice} onTap={() => logic.openNotice(notice)} />}
      shape={<i className="mb-12 block h-160 shimmer rounded-16" />}
      empty={<Notice icon="bell" title={t('noNotificationsYet')} className="py-80" />}
    />
  </Screen>
))

/**
 * An observer of its own, so a card can redraw without the whole page when observable state that
 * it reads changes.
 */
const Card = observer(({ notice, onTap }: { notice: NotificationModel; onTap: () => unknown }) => {
  // The picture is optional. The text below the title is the translated summary, or the plain text
  // of the body if that comes out empty.
  const { title, image, summary, body } = notice.data
  return (
    <div className="pb-12">
      <button
        type="button"
        onClick={onTap}
        className="relative block w-full overflow-hidden rounded-16 bg-white/5 text-left transition active:scale-96"
      >
        {image && (
          <span className="block aspect-video bg-white/5">
            <Picture src={image} className="object-cover object-[50%_20%]" />
          </span>
        )}
        <span className="block p-16">
          <span className="flex items-center gap-8">
            <b dir="auto" className="line-clamp-2 min-w-0 flex-1 text-16 font-medium">
              {translated(title)}
            </b>
            {!readNotices.has(notice) && (
              <i role="img" aria-label={t('unread')} className="size-8 shrink-0 rounded-full bg-danger" />
            )}
            <span className="shrink-0 text-12 text-white/50">
              {timeAgoShort(notice.sendTime * 1000, serviceTime())}
            </span>
          </span>
          <span dir="auto" className="line-clamp-2 pt-4 text-14 text-white/64">
            {translated(summary) || textOf(body)}
          </span>
        </span>
      </button>
    </div>
  )
})
