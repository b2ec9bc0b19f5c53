import { getQuota } from '../../src/contract'
import type { SubscriptionQuotaModel } from '../../src/models'
import type { Api } from '../requests/Api'

/** Whoever runs the service on a machine of their own does not run out of messages, and nobody shows them advertisements. */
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
  appIcon: true,
}

export function quotaPaths(api: Api) {
  api.own(getQuota, () => ({ remainingQuota, adsQuota: {} }))
}
