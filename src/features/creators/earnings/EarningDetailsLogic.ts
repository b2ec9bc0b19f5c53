/*
 * Holds the state of the page that lists earnings and exchanges by day, narrowed by a period and a
 * filter. Both are read by the list's loader at each request, so a change sets the field first and
 * then restarts the list. An exchange of Quors refreshes the list as it stands, with the same
 * choice.
 */
import { makeAutoObservable } from 'mobx'
import { ask } from '../../../api'
import { track } from '../../../common/track'
import {
  type CreatorEarningRecord,
  type CreatorEarningType,
  type CreatorRevenuePeriod,
  getEarningRecords,
} from '../../../contract'
import type { CustomPagingController } from '../../../ui'
import { quorsExchanged } from '../../../wallet'
import { periodList } from './periodList'

/**
 * Whoever opens the page has to name a period. The earnings page passes the one it shows, so that
 * both agree at first.
 */
declare module '../../../navigation' {
  interface Routes {
    '/earningDetails': { period: CreatorRevenuePeriod }
  }
}

/** By their names in events. */
export type CreatorEarningFilter = 'all' | 'available' | 'exchanges'
/**
 * Translates a filter into the type the service expects: 'exchanges' is sent as 'Exchanges'. As a
 * full `Record`, it fails to compile if a filter is added without its type.
 */
const types: Record<CreatorEarningFilter, CreatorEarningType | 'All'> = {
  all: 'All',
  available: 'Available',
  exchanges: 'Exchanges',
}

/** What was earned and exchanged, day by day. */
export class EarningDetailsLogic {
  filter: CreatorEarningFilter = 'all'
  period: CreatorRevenuePeriod
  readonly records: CustomPagingController<CreatorEarningRecord, object>

  constructor({ period }: { period: CreatorRevenuePeriod }, gone: AbortSignal) {
    this.period = period
    // Each page asks for up to 40 records. The cursor takes the day together with the story, as
    // one day can hold records of several stories.
    this.records = periodList(
      (cursor, signal) =>
        ask(getEarningRecords, { period: this.period, type: types[this.filter], limit: 40, ...cursor }, { signal }),
      ({ next_cursor_day_start_ms, next_cursor_story_id }) => ({
        cursor_day_start_ms: next_cursor_day_start_ms,
        cursor_story_id: next_cursor_story_id,
      }),
      gone,
    )
    makeAutoObservable(this, { records: false }, { autoBind: true })
    quorsExchanged.on(() => void this.records.refresh(), gone)
  }

  /**
   * A tap on the chosen filter is still reported, but loads nothing. That is why the event comes
   * before the comparison, unlike in `CreatorEarningsLogic.show`.
   */
  filterBy(filter: CreatorEarningFilter) {
    track('EarningsDetailsTabClick', { type: filter })
    if (filter === this.filter) return
    this.filter = filter
    void this.records.restart()
  }

  /**
   * Keeps the filter, so going from week to month under 'exchanges' lists the month's exchanges.
   */
  showPeriod(period: CreatorRevenuePeriod) {
    if (period === this.period) return
    this.period = period
    void this.records.restart()
  }
}
