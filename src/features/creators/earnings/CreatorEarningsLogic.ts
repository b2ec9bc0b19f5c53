/*
 * Holds the state of the page on a creator's earnings: the chosen period, the wallet's figures and
 * a paged list of stories. The figures for both periods come with one overview, so changing the
 * period only picks another part of it, while the stories are asked for again. An exchange of
 * Quors also refreshes the stories. Both the list and that subscription are given the `gone`
 * signal.
 */
import { makeAutoObservable } from 'mobx'
import { ask } from '../../../api'
import { track } from '../../../common/track'
import { type CreatorEarningsStory, type CreatorRevenuePeriod, getStoryEarnings } from '../../../contract'
import type { CustomPagingController } from '../../../ui'
import { quors, quorsExchanged, wholeQuors } from '../../../wallet'
import { periodList } from './periodList'

declare module '../../../navigation' {
  interface Routes {
    '/creatorEarnings': undefined
  }
}

/** What the user's stories have earned this week or month. */
export class CreatorEarningsLogic {
  /**
   * The loader of the stories reads this anew for each request, so it has to be set before the
   * list is restarted.
   */
  period: CreatorRevenuePeriod = 'week'
  readonly quors = quors()
  readonly stories: CustomPagingController<CreatorEarningsStory, object>

  constructor(_: undefined, gone: AbortSignal) {
    this.stories = periodList(
      (cursor, signal) => ask(getStoryEarnings, { period: this.period, ...cursor }, { signal }),
      ({ next_cursor_quor_unit, next_cursor_story_id }) => ({
        cursor_quor_unit: next_cursor_quor_unit,
        cursor_story_id: next_cursor_story_id,
      }),
      gone,
    )
    // `quors` and `stories` are left out, so MobX doesn't wrap these two fields. `autoBind` is
    // needed because `refresh` and `trackShown` are handed over as bare functions.
    makeAutoObservable(this, { quors: false, stories: false }, { autoBind: true })
    quorsExchanged.on(() => void this.stories.refresh(), gone)
    // Hangs on this first load alone, so a later refresh doesn't report the page as shown again.
    void this.quors.load().then(this.trackShown)
  }

  /** Of the period, in whole Quors. */
  get totals() {
    // Without an overview all three amounts are 0, so the getter can be read before anything has
    // loaded.
    const {
      available_quor_unit = 0,
      converted_quor_unit = 0,
      converted_gems: gems = 0,
    } = this.quors.overview?.[this.period] ?? {}
    // Each part is converted by itself and the total is their sum, so that the figures shown side
    // by side add up.
    const [available, converted] = [wholeQuors(available_quor_unit), wholeQuors(converted_quor_unit)]
    return { total: available + converted, available, converted, gems }
  }

  /**
   * Loads both at once, and is true only if both succeed.
   */
  async refresh(): Promise<boolean> {
    const done = await Promise.all([this.quors.load(), this.stories.refresh()])
    return done.every(Boolean)
  }

  /**
   * Choosing the period already shown neither counts as a click nor loads anything.
   */
  show(period: CreatorRevenuePeriod) {
    if (period === this.period) return
    track('EarningsPeriodTabClick', { type: period })
    this.period = period
    void this.stories.restart()
  }

  /**
   * If the load brought no overview, nothing is reported, rather than amounts of 0 that nobody has
   * seen.
   */
  trackShown() {
    const { overview, available } = this.quors
    if (!overview) return
    const pending_quors = wholeQuors(overview.pending_quor_unit)
    track('EarningsPageShow', { available_quors: available ?? 0, pending_quors })
  }
}
