import { makeAutoObservable } from 'mobx'
import type { NetResultData } from '../api'
import { pause } from '../platform/network'

const firstPause = 2000
const longestPause = 60_000

/**
 * Tracks whether the service is reachable. While it isn't, the app shows what the device has stored and keeps trying.
 */
export class Connection {
  isLost = false
  #isAsking = false
  /** A request failed after the latest check had started. */
  #isDoubtful = false
  readonly #ask: () => Promise<NetResultData>
  readonly #gone: AbortSignal

  constructor(ask: () => Promise<NetResultData>, gone: AbortSignal) {
    this.#ask = ask
    this.#gone = gone
    makeAutoObservable(this, {}, { autoBind: true })
  }

  /** A request failed, which need not be the network's fault. */
  async check() {
    this.#isDoubtful = true
    if (this.#isAsking) return
    await this.insist(async () => {
      const answer = await this.#ask()
      return answer.isNetworkError ? null : answer
    })
  }

  /** Retries with growing delays until `ask` returns something other than `null`. */
  async insist<T>(ask: () => Promise<T | null>): Promise<T> {
    this.#isAsking = true
    for (let wait = firstPause; ; wait = Math.min(wait * 2, longestPause)) {
      this.#isDoubtful = false
      const answer = await ask()
      this.#setLost(answer === null)
      if (answer !== null) {
        if (this.#isDoubtful) void this.check()
        return answer
      }
      await pause(wait, this.#gone)
    }
  }

  #setLost(isLost: boolean) {
    this.isLost = isLost
    this.#isAsking = isLost
  }
}
