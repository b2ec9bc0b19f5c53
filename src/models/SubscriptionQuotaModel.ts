import { flag, type RecordOf, record, whole } from '../common/record'

/** What a user may do, and how much of it is left. */
export const SubscriptionQuotaModel = record({
  isOld: flag(),
  localSave: flag(),
  longTermMemory: flag(),
  noAds: flag(),
  noChatFilter: flag(),
  sendPictures: flag(),
  unlimitedPhotos: flag(),
  unlimitedTextMsg: flag(),
  unlimitedVideos: flag(),
  photoCount: whole(),
  selfieCount: whole(),
  /** Free text messages that are left. */
  textMsgCount: whole(),
  /** Seconds until they come back. */
  textMsgDuration: whole(),
  videoCount: whole(),
  voiceCallMinutes: whole(),
  voiceMessageSeconds: whole(),
  cloudBackup: flag(),
  exportMsg: flag(),
  appIcon: flag(),
  /** Long messages that are left for a trial. */
  msgTrailCount: whole(),
  freeProfileTimes: whole(),
  noWatermark: flag(),
  unlimitedProfileTimes: flag(),
  longTermMemoryMultiple: whole(),
  decoration: flag(),
  paidMsgCount: whole(),
  permanentMemory: flag(),
  chatMemoriesLength: whole(200),
  freeGemsBonus: whole(),
})
export type SubscriptionQuotaModel = RecordOf<typeof SubscriptionQuotaModel>

/** What watching ads earns, and how often it still can. */
export const AdsQuota = record({
  adsEarnProfileCount: whole(),
  adsEarnTextMsgCount: whole(),
  remainAdsProfileCount: whole(),
  /** How often an ad can still bring the free messages back. */
  remainMsgRestTimes: whole(),
  adsProfileCount: whole(),
  msgRestTimes: whole(),
  adsSelfieCount: whole(),
  remainAdsSelfieCount: whole(),
  adsEarnSelfieCount: whole(),
  adsWaterMarkCount: whole(),
  remainAdsWaterMarkCount: whole(),
  adsEarnWaterMarkCount: whole(),
  gemsAdsRemainCount: whole(),
  gemsAdsRemainTotalCount: whole(),
  adsNextResetCountdown: whole(),
})
export type AdsQuota = RecordOf<typeof AdsQuota>
