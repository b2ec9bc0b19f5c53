import { list, record, whole } from '../common/record'
import { NotificationModel } from '../models'
import { operationID, post, userId } from './request'

/** What a list of notices contains. */
export const NotificationFilter = {
  notifications: 0,
  official: 1,
  review: 2,
  reward: 4,
  characterUpdates: 5,
  likes: 6,
  comments: 7,
  activities: 8,
} as const
export type NotificationFilter = keyof typeof NotificationFilter

/** Where a page ended, from which the next one goes on. -1 stands for the newest notice, 0 for the end. */
const ends = { lastGlobalRecordId: whole(), lastUserRecordId: whole() }
const pageSize = whole(20)

export const listNotifications = post(
  '/notification/v3/list',
  { operationID, userId, lastGlobalRecordId: whole(-1), lastUserRecordId: whole(-1), pageSize, filterType: whole() },
  record({ record: list(NotificationModel), ...ends }),
)
export const listNewFollowers = post(
  '/notification/follow/list',
  { operationID, userId, lastUserRecordId: whole(-1), pageSize },
  record({ record: list(NotificationModel), lastUserRecordId: whole() }),
)
