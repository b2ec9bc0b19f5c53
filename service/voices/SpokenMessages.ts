import { freeVoiceMinutes } from '../../src/contract/voices'
import { en } from '../../src/i18n/en'
import type { Gems } from '../accounts/Gems'
import { Refusal, Refused } from '../requests/envelope'
import type { Storage } from '../storage'
import { Store } from '../storage/Store'

const day = 24 * 60 * 60_000

/** What users hear of their messages, and how they pay: with free seconds, then with a gem per second. */
export class SpokenMessages extends Store {
  readonly #gems: Gems

  constructor(storage: Storage, gems: Gems, clock: () => number) {
    super(storage, clock)
    this.#gems = gems
    storage.create(`
      create table hearing (
        userId text not null references user on delete cascade, messageId text not null, seconds integer not null,
        freeSeconds integer not null, paidAt integer, primary key (userId, messageId)
      ) without rowid;
    `)
  }

  freeSeconds(userId: string): number {
    const sql = 'select sum(freeSeconds) as used from hearing where userId = ? and paidAt > ?'
    const used = Number(this.storage.get(sql, userId, this.clock() - day)?.used ?? 0)
    return Math.max(0, 60 * freeVoiceMinutes - used)
  }

  /** Refuses if the user could not pay for it afterwards. */
  check(userId: string, messageId: string) {
    if (this.#isPaid(userId, messageId) || this.freeSeconds(userId) || this.#gems.balance(userId) > 0) return
    throw new Refusal(Refused.notEnoughGems, en.notEnoughGems)
  }

  /** The message was spoken to its end. */
  spoken(userId: string, messageId: string, seconds: number) {
    this.storage.run(
      `insert into hearing values (?, ?, ?, 0, null)
       on conflict do update set seconds = excluded.seconds where paidAt is null`,
      userId,
      messageId,
      Math.ceil(seconds),
    )
  }

  /**
   * Charges for a message that was spoken, and only once, however often it is heard. Gems are only taken if the app
   * `expects` it, as the user may not know yet that the free seconds are over. Returns whether the message is paid for.
   */
  pay(userId: string, messageId: string, expects: { gems: boolean }, botId?: string): boolean {
    return this.storage.transaction(() => {
      if (this.#isPaid(userId, messageId)) return true
      const sql = 'select seconds from hearing where userId = ? and messageId = ?'
      const seconds = Number(this.storage.get(sql, userId, messageId)?.seconds ?? 0)
      if (!seconds) throw new Refusal(Refused.notFound, 'This message was not spoken.')
      const isFree = this.freeSeconds(userId) > 0
      if (!isFree && !expects.gems) return false
      if (!isFree) {
        const price = Math.min(seconds, this.#gems.balance(userId))
        if (!price) throw new Refusal(Refused.notEnoughGems, en.notEnoughGems)
        this.#gems.pay(userId, `voice ${messageId}`, price, 'voice', botId)
      }
      this.storage.run(
        'update hearing set freeSeconds = ?, paidAt = ? where userId = ? and messageId = ?',
        isFree ? seconds : 0,
        this.clock(),
        userId,
        messageId,
      )
      return true
    })
  }

  #isPaid(userId: string, messageId: string): boolean {
    const sql = 'select 1 from hearing where userId = ? and messageId = ? and paidAt is not null'
    return this.storage.get(sql, userId, messageId) !== null
  }
}
