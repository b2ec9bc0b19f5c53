import { getQuota } from '../../src/contract'
import type { SubscriptionQuotaModel } from '../../src/models'
import type { Parts } from '../parts'
import type { Api } from '../requests/Api'

/** On their own machine, nobody should run out of messages or see ads. */
const remainingQuota: Partial<SubscriptionQuotaModel> = {
  unlimitedTextMsg: true,
  unlimitedPhotos: true,
  unlimitedVideos: true,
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

export function quotaPaths(api: Api, { calls, hearings, modes }: Parts) {
  api.own(getQuota, ({ userId }) => ({
    remainingQuota: {
      ...remainingQuota,
      voiceMessageSeconds: hearings.freeSeconds(userId),
      msgTrailCount: modes.trialsLeft(userId),
      voiceCallMinutes: Math.ceil(calls.freeSeconds(userId) / 60),
    },
    adsQuota: {},
  }))
}
