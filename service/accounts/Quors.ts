import { en } from '../../src/i18n/en'
import { filled } from '../../src/i18n/filled'
import { Refusal, Refused } from '../requests/envelope'
import type { Storage } from '../storage'
import { Store } from '../storage/Store'
import type { Gems } from './Gems'

/** Fewer can't be exchanged. */
export const leastQuors = 50
/** For one Quor. */
export const gemsForOne = 1

const day = 86_400_000

/** What a story has earned on a day, or with a negative amount, what was exchanged on it. */
export interface QuorDay {
  /** When the day began in UTC. */
  day: number
  /** Empty for an exchange. */
  storyId: string
  quors: number
}

/** What users earn with their stories: a Quor for each message that others write in them. Quors become gems. */
export class Quors extends Store {
  readonly #gems: Gems

  constructor(storage: Storage, gems: Gems, clock: () => number) {
    super(storage, clock)
    this.#gems = gems
    storage.create(`
      create table quorBooking (
        userId text not null references user on delete cascade, operationId text not null, amount integer not null,
        storyId text not null, time integer not null, primary key (userId, operationId)
      ) without rowid;
    `)
  }

  balance(userId: string): number {
    const sql = 'select sum(amount) as quors from quorBooking where userId = ?'
    return Number(this.storage.get(sql, userId)?.quors ?? 0)
  }

  /** Day by day, the newest first. */
  days(userId: string, since: number): QuorDay[] {
    const sql = `select time / ${day} * ${day} as day, storyId, sum(amount) as quors from quorBooking
      where userId = ? and time >= ? group by day, storyId order by day desc, storyId`
    const rows = this.storage.all(sql, userId, since)
    return rows.map(row => ({ day: Number(row.day), storyId: String(row.storyId), quors: Number(row.quors) }))
  }

  /** Somebody has written in a story of this user. Each message counts once. */
  earn(userId: string, messageId: string, storyId: string) {
    const sql = 'insert or ignore into quorBooking values (?, ?, 1, ?, ?)'
    this.storage.run(sql, userId, `message ${messageId}`, storyId, this.clock())
  }

  /** Returns the gems. A repeated request returns the same, and gives nothing more. */
  exchange(userId: string, requestId: string, quors: number): number {
    const booking = `exchange ${requestId}`
    return this.storage.transaction(() => {
      const known = this.storage.get(
        'select amount from quorBooking where userId = ? and operationId = ?',
        userId,
        booking,
      )
      if (known && known.amount !== -quors)
        throw new Refusal(Refused.unreadable, 'This id belongs to another exchange.')
      if (known) return quors * gemsForOne
      if (!requestId || !Number.isSafeInteger(quors) || quors < leastQuors)
        throw new Refusal(Refused.unreadable, filled(en.exchangeAtLeast, leastQuors))
      if (quors > this.balance(userId))
        throw new Refusal(Refused.unreadable, filled(en.exchangeAmountHint, leastQuors, 1))
      this.storage.run(`insert into quorBooking values (?, ?, ?, '', ?)`, userId, booking, -quors, this.clock())
      this.#gems.give(userId, booking, quors * gemsForOne, 'exchange')
      return quors * gemsForOne
    })
  }
}
