/*
 * Keeps the filter and the paged list behind the notifications page. Each loaded page is marked as
 * seen in the feed, which is separate from being read: that is kept in `readNotices` and changes
 * when a notice is opened or all are marked. A new filter restarts the list.
 */
import { makeAutoObservable } from 'mobx'
import { serviceTime } from '../../../common/serviceTime'
import { track } from '../../../common/track'
import { t } from '../../../i18n'
import { type NoticePlace, noticePage, notifications } from '../../../messaging'
import type { NotificationModel } from '../../../models'
import { open } from '../../../navigation'
import { CustomPagingController, confirm } from '../../../ui'
import { askForFilter } from './askForFilter'
import { readNotices } from './readNotices'

declare module '../../../navigation' {
  interface Routes {
    '/notifications': undefined
  }
}

type Filter = 'notifications' | 'official' | 'review' | 'reward'

const filterLabels = (): Record<Filter, string> => ({
  notifications: t('allNotifications'),
  official: t('official'),
  review: t('reviewNotices'),
  reward: t('rewards'),
})

/** What the service has told the user. */
export class NotificationsLogic {
  filter: Filter = 'notifications'
  readonly list: CustomPagingController<NotificationModel, NoticePlace>

  constructor(_: undefined, gone: AbortSignal) {
    track('NotificationCenterShow')
    const feed = notifications()
    // Opening the page marks the feed as seen at once, without waiting for the list to load.
    feed.markSeen()
    void feed.refresh()
    this.list = new CustomPagingController(
      async (next, signal) => {
        const page = await noticePage(this.filter, next, signal)
        // Skips failed loads, which have no `items`, and loads that were called off.
        if ('items' in page && !signal.aborted) feed.markSeen(page.items)
        return page
      },
      gone,
      { id: notice => String(notice.id) },
    )
    makeAutoObservable(this, { list: false }, { autoBind: true })
  }

  async chooseFilter() {
    const filter = await askForFilter(filterLabels(), this.filter)
    if (filter) this.show(filter)
  }

  show(filter: Filter) {
    // Choosing the current filter again keeps the loaded pages. Otherwise the field has to change
    // before the restart, since the loader reads it.
    if (filter === this.filter) return
    this.filter = filter
    void this.list.restart()
  }

  openNotice(notice: NotificationModel) {
    // Marked as read before the detail page opens, so the mark does not depend on how that goes.
    readNotices.add(notice)
    track('NotificationCenterClick', { id: notice.id, content_type: notice.data.image ? 'text_image' : 'text' })
    void open('/notificationDetail', { notice })
  }

  async onTapCleanAll() {
    // Without a yes, no notice changes its state.
    if (!(await confirm({ name: 'CleanAllNotificationDialog', title: t('markAllAsReadQuestion') }))) return
    // The clock of this device may be behind.
    readNotices.addAll(Math.max(serviceTime(), ...this.list.items.map(({ sendTime }) => sendTime)))
  }
}
