import { en } from '../../src/i18n/en'
import { midnight } from '../accounts/days'
import { Refusal, Refused } from '../requests/envelope'
import type { Storage } from '../storage'
import { Store } from '../storage/Store'

/** The selfies that cost nothing: one a day, and one more for each notice. Those that could not be drawn don't count. */
export class FreeSelfies extends Store {
  readonly aDay = 1
  /** As many more can users have for watching notices. */
  readonly noticesADay = 3

  constructor(storage: Storage, clock: () => number) {
    super(storage, clock)
    storage.create(`
      create table freeSelfie (
        userId text not null references user on delete cascade, operationId text not null, isEarned integer not null,
        time integer not null, primary key (userId, operationId, isEarned)
      ) without rowid;
    `)
  }

  /** What is left today, and how often a notice can still earn one. */
  of(userId: string): { left: number; notices: number } {
    const sql = `
      select coalesce(sum(isEarned), 0) as earned, coalesce(sum(not isEarned), 0) as used from freeSelfie
      where userId = ? and time >= ? and not exists (
        select 1 from drawing where drawing.userId = freeSelfie.userId and drawing.operationId = freeSelfie.operationId
          and not exists (select 1 from drawnPicture where drawingId = drawing.id and not hasFailed)
      )`
    const { earned, used } = this.storage.get(sql, userId, midnight(this.clock()))!
    return {
      left: Math.max(0, this.aDay + Number(earned) - Number(used)),
      notices: Math.max(0, this.noticesADay - Number(earned)),
    }
  }

  /** A repeated operation takes only one. */
  use(userId: string, operationId: string) {
    if (this.#has(userId, operationId, 0)) return
    if (!this.of(userId).left) throw new Refusal(Refused.notEnoughGems, en.priceHasChanged)
    this.#book(userId, operationId, 0)
  }

  /** The user has watched a notice. A repeated operation gives only one. */
  earn(userId: string, operationId: string) {
    if (this.#has(userId, operationId, 1)) return
    if (!this.of(userId).notices) throw new Refusal(Refused.tooOften, en.noMoreNoticesToday)
    this.#book(userId, operationId, 1)
  }

  #has(userId: string, operationId: string, isEarned: number): boolean {
    if (!operationId) throw new Refusal(Refused.unreadable, 'This operation has no id.')
    const sql = 'select 1 from freeSelfie where userId = ? and operationId = ? and isEarned = ?'
    return this.storage.get(sql, userId, operationId, isEarned) !== null
  }

  #book(userId: string, operationId: string, isEarned: number) {
    this.storage.run('insert into freeSelfie values (?, ?, ?, ?)', userId, operationId, isEarned, this.clock())
  }
}
