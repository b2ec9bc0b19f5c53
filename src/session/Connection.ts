import { makeAutoObservable } from 'mobx'
import type { NetResultData } from '../api'
import { pause } from '../platform/network'

// In milliseconds.
const shortestPause = 2000
const longestPause = 15_000
/** Whoever has waited for long can wait a little longer. */
const pauseAfter = (waited: number) => Math.min(Math.max(shortestPause, waited / 8), longestPause)

/**
 * Tracks whether the service is reachable. While it isn't, the app shows what the device has stored and keeps trying.
 */
export class Connection {
  isLost = false
  #isAsking = false
  /** A request failed after the latest check had started. */
  #isDoubtful = false
  /** Whether the current or last check reached the service. */
  #isAnswered = Promise.resolve(true)
  #endPause = () => {}
  readonly #ask: () => Promise<NetResultData>
  readonly #gone: AbortSignal

  constructor(ask: () => Promise<NetResultData>, gone: AbortSignal) {
    this.#ask = ask
    this.#gone = gone
    makeAutoObservable(this, {}, { autoBind: true })
  }

  /** A request failed, which need not be the network's fault. Returns whether the service can be reached. */
  check(): Promise<boolean> {
    this.#isDoubtful = true
    this.#endPause()
    if (!this.#isAsking) {
      void this.insist(async () => {
        const answer = await this.#ask()
        return answer.isNetworkError ? null : answer
      })
    }
    return this.#isAnswered
  }

  /** Retries with growing delays until `ask` returns something other than `null`. */
  async insist<T>(ask: () => Promise<T | null>): Promise<T> {
    this.#isAsking = true
    const start = Date.now()
    while (true) {
      this.#isDoubtful = false
      const asked = ask()
      this.#isAnswered = asked.then(
        answer => answer !== null,
        () => false,
      )
      const answer = await asked
      this.#setLost(answer === null)
      if (answer !== null) {
        if (this.#isDoubtful) void this.check()
        return answer
      }
      const wait = pauseAfter(Date.now() - start)
      await Promise.race([pause(wait, this.#gone), new Promise<void>(resolve => (this.#endPause = resolve))])
    }
  }

  #setLost(isLost: boolean) {
    this.isLost = isLost
    this.#isAsking = isLost
  }
}
