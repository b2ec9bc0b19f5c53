import { ask } from '../../../api'
import { event } from '../../../common/event'
import { track } from '../../../common/track'
import { follow, unfollow } from '../../../contract'
import { t } from '../../../i18n'
import type { SimpleUserInfo } from '../../../models'
import { haptic } from '../../../platform/haptic'
import { userManager } from '../../../session'
import { confirm, toast } from '../../../ui'

/** The user follows somebody, or no longer does. */
export const followChanged = event<Pick<SimpleUserInfo, 'userId' | 'followed'>>()

/** Those about whom the service is being told. A second tap would count twice. */
const changing = new Set<string>()

/** Follows somebody, or stops after a question. `from` is the place where it happens, by its name in events. */
export async function toggleFollow({ userId, followed }: SimpleUserInfo, from: string): Promise<void> {
  if (changing.has(userId)) return
  track('FollowUserClick', { from, followed_user_id: userId, type: followed ? 'unfollow' : 'follow' })
  if (followed && !(await confirm({ name: 'UnfollowDialog', title: t('unfollowQuestion') }))) return
  if (!followed) haptic.doubleLight()
  changing.add(userId)
  const { result, errorMsg } = await ask(followed ? unfollow : follow, { creatorId: userId }).finally(() =>
    changing.delete(userId),
  )
  if (!result) return toast.refused(errorMsg, t(followed ? 'somethingWentWrongTryAgain' : 'followFailed'))
  userManager.updateUser({ followee: Math.max(userManager.user.followee + (followed ? -1 : 1), 0) })
  if (!followed) toast.success(t('followed'))
  followChanged.emit({ userId, followed: !followed })
}
