import type { Parts } from '../parts'
import { Refusal, Refused } from '../requests/envelope'
import { type CallOf, PhoneCall, type Send } from './PhoneCall'

/** In milliseconds. A call without a line has ended. */
const longestGap = 20_000

/** The calls that are going on. */
export class CallRooms {
  readonly #parts: Parts
  readonly #rooms = new Map<string, { call: PhoneCall; gap: NodeJS.Timeout | undefined }>()

  constructor(parts: Parts) {
    this.#parts = parts
  }

  /**
   * Returns a token for the caller's line. It stays valid when the connection is lost. Nobody has two calls at once, on
   * whichever phone.
   */
  open(of: CallOf): string {
    for (const [token, { call }] of this.#rooms) {
      if (call.of.userId !== of.userId) continue
      if (call.of.callId === of.callId) return token
      this.end(call.of)
    }
    if (!this.#parts.calls.begin(of.userId, of.callId, of.botId, of.minutePrice))
      throw new Refusal(Refused.alreadyFinished, 'This call has ended before.')
    const token = crypto.randomUUID()
    this.#rooms.set(token, { call: new PhoneCall(this.#parts, of), gap: this.#endLater(of) })
    return token
  }

  find(token: string): PhoneCall | undefined {
    return this.#rooms.get(token)?.call
  }

  /** Puts somebody through. Returns null if there is no such call. */
  enter(token: string, send: Send): { call: PhoneCall; leave: () => void } | null {
    const room = this.#rooms.get(token)
    if (!room) return null
    const { call } = room
    clearTimeout(room.gap)
    void call.connect(send)
    const leave = () => {
      if (call.disconnect(send)) room.gap = this.#endLater(call.of)
    }
    return { call, leave }
  }

  /** Returns `false` if it has ended before. */
  end({ userId, callId }: Pick<CallOf, 'userId' | 'callId'>): boolean {
    for (const [token, { call, gap }] of this.#rooms) {
      if (call.of.userId !== userId || call.of.callId !== callId) continue
      clearTimeout(gap)
      call.end()
      this.#rooms.delete(token)
    }
    return this.#parts.calls.end(userId, callId)
  }

  #endLater(of: CallOf): NodeJS.Timeout {
    return setTimeout(() => this.end(of), longestGap).unref()
  }
}
