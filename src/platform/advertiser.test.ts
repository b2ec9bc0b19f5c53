/*
 * Checks `loadAd` against a fake plug-in on `globalThis.Capacitor`, which notes the calls it gets
 * and sends its events by timer. Each test clears that global at its end, because `loadAd` looks
 * there for an advertiser and returns null without one.
 */
import { expect, test, vi } from 'vitest'
import { loadAd } from './advertiser'

/** An advertiser who tells what they are asked for. */
function advertiser({ agrees = true, has = true, rewards = true, silentAt = '' }) {
  const asked: string[] = []
  // Does nothing until `loadAd` puts its own listener here through `addListener`, which it does
  // before it requests an ad.
  let tell = (_event: { type: never }) => {}
  const answering =
    (name: string, answer: object, ...types: string[]) =>
    async () => {
      asked.push(name)
      if (name === silentAt) return new Promise<never>(() => {})
      // Types are sent in the order given: the reward comes before `onAdHidden`, which ends the
      // wait, so it is noted in time.
      setTimeout(() => types.forEach(type => void tell({ type: type as never })))
      return answer
    }
  const plugin = {
    requestConsent: answering('requestConsent', { canRequestAds: agrees }),
    initialize: answering('initialize', { success: true }),
    loadRewardedAd: answering('loadRewardedAd', {}, has ? 'onAdLoaded' : 'onAdLoadFailed'),
    showRewardedAd: answering('showRewardedAd', {}, ...(rewards ? ['onAdReceivedReward'] : []), 'onAdHidden'),
    addListener: async (_: 'onAdEvent', hear: typeof tell) => {
      tell = hear
      return { remove: () => asked.push('remove') }
    },
  }
  globalThis.Capacitor = { Plugins: { AdsHelper: plugin } }
  return asked
}

/**
 * Undefined means there was no ad to show; true or false tells whether the one shown brought the
 * reward.
 */
const watch = async () => (await loadAd('unit', () => {}))?.()

test('an ad is only asked for with consent, and only a reward counts as one', async () => {
  expect(await watch()).toBeUndefined()
  const refused = advertiser({ agrees: false })
  expect(await watch()).toBeUndefined()
  expect(refused).toEqual(['requestConsent'])
  const empty = advertiser({ has: false })
  expect(await watch()).toBeUndefined()
  expect(empty.at(-1)).toBe('remove')
  advertiser({})
  expect(await watch()).toBe(true)
  advertiser({ rewards: false })
  expect(await watch()).toBe(false)
  globalThis.Capacitor = undefined
})

test.each(['requestConsent', 'initialize', 'loadRewardedAd'])(
  'nobody waits long for an advertiser who never answers %s',
  async silentAt => {
    vi.useFakeTimers()
    advertiser({ silentAt })
    const ad = watch()
    // Reaches the longest limit, 30 seconds for consent. The other two steps give up after 8.
    await vi.advanceTimersByTimeAsync(30_000)
    expect(await ad).toBeUndefined()
    vi.useRealTimers()
    globalThis.Capacitor = undefined
  },
)
