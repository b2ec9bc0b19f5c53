type AdEventType =
  | 'onAdLoaded'
  | 'onAdLoadFailed'
  | 'onAdDisplayed'
  | 'onAdDisplayFailed'
  | 'onAdClicked'
  | 'onAdReceivedReward'
  | 'onAdHidden'

/** An advertiser's plug-in in the phone's shell. Browsers have none, nor has the app until somebody adds one. */
interface AdsPlugin {
  /** Asks the user, where the law wants that. */
  requestConsent(): Promise<{ canRequestAds?: boolean }>
  initialize(): Promise<{ success?: boolean }>
  loadRewardedAd(ad: { adUnitId: string }): Promise<unknown>
  showRewardedAd(ad: { adUnitId: string }): Promise<unknown>
  addListener(name: 'onAdEvent', hear: (event: { type: AdEventType }) => void): Promise<{ remove(): unknown }>
}

declare global {
  var Capacitor: { Plugins?: { AdsHelper?: AdsPlugin } } | undefined
}

// In milliseconds.
/** Time to read what they are asked to agree to. Whoever decides later sees ads from the next time on. */
const longestQuestion = 30_000
/** Nobody waits longer for an ad. */
const patience = 8000
/** Some never tell that they were closed. */
const longestAd = 180_000

/**
 * Loads an ad that gives a reward. Returns what shows it and tells whether it was watched, or null if there is none.
 * Before the user has agreed to that, the advertiser is asked for nothing.
 */
export async function loadAd(
  adUnitId: string,
  onEvent: (type: AdEventType) => void,
): Promise<(() => Promise<boolean>) | null> {
  const ads = globalThis.Capacitor?.Plugins?.AdsHelper
  if (!ads || !adUnitId) return null
  if (!(await within(longestQuestion, ads.requestConsent()))?.canRequestAds) return null
  if (!(await within(patience, ads.initialize()))?.success) return null

  let isRewarded = false
  let isAwaited = (_type: AdEventType) => {}
  const first = (types: AdEventType[], limit: number) =>
    new Promise<AdEventType | undefined>(resolve => {
      setTimeout(resolve, limit)
      isAwaited = type => types.includes(type) && resolve(type)
    })
  const listener = await ads.addListener('onAdEvent', ({ type }) => {
    if (type === 'onAdReceivedReward') isRewarded = true
    onEvent(type)
    isAwaited(type)
  })
  const loaded = first(['onAdLoaded', 'onAdLoadFailed'], patience)
  ads.loadRewardedAd({ adUnitId }).catch(() => isAwaited('onAdLoadFailed'))
  if ((await loaded) !== 'onAdLoaded') {
    listener.remove()
    return null
  }
  return async () => {
    const closed = first(['onAdHidden', 'onAdDisplayFailed'], longestAd)
    ads.showRewardedAd({ adUnitId }).catch(() => isAwaited('onAdDisplayFailed'))
    await closed
    listener.remove()
    return isRewarded
  }
}

/** Null if it takes longer. */
const within = <T>(limit: number, answer: Promise<T>): Promise<T | null> =>
  Promise.race([answer, new Promise<null>(resolve => setTimeout(resolve, limit, null))])
