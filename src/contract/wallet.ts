import { flag, list, optional, type RecordOf, record, text, whole } from '../common/record'
import { numbered } from './pages'
import { get, operationID, post, userId } from './request'

/** Gems that came or went. */
export const TransactionModel = record({
  /** What the user had afterwards. */
  balance: whole(),
  /** Below zero if they were used. */
  gems: whole(),
  /** In seconds. */
  timestamp: whole(),
  /** When these gems expire, in seconds. 0 if they never do. */
  expireAt: whole(),
  /** What it was, in the service's words. */
  type: text(),
  /** The character that it was for, if any. */
  botName: text(),
})
export type TransactionModel = RecordOf<typeof TransactionModel>

/** The newest first. `filter` is "added", "used" or nothing. */
export const getTransactions = post(
  '/transaction/v2/list',
  { operationID, userId, ...numbered, filter: text() },
  record({ list: list(TransactionModel) }),
)

/** The service counts Quors in ten-thousandths. */
export const quorUnits = 10_000

const CreatorRevenuePeriodSummary = record({
  /** Of what was earned in this time, this is left. */
  available_quor_unit: whole(),
  /** The rest was exchanged. */
  converted_quor_unit: whole(),
  converted_gems: whole(),
})
/** What authors earn when others write in their stories. */
export const CreatorEarningsOverview = record({
  available_quor_unit: whole(),
  /** Not yet settled. */
  pending_quor_unit: whole(),
  can_convert: flag(),
  week: CreatorRevenuePeriodSummary,
  month: CreatorRevenuePeriodSummary,
})
export type CreatorEarningsOverview = RecordOf<typeof CreatorEarningsOverview>
export const getEarnings = get('/creator/revenue-share/summary', {}, CreatorEarningsOverview)

/** The current one, in UTC. */
export type CreatorRevenuePeriod = 'week' | 'month'

/** `end_at_ms` is when the period ends. Then, the list begins anew. */
const ends = { has_more: flag(), end_at_ms: whole() }

const CreatorEarningsStory = record({
  story_id: text(),
  story_name: text(),
  cover_url: text(),
  total_available_quor_unit: whole(),
})
export type CreatorEarningsStory = RecordOf<typeof CreatorEarningsStory>
/** What each story has earned, the most first. A page goes on after the last story of the one before. */
export const getStoryEarnings = get(
  '/creator/revenue-share/stories/period-totals',
  { period: text('week'), ...optional({ cursor_quor_unit: whole(), cursor_story_id: text() }) },
  record({ ...ends, items: list(CreatorEarningsStory), next_cursor_quor_unit: whole(), next_cursor_story_id: text() }),
)

export type CreatorEarningType = 'Available' | 'Exchanges'
/** What a story has earned on a day, or what was exchanged on it. */
const CreatorEarningRecord = record({
  type: text(),
  /** In milliseconds. Days are those of UTC. */
  day_start_ms: whole(),
  story_id: text(),
  story_name: text(),
  available_quor_unit: whole(),
  converted_quor_unit: whole(),
  converted_gems: whole(),
})
export type CreatorEarningRecord = RecordOf<typeof CreatorEarningRecord>
/** The newest day first. `type` is "All" or one of the types. */
export const getEarningRecords = get(
  '/creator/revenue-share/stories',
  {
    ...{ period: text('week'), type: text('All'), limit: whole(40) },
    ...optional({ cursor_day_start_ms: whole(), cursor_story_id: text() }),
  },
  record({
    ...ends,
    items: list(CreatorEarningRecord),
    next_cursor_day_start_ms: whole(),
    next_cursor_story_id: text(),
  }),
)

/** The same `request_id` stands for the same exchange, however often it is sent. */
export const convertQuors = post(
  '/creator/revenue-share/convert',
  { request_id: text(), redeem_quor_unit: whole() },
  record({ request_id: text(), redeemed_quor_unit: whole(), converted_gems: whole(), available_quor_unit: whole() }),
)
