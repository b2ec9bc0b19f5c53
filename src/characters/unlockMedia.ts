import { ask } from '../api'
import { currentAccount } from '../common/account'
import { track } from '../common/track'
import { getPhotoStatus, getVideoStatus, Quota, unlockMedium } from '../contract'
import { freeUnlocks, unlockedMedia, unlockPrice } from '../media'
import { botEventParams, type Media, type UserModel } from '../models'
import { userManager } from '../session'
import { toast } from '../ui'
import { tellGemsMissing } from './tellGemsMissing'

/**
 * Unlocks a picture or video for the price that it shows. Returns whether it can be seen now; otherwise the user has
 * been told why. `from` is the place, by its name in events, and `clientMsgId` the message that contains it.
 */
export async function unlockMedia(bot: UserModel, media: Media, from: string, clientMsgId = ''): Promise<boolean> {
  const price = unlockPrice(media)
  const isUnlocked = await unlockedMedia().during(media, async () => {
    if (price <= userManager.user.gems) {
      const { result, errorMsg } = await pay(bot, media, from, clientMsgId, price)
      if (!result) toast.refused(errorMsg)
      return result
    }
    if (await isUnlockedElsewhere(bot, media)) return true
    tellGemsMissing(from)
    return false
  })
  if (isUnlocked) unlockedMedia().markUnlocked(media.url)
  return isUnlocked === true
}

/** Uses one of the day's free ones for something that a character has just sent. If that fails, the user can still tap. */
export async function unlockForFree(bot: UserModel, media: Media, from: string, clientMsgId: string) {
  if (!unlockedMedia().isLocked(media) || freeUnlocks(media) === 0) return
  const answer = await unlockedMedia().during(media, () => pay(bot, media, from, clientMsgId, 0))
  if (answer?.result) unlockedMedia().markUnlocked(media.url)
}

/** Shows what the user has unlocked on another device. */
export async function findUnlocked(bot: UserModel, media: Media) {
  if (await unlockedMedia().during(media, () => isUnlockedElsewhere(bot, media)))
    unlockedMedia().markUnlocked(media.url)
}

async function isUnlockedElsewhere({ userId: botId }: UserModel, { url, isVideo }: Media): Promise<boolean> {
  const { data } = await ask(isVideo ? getVideoStatus : getPhotoStatus, { botId, url })
  return data.isUnlock
}

async function pay(bot: UserModel, { url, isVideo }: Media, from: string, clientMsgId: string, price: number) {
  const unlockType = isVideo ? 'video' : 'photo'
  const { quota } = userManager
  const payment = { unlockType, mediaType: unlockType, payByGems: price > 0, from, clientMsgId }
  const options = { signal: currentAccount().gone }
  const answer = await ask(unlockMedium, { botId: bot.userId, url, ...payment }, options)
  const { result, data } = answer
  if (!result) {
    // The price may have changed.
    void quota.refresh({ afterPending: true })
    return answer
  }
  track('UnlockMedia', {
    ...{ unlock_type: unlockType, paid_by_gems: price > 0, from, client_msg_id: clientMsgId },
    ...botEventParams(bot),
  })
  if (price > 0) track('GemsPaidSuccess', { unlock_type: unlockType, cost: price, ...botEventParams(bot) })
  if (data.user) userManager.updateUser({ gems: data.user.gems })
  if (data.remainingQuota) quota.apply(Quota.make({ remainingQuota: data.remainingQuota }))
  return answer
}
