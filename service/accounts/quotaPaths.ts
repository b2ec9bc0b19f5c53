/*
 * Tells users what they may still do, gathered from the parts that count each kind of use, and
 * takes requests for more messages or selfies. What costs nothing is open to everybody through one
 * shared set of flags.
 */
import { earnFreeSelfie, getQuota, resetTextMessages } from '../../src/contract'
import type { SubscriptionQuotaModel } from '../../src/models'
import type { Parts } from '../parts'
import type { Api } from '../requests/Api'
import { hours } from './Allowance'

/** On their own machine, nobody should see ads, or pay for what costs nothing. */
const everybodys: Partial<SubscriptionQuotaModel> = {
  unlimitedProfileTimes: true,
  noAds: true,
  noWatermark: true,
  sendPictures: true,
  localSave: true,
  exportMsg: true,
  longTermMemory: true,
  permanentMemory: true,
  noChatFilter: true,
  appIcon: true,
}

/** What a user may still do. */
export function quotaOf(
  { calls, spokenMessages, unlocks, allowance, modes, freeSelfies }: Parts,
  userId: string,
): Partial<SubscriptionQuotaModel> {
  const { left, seconds } = allowance.of(userId)
  // Without a limit in allowance.most, texts are unlimited. Call time is rounded up to whole
  // minutes: 61 seconds left show as 2, and 1 second as 1, so 0 appears only when nothing is left.
  return {
    ...everybodys,
    unlimitedTextMsg: !allowance.most,
    textMsgCount: left,
    textMsgDuration: seconds,
    photoCount: unlocks.freeLeft(userId, 'photo'),
    videoCount: unlocks.freeLeft(userId, 'video'),
    selfieCount: freeSelfies.of(userId).left,
    voiceMessageSeconds: spokenMessages.freeSeconds(userId),
    msgTrailCount: modes.trialsLeft(userId),
    voiceCallMinutes: Math.ceil(calls.freeSeconds(userId) / 60),
  }
}

export function quotaPaths(api: Api, parts: Parts) {
  const { allowance, watchedNotices, freeSelfies } = parts
  // Three views for the app: what is left, the full measure, and what notices can still bring. It
  // is read afresh at each call.
  const answer = (userId: string) => ({
    remainingQuota: quotaOf(parts, userId),
    subscribeQuota: {
      ...everybodys,
      textMsgCount: allowance.most,
      textMsgDuration: hours * 3600,
      selfieCount: freeSelfies.aDay,
    },
    adsQuota: {
      adsEarnTextMsgCount: allowance.most,
      remainMsgRestTimes: allowance.of(userId).refills,
      adsSelfieCount: freeSelfies.noticesADay,
      remainAdsSelfieCount: freeSelfies.of(userId).notices,
      ...watchedNotices.of(userId),
    },
  })
  api.own(getQuota, ({ userId }) => answer(userId))
  api.own(resetTextMessages, ({ userId, input }) => {
    // Comes before answer, which then already counts the new messages.
    allowance.refill(userId, input.operationID)
    return answer(userId)
  })
  api.own(earnFreeSelfie, ({ userId, input }) => {
    freeSelfies.earn(userId, input.operationID)
    // Read after earning, so both numbers include the selfie just earned.
    const { left, notices } = freeSelfies.of(userId)
    return { remainFreeCount: left, remainAdsCount: notices }
  })
}
