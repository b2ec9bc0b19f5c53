import { ask, type NetResultData } from '../api'
import { type Account, perAccount } from '../common/account'
import { list, whole } from '../common/record'
import { listNotifications, NotificationFilter } from '../contract'
import { isActivity, NotificationModel } from '../models'
import { onForeground } from '../platform/foreground'
import { type Stored, storedPerUser } from '../storage'
import type { PageOf } from '../ui'

/** More than a badge shows. */
const mostUnread = 100
/** In milliseconds. */
const refreshedEvery = 300_000

/** The newest notices of one sort, and how many of them the user hasn't seen. */
class NoticeFeed {
  readonly #filter: NotificationFilter
  readonly #account: Account
  readonly #newest: Stored<NotificationModel[]>
  /** When the last seen notice was sent. */
  readonly #seenUntil: Stored<number>

  constructor(account: Account, filter: NotificationFilter, key: string, seenKey: string) {
    this.#account = account
    this.#filter = filter
    this.#newest = storedPerUser(key, list(NotificationModel), { account })
    this.#seenUntil = storedPerUser(seenKey, whole(), { account })
  }

  get newest(): NotificationModel | undefined {
    return this.#newest.get()[0]
  }

  get unread(): number {
    return this.#newest.get().filter(this.#isUnread).length
  }

  /** The user has seen these, or all that are known. */
  markSeen(notices: readonly NotificationModel[] = this.#newest.get()) {
    const newest = Math.max(0, ...notices.map(({ sendTime }) => sendTime))
    if (newest > this.#seenUntil.get()) void this.#seenUntil.set(newest)
  }

  /** Without an answer, everything stays as it was. */
  async refresh() {
    const found: NotificationModel[] = []
    let next: NoticePlace | null = newest
    while (next && found.every(this.#isUnread) && found.length < mostUnread) {
      const page = await noticePage(this.#filter, next, this.#account.gone)
      if (!('items' in page)) return
      found.push(...page.items)
      next = page.next
    }
    await this.#newest.set(found)
  }

  readonly #isUnread = ({ sendTime }: NotificationModel) => sendTime > this.#seenUntil.get()
}

/** What the service tells the user. */
export const notifications = perAccount(
  account => new NoticeFeed(account, 'notifications', 'notifications_cache_key', 'NOTIFICATIONS_MAX_SEND_TIME'),
)
/** What others did that concerns the user. */
export const activities = perAccount(
  account => new NoticeFeed(account, 'activities', 'activities_cache_key', 'ACTIVITIES_MAX_SEND_TIME'),
)

/** Both by the names of their entries among the chats. */
export const noticeFeeds = { notification: notifications, activities } as const

export function keepNoticesFresh({ gone }: Account) {
  const refresh = () => Promise.all([notifications().refresh(), activities().refresh()])
  const timer = setInterval(refresh, refreshedEvery)
  gone.addEventListener('abort', () => clearInterval(timer))
  onForeground(refresh, gone)
  return refresh()
}

/** The last notice of a page. The service counts its own and those of the user apart. */
export interface NoticePlace {
  lastGlobalRecordId: number
  lastUserRecordId: number
}

const newest: NoticePlace = { lastGlobalRecordId: -1, lastUserRecordId: -1 }

/** A page of notices, for a `CustomPagingController`. */
export async function noticePage(
  filter: NotificationFilter,
  from: NoticePlace = newest,
  signal: AbortSignal,
): Promise<PageOf<NotificationModel, NoticePlace> | NetResultData> {
  const answer = await ask(
    listNotifications,
    { ...from, pageSize: 20, filterType: NotificationFilter[filter] },
    { signal },
  )
  if (!answer.result) return answer
  const { record, lastGlobalRecordId, lastUserRecordId } = answer.data
  const isOfActivities = ['activities', 'likes', 'comments', 'characterUpdates'].includes(filter)
  return {
    // Some services send both sorts when asked for all.
    items: record.filter(notice => isActivity(notice) === isOfActivities),
    next:
      lastGlobalRecordId || lastUserRecordId
        ? {
            lastGlobalRecordId: lastGlobalRecordId || from.lastGlobalRecordId,
            lastUserRecordId: lastUserRecordId || from.lastUserRecordId,
          }
        : null,
  }
}
