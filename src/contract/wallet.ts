import { flag, list, type RecordOf, record, text, whole } from '../common/record'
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

export const CreatorEarningsOverview = record({ available_quor_unit: whole(), can_convert: flag() })
export const getEarnings = get('/creator/revenue-share/summary', {}, CreatorEarningsOverview)

/** The same `request_id` stands for the same exchange, however often it is sent. */
export const convertQuors = post(
  '/creator/revenue-share/convert',
  { request_id: text(), redeem_quor_unit: whole() },
  record({ request_id: text(), redeemed_quor_unit: whole(), converted_gems: whole(), available_quor_unit: whole() }),
)
