import { flag, type RecordOf, record, text, whole } from '../common/record'

/** What a notice is about, and where it leads. */
const NotificationDataModel = record({
  title: text(),
  /** With markup in notifications. In activities, *asterisks* mark a name. */
  body: text(),
  image: text(),
  /** Shown in lists in place of the body. */
  summary: text(),
  icon: text(),
  jumpTo: text(),
  jumpValue: text(),
  botId: text(),
  commentIdStr: text(),
  /** The character that the one of `botId` is a clone of. */
  originalBotId: text(),
  followerId: text(),
  userAvatar: text(),
  userName: text(),
})

/** Something that the service tells a user: a notification, or an activity of others that concerns them. */
export const NotificationModel = record({
  id: whole(),
  type: text(),
  data: NotificationDataModel,
  /** In milliseconds. */
  sendTime: whole(),
  /** The user follows whoever follows them. */
  followed: flag(),
  followerName: text(),
})
export type NotificationModel = RecordOf<typeof NotificationModel>

const activities = ['bot_like', 'pic_comment_reply', 'pic_comment_like', 'user_follow', 'followee_feature_notify']

export const isActivity = ({ type }: NotificationModel): boolean => activities.includes(type)
