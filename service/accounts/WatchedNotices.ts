import { en } from '../../src/i18n/en'
import { Refusal, Refused } from '../requests/envelope'
import { midnight, nextMidnight } from './days'
import type { Gems } from './Gems'

/** For each notice that was watched to its end. */
export const noticeGems = 5
export const noticesADay = 5

/** Gems for watching notices, a few times a day. */
export class WatchedNotices {
  readonly #gems: Gems
  readonly #clock: () => number

  constructor(gems: Gems, clock: () => number) {
    this.#gems = gems
    this.#clock = clock
  }

  of(userId: string) {
    const now = this.#clock()
    const watched = this.#gems.count(userId, 'notice', midnight(now), nextMidnight(now))
    return {
      gemsAdsRemainCount: Math.max(0, noticesADay - watched),
      gemsAdsRemainTotalCount: noticesADay,
      adsNextResetCountdown: Math.ceil((nextMidnight(now) - now) / 1000),
    }
  }

  /** `viewId` stands for one time that a notice was watched, however often it is reported. */
  watched(userId: string, viewId: string) {
    if (!viewId) throw new Refusal(Refused.unreadable, 'This notice has no id.')
    const booking = `notice ${viewId}`
    if (this.#gems.has(userId, booking)) return
    if (!this.of(userId).gemsAdsRemainCount) throw new Refusal(Refused.tooOften, en.noMoreNoticesToday)
    this.#gems.give(userId, booking, noticeGems, 'notice')
  }
}
