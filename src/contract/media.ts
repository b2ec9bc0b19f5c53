import { flag, maybe, record, text } from '../common/record'
import { SubscriptionQuotaModel, UserModel } from '../models'
import { get, operationID, operationId, post, userId } from './request'

/** Unlocks a character's picture or video for good. A repeated request costs nothing. */
export const unlockMedium = post(
  '/character/unlock/media',
  {
    operationID,
    userId,
    botId: text(),
    /** "photo" or "video". */
    mediaType: text(),
    url: text(),
    /** The message that contains it, if any. */
    clientMsgId: text(),
    /** The free ones are used up, as far as the app knows. */
    payByGems: flag(),
    unlockType: text(),
    from: text(),
  },
  record({ user: maybe(UserModel), remainingQuota: maybe(SubscriptionQuotaModel) }),
)

/** Whether the user has unlocked a picture or video, maybe on another device. */
const status = [{ operationId, botId: text(), url: text() }, record({ isUnlock: flag() })] as const
export const getPhotoStatus = get('/character/photos/status', ...status)
export const getVideoStatus = get('/character/video/status', ...status)
