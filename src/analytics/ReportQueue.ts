import { type Account, currentAccount } from '../common/account'
import type { Properties } from '../common/track'
import { EventReport } from '../contract'
import { pause } from '../platform/network'
import { boxes, userScopedKey } from '../storage'

type Send = (reports: EventReport[], gone: AbortSignal) => Promise<boolean>

const batchSize = 100
const minute = 60_000
/** Of a device that finds nobody to take them. */
const mostWaiting = 20_000

/**
 * Reports wait on the device until they have arrived, whether the app ends or the network does. One whose arrival was
 * not confirmed is sent again with the same id, by which its receiver knows it.
 */
export class ReportQueue {
  readonly #name: string
  readonly #send: Send
  #count = 0

  /** `name` is the end of its keys on the device. */
  constructor(name: string, send: Send) {
    this.#name = name
    this.#send = send
  }

  add(event_type: string, data: Properties, timestamp: number) {
    // Keys sort by time, so reports are sent in the order in which things happened.
    const key = `${this.#startOf(currentAccount().userId)}${timestamp}.${String(this.#count++).padStart(9, '0')}`
    const report = EventReport.make({ event_id: crypto.randomUUID(), event_type, data: { ...data }, timestamp })
    void boxes.analytics.put(key, report)
  }

  /** Sends what the user and the guest before them have left, for as long as the user is signed in. */
  async sendFor({ userId, gone }: Account): Promise<never> {
    for (;;) {
      while (await this.#sendSome(userId, gone));
      await pause(minute, gone)
    }
  }

  /** Returns whether there is more to send. */
  async #sendSome(userId: string, gone: AbortSignal): Promise<boolean> {
    const box = boxes.analytics
    const waiting = ['', userId]
      .map(id => this.#startOf(id))
      .flatMap(start => box.keys.filter(key => key.startsWith(start)).sort())
    const batch = waiting.slice(0, batchSize)
    if (!batch.length) return false
    const reports = batch.flatMap(key => EventReport.parse(box.get(key)) ?? [])
    const hasArrived = await this.#send(reports, gone)
    await Promise.all((hasArrived ? batch : waiting.slice(0, -mostWaiting)).map(key => box.delete(key)))
    return hasArrived && waiting.length > batch.length
  }

  #startOf(userId: string): string {
    return userScopedKey(userId || 'guest', this.#name)
  }
}
