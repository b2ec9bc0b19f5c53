import { en } from '../../src/i18n/en'
import { Refusal, Refused } from '../requests/envelope'
import type { Storage } from '../storage'
import { Store } from '../storage/Store'

export const hours = 8
const period = hours * 60 * 60_000
const day = 24 * 60 * 60_000
const refillsADay = 3

/** The free text messages: a number for some hours, which begin with the first message. */
export class Allowance extends Store {
  /** 0 if there is no limit. */
  readonly most: number

  constructor(storage: Storage, clock: () => number, most: number) {
    super(storage, clock)
    this.most = most
    storage.create(`
      create table freeMessage (
        userId text not null references user on delete cascade, messageId text not null, time integer not null,
        primary key (userId, messageId)
      ) without rowid;
      create table messageRefill (
        userId text not null references user on delete cascade, operationId text not null, time integer not null,
        primary key (userId, operationId)
      ) without rowid;
    `)
  }

  /** What is left, and the seconds until all of them are back. */
  of(userId: string): { left: number; seconds: number; refills: number } {
    const { used, since } = this.#current(userId)
    const sql = 'select count(*) as count from messageRefill where userId = ? and time > ?'
    const refills = Number(this.storage.get(sql, userId, this.clock() - day)?.count)
    return {
      left: Math.max(0, this.most - used),
      seconds: used ? Math.ceil((since + period - this.clock()) / 1000) : 0,
      refills: refillsADay - refills,
    }
  }

  isUsedUp(userId: string): boolean {
    return this.most > 0 && this.of(userId).left === 0
  }

  /** Counts a message, and only once. Returns whether it was still free. */
  use(userId: string, messageId: string): boolean {
    if (!this.most) return true
    return this.storage.transaction(() => {
      const isCounted = 'select 1 from freeMessage where userId = ? and messageId = ?'
      if (this.storage.get(isCounted, userId, messageId)) return true
      const { used } = this.#current(userId)
      if (used >= this.most) return false
      if (!used) this.#forget(userId)
      this.storage.run('insert into freeMessage values (?, ?, ?)', userId, messageId, this.clock())
      return true
    })
  }

  /** Brings all of them back at once. A repeated operation does nothing. */
  refill(userId: string, operationId: string) {
    this.storage.transaction(() => {
      const isDone = 'select 1 from messageRefill where userId = ? and operationId = ?'
      if (this.storage.get(isDone, userId, operationId)) return
      if (!operationId || this.of(userId).refills < 1) throw new Refusal(Refused.tooOften, en.noMoreNoticesToday)
      this.storage.run('insert into messageRefill values (?, ?, ?)', userId, operationId, this.clock())
      this.#forget(userId)
    })
  }

  #current(userId: string): { used: number; since: number } {
    const sql = 'select count(*) as used, min(time) as since from freeMessage where userId = ?'
    const row = this.storage.get(sql, userId)
    const [used, since] = [Number(row?.used), Number(row?.since)]
    // The clock may have been put back.
    return Math.abs(this.clock() - since) < period ? { used, since } : { used: 0, since: 0 }
  }

  #forget(userId: string) {
    this.storage.run('delete from freeMessage where userId = ?', userId)
  }
}
