import { callRecordId, freeCallMinutes } from '../../src/contract'
import { MessageFrom, MessageType, VoiceCallMessageModel, VoiceCallStatusType } from '../../src/models'
import type { Gems } from '../accounts/Gems'
import type { Messages } from '../messages/Messages'
import type { Row, Storage } from '../storage'
import { Store } from '../storage/Store'

const day = 24 * 60 * 60_000
/** In milliseconds. What is longer was a pause in which nobody could talk. */
const longestSecond = 2000

/** What a call has cost so far. */
export interface Bill {
  seconds: number
  price: number
}

/**
 * The users' calls and what they cost: free seconds first, then gems. Only seconds in which somebody speaks count. They
 * are written down as they pass, and booked once, when the call has ended.
 */
export class Calls extends Store {
  readonly #gems: Gems
  readonly #messages: Messages

  constructor(storage: Storage, gems: Gems, messages: Messages, clock: () => number) {
    super(storage, clock)
    this.#gems = gems
    this.#messages = messages
    storage.create(`
      create table phoneCall (
        userId text not null references user on delete cascade, callId text not null, botId text not null,
        minutePrice integer not null, answeredAt integer, lastAt integer not null, seconds integer not null,
        freeSeconds integer not null, price integer not null, endedAt integer, duration integer not null default 0,
        primary key (userId, callId)
      ) without rowid;
    `)
    // The service was killed during these.
    this.#endAll('1')
  }

  /** `botId` is the chat's id. Ends the user's other calls. Returns `false` if this one has ended before. */
  begin(userId: string, callId: string, botId: string, minutePrice: number): boolean {
    this.#endAll('userId = ? and callId != ?', userId, callId)
    const sql = 'insert or ignore into phoneCall values (?, ?, ?, ?, null, ?, 0, 0, 0, null, 0)'
    const isNew = this.storage.run(sql, userId, callId, botId, minutePrice, this.clock()) > 0
    if (isNew) this.#messages.endRinging(userId, callRecordId(callId), true)
    return this.storage.get(`select 1 from phoneCall where ${isRunning}`, userId, callId) !== null
  }

  answer(userId: string, callId: string) {
    const now = this.clock()
    const set = 'answeredAt = ?, lastAt = ?'
    this.storage.run(`update phoneCall set ${set} where ${isRunning} and answeredAt is null`, now, now, userId, callId)
  }

  /** Called every second while the line stands and is paid for. Notes how long the two have spoken until now. */
  spoken(userId: string, callId: string, seconds: number) {
    const now = this.clock()
    const set = `duration = duration + min(? - lastAt, ${longestSecond}), lastAt = ?, seconds = max(seconds, ?)`
    this.storage.run(`update phoneCall set ${set} where ${isRunning}`, now, now, Math.floor(seconds), userId, callId)
  }

  bill(userId: string, callId: string): Bill {
    const call = this.storage.get('select * from phoneCall where userId = ? and callId = ?', userId, callId)
    return call ? this.#billOf(userId, call) : { seconds: 0, price: 0 }
  }

  /** The free seconds left today, including those that a call is using up. */
  freeSeconds(userId: string): number {
    return Math.max(0, this.#freeAtStart(userId) - this.#running(userId).seconds)
  }

  /** Whether the user can pay for another second. */
  canGoOn(userId: string, minutePrice: number): boolean {
    return this.freeSeconds(userId) > 0 || this.#gems.balance(userId) - this.#running(userId).price > minutePrice / 60
  }

  /** Takes the gems and puts a record of the call into the chat. Returns `false` if that was done before. */
  end(userId: string, callId: string): boolean {
    return this.storage.transaction(() => {
      const call = this.storage.get(`select * from phoneCall where ${isRunning}`, userId, callId)
      if (!call) return false
      const free = Math.min(Number(call.seconds), this.#freeAtStart(userId))
      const price = Math.min(this.#billOf(userId, call).price, this.#gems.balance(userId))
      if (price) this.#gems.pay(userId, `call ${callId}`, price, 'call', String(call.botId))
      const set = 'endedAt = ?, freeSeconds = ?, price = ?'
      this.storage.run(`update phoneCall set ${set} where ${isRunning}`, this.clock(), free, price, userId, callId)
      this.#record(userId, call)
      return true
    })
  }

  #record(userId: string, { callId, botId, answeredAt, duration: milliseconds }: Row) {
    const { finished, canceled } = VoiceCallStatusType
    const duration = answeredAt === null ? 0 : Math.round(Number(milliseconds) / 1000)
    const status = answeredAt === null ? canceled : finished
    this.#messages.say(userId, {
      bot_id: String(botId),
      client_msg_id: callRecordId(String(callId)),
      msg_from: MessageFrom.userMsgType,
      content_type: MessageType.voiceCall,
      content: JSON.stringify(VoiceCallMessageModel.make({ status, duration, voiceCallId: String(callId) })),
      send_time: this.clock() * 1000,
    })
  }

  #endAll(which: string, ...values: string[]) {
    for (const { userId, callId } of this.storage.all(
      `select userId, callId from phoneCall where endedAt is null and ${which}`,
      ...values,
    ))
      this.end(String(userId), String(callId))
  }

  #billOf(userId: string, { seconds, minutePrice, price, endedAt }: Row): Bill {
    if (endedAt !== null) return { seconds: Number(seconds), price: Number(price) }
    const paid = Math.max(0, Number(seconds) - this.#freeAtStart(userId))
    return { seconds: Number(seconds), price: Math.ceil((paid * Number(minutePrice)) / 60) }
  }

  #running(userId: string): Bill {
    const call = this.storage.get('select * from phoneCall where userId = ? and endedAt is null', userId)
    return call ? this.#billOf(userId, call) : { seconds: 0, price: 0 }
  }

  #freeAtStart(userId: string): number {
    const sql = 'select sum(freeSeconds) as used from phoneCall where userId = ? and endedAt > ?'
    const used = Number(this.storage.get(sql, userId, this.clock() - day)?.used ?? 0)
    return Math.max(0, 60 * freeCallMinutes - used)
  }
}

const isRunning = 'userId = ? and callId = ? and endedAt is null'
