import { flag, type RecordOf, record, whole } from '../common/record'

/** What a user may do, and how often. */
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
  /** The remaining free text messages. */
  textMsgCount: whole(),
  /** Seconds until free text messages return. */
  textMsgDuration: whole(),
  videoCount: whole(),
  voiceCallMinutes: whole(),
  voiceMessageSeconds: whole(),
  cloudBackup: flag(),
  exportMsg: flag(),
  appIcon: flag(),
  /** The remaining long messages of the trial. */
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

/** The rewards for watching ads, and how often they can still be earned. */
export const AdsQuota = record({
  adsEarnProfileCount: whole(),
  adsEarnTextMsgCount: whole(),
  remainAdsProfileCount: whole(),
  /** How often an ad can still restore the free messages. */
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
