import { en } from '../../src/i18n/en'
import { Refusal, Refused } from '../requests/envelope'
import type { Storage } from '../storage'
import { Store } from '../storage/Store'

/** What gems are booked for, and how the user's list of transactions calls it. */
const subjects = {
  start: en.freeGemsBonus,
  task: en.task,
  checkIn: en.dailyCheckIn,
  notice: en.watchNotice,
  exchange: en.exchangeToGems,
  connected: en.connectingReward,
  settled: en.balance,
  refund: en.gemsGivenBack,
  compensation: en.rewards,
  rewarded: en.giftFromSomebody,
  reward: en.giveAReward,
  level: en.creatorPrivilege,
  contest: en.contest,
  persona: en.purchasePersonaSlot,
  decoration: en.decorations,
  voice: en.voiceMessages,
  story: en.story,
  /** Costs nothing. */
  storyTrial: en.story,
  call: en.voiceCall,
  photo: en.unlockPhotos,
  video: en.unlockMoment,
  picture: en.imageAndVideoGeneration,
}
export type Subject = keyof typeof subjects

/** Each decoration is bought once. */
export const bookingOfDecoration = (decorationId: string) => `decoration ${decorationId}`

export interface Transaction {
  gems: number
  /** What the user had afterwards. */
  balance: number
  type: string
  /** In milliseconds; 0 for what everybody has at the start. */
  time: number
  /** The character or chat that it was for, if any. */
  botId: string
}

/** The users' gems. Balances and purchases are derived from the bookings, and from what everybody has at the start. */
export class Gems extends Store {
  readonly #atStart: number

  constructor(storage: Storage, clock: () => number, atStart = 0) {
    super(storage, clock)
    this.#atStart = atStart
    storage.create(`
      create table gemBooking (
        userId text not null references user on delete cascade, operationId text not null, amount integer not null,
        subject text not null, time integer not null, botId text not null default '', primary key (userId, operationId)
      ) without rowid;
      create index gemsFor on gemBooking (botId, time);
    `)
  }

  balance(userId: string): number {
    return Math.max(0, this.#booked(userId))
  }

  /** Below zero if everybody had more at the start when this user spent it. */
  #booked(userId: string): number {
    const booked = this.storage.get('select sum(amount) as gems from gemBooking where userId = ?', userId)
    return this.#atStart + Number(booked?.gems ?? 0)
  }

  /** The number of times that the user has paid for something. */
  bought(userId: string, subject: Subject): number {
    const sql = 'select count(*) as count from gemBooking where userId = ? and subject = ? and amount < 0'
    return Number(this.storage.get(sql, userId, subject)?.count ?? 0)
  }

  /** How often something was booked, whatever it cost. */
  count(userId: string, subject: Subject, since = 0, until = Number.MAX_SAFE_INTEGER): number {
    const sql = 'select count(*) as count from gemBooking where userId = ? and subject = ? and time >= ? and time < ?'
    return Number(this.storage.get(sql, userId, subject, since, until)?.count ?? 0)
  }

  /** Whether an operation is booked. */
  has(userId: string, operationId: string): boolean {
    const sql = 'select 1 from gemBooking where userId = ? and operationId = ?'
    return this.storage.get(sql, userId, operationId) !== null
  }

  /** The user's bookings, the newest first. A `sign` leaves out gains (-1) or payments (1). */
  transactions(userId: string, { page = 1, pageSize = 50, sign = 0 } = {}): Transaction[] {
    const rows = this.storage.all(
      `with entry as (
        select 0 as time, ? as amount, '' as operationId, 'start' as subject, '' as botId
        union all select time, amount, operationId, subject, botId from gemBooking where userId = ? and amount != 0
      ), balanced as (
        select *, sum(amount) over (order by time, amount desc, operationId rows unbounded preceding) as balance from entry
      )
      select * from balanced where amount * ? > 0 or (? = 0 and amount != 0)
      order by time desc, amount, operationId desc limit ? offset ?`,
      ...[this.#atStart, userId, sign, sign, pageSize, (page - 1) * pageSize],
    )
    return rows.map(({ time, amount, balance, subject, botId }) => ({
      gems: Number(amount),
      balance: Math.max(0, Number(balance)),
      type: subjects[subject as Subject] ?? '',
      time: Number(time),
      botId: String(botId),
    }))
  }

  /** `botId` is the character that it was for, if any. */
  give(userId: string, operationId: string, amount: number, subject: Subject, botId = '') {
    const sql = 'insert or ignore into gemBooking values (?, ?, ?, ?, ?, ?)'
    const missing = -this.#booked(userId)
    // Nobody earns gems for what is long spent.
    if (amount > 0 && missing > 0)
      this.storage.run(sql, userId, `settled ${operationId}`, missing, 'settled', this.clock(), '')
    this.storage.run(sql, userId, operationId, amount, subject, this.clock(), botId)
  }

  /** Charges for each operation only once, however often it arrives. What it has paid for can't be something else later. */
  pay(userId: string, operationId: string, price: number, subject: Subject, botId = '') {
    if (!operationId) throw new Refusal(Refused.unreadable, 'This payment has no id.')
    const sql = 'select amount, subject from gemBooking where userId = ? and operationId = ?'
    const known = this.storage.get(sql, userId, operationId)
    if (known?.subject === subject && known.amount === -price) return
    if (known) throw new Refusal(Refused.unreadable, 'This id has paid for something else.')
    if (this.balance(userId) < price) throw new Refusal(Refused.unreadable, en.notEnoughGems)
    this.give(userId, operationId, -price, subject, botId)
  }

  /** What was paid for has failed. */
  giveBack(userId: string, operationId: string, amount: number) {
    const sql = 'select botId from gemBooking where userId = ? and operationId = ?'
    const botId = String(this.storage.get(sql, userId, operationId)?.botId ?? '')
    this.give(userId, `refund ${operationId}`, amount, 'refund', botId)
  }
}
