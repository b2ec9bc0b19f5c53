import { text, whole } from '../../../common/record'
import type { NotificationModel } from '../../../models'
import { storedPerUser } from '../../../storage'

const ids = storedPerUser('NOTIFICATION_READ_ID_LIST', text())
/** Everything sent until then counts as read: at first, what was sent before the app kept this. */
const allUntil = storedPerUser('NOTIFICATION_READ_ALL_TIMESTAMP', whole(1_720_692_000_000))

const readIds = () => ids.get().split(',')

/** The notifications that the user has opened. */
export const readNotices = {
  has: ({ id, sendTime }: NotificationModel): boolean => sendTime <= allUntil.get() || readIds().includes(String(id)),

  add({ id }: NotificationModel) {
    void ids.set([...new Set([...readIds(), id])].filter(Boolean).join())
  },

  addAll(until: number) {
    void allUntil.set(until)
    void ids.remove()
  },
}
