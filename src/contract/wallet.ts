import { list, type RecordOf, record, text, whole } from '../common/record'
import { numbered } from './pages'
import { operationID, post, userId } from './request'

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
