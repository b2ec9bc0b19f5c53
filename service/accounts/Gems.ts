import { Refusal, Refused } from '../requests/envelope'
import type { Storage } from '../storage'

/** What was bought, by its name in events. */
type Subject = 'persona' | 'voice' | 'story' | 'call' | 'photo' | 'video' | 'picture' | 'reward'

/** The users' gems. Balances and purchases are derived from the bookings, and from what everybody has at the start. */
export class Gems {
  readonly #storage: Storage
  readonly #clock: () => number
  readonly #atStart: number

  constructor(storage: Storage, clock: () => number, atStart = 0) {
    this.#storage = storage
    this.#atStart = atStart
    this.#clock = clock
    storage.create(`
      create table gemBooking (
        userId text not null references user on delete cascade, operationId text not null, amount integer not null,
        subject text not null, time integer not null, primary key (userId, operationId)
      ) without rowid;
    `)
  }

  balance(userId: string): number {
    return Math.max(0, this.#booked(userId))
  }

  /** Below zero if everybody had more at the start when this user spent it. */
  #booked(userId: string): number {
    const booked = this.#storage.get('select sum(amount) as gems from gemBooking where userId = ?', userId)
    return this.#atStart + Number(booked?.gems ?? 0)
  }

  /** The number of times that the user has paid for something. */
  bought(userId: string, subject: Subject): number {
    const sql = 'select count(*) as count from gemBooking where userId = ? and subject = ? and amount < 0'
    return Number(this.#storage.get(sql, userId, subject)?.count ?? 0)
  }

  /** How often something was booked, whatever it cost. */
  count(userId: string, subject: string): number {
    const sql = 'select count(*) as count from gemBooking where userId = ? and subject = ?'
    return Number(this.#storage.get(sql, userId, subject)?.count ?? 0)
  }

  /** Whether an operation is booked. */
  has(userId: string, operationId: string): boolean {
    const sql = 'select 1 from gemBooking where userId = ? and operationId = ?'
    return this.#storage.get(sql, userId, operationId) !== null
  }

  give(userId: string, operationId: string, amount: number, subject: string) {
    const sql = 'insert or ignore into gemBooking values (?, ?, ?, ?, ?)'
    const missing = -this.#booked(userId)
    // Nobody earns gems for what is long spent.
    if (amount > 0 && missing > 0)
      this.#storage.run(sql, userId, `settled ${operationId}`, missing, 'settled', this.#clock())
    this.#storage.run(sql, userId, operationId, amount, subject, this.#clock())
  }

  /** Charges for each operation only once, however often it arrives. What it has paid for can't be something else later. */
  pay(userId: string, operationId: string, price: number, subject: Subject) {
    if (!operationId) throw new Refusal(Refused.unreadable, 'This payment has no id.')
    const sql = 'select amount, subject from gemBooking where userId = ? and operationId = ?'
    const known = this.#storage.get(sql, userId, operationId)
    if (known?.subject === subject && known.amount === -price) return
    if (known) throw new Refusal(Refused.unreadable, 'This id has paid for something else.')
    if (this.balance(userId) < price) throw new Refusal(Refused.unreadable, "You don't have enough gems.")
    this.give(userId, operationId, -price, subject)
  }
}
