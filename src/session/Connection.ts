import { makeAutoObservable } from 'mobx'
import type { NetResultData } from '../api'
import { pause } from '../platform/network'

const firstPause = 2000
const longestPause = 60_000

/** Whether the service answers. While it does not, what is shown is what this device has kept, and the app goes on asking. */
export class Connection {
  isLost = false
  #isAsking = false
  /** Something went unanswered after the last question was asked. */
  #isDoubtful = false
  readonly #ask: () => Promise<NetResultData>
  readonly #gone: AbortSignal

  constructor(ask: () => Promise<NetResultData>, gone: AbortSignal) {
    this.#ask = ask
    this.#gone = gone
    makeAutoObservable(this, {}, { autoBind: true })
  }

  /** Something went unanswered. It may have had a reason of its own. */
  async check() {
    this.#isDoubtful = true
    if (this.#isAsking) return
    await this.insist(async () => {
      const answer = await this.#ask()
      return answer.isNetworkError ? null : answer
    })
  }

  /** Asks at once, and then less and less often, until there is an answer that serves: `null` is none. */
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
