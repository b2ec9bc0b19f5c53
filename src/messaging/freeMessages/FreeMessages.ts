import { makeAutoObservable, reaction } from 'mobx'
import { track } from '../../common/track'
import { onReconnect, userManager } from '../../session'
import { toast } from '../../ui'
import { watchNotice } from '../../wallet'
import { budget } from '../Budget'

/** From this number on, the user is told how many are left. */
const countedFrom = 10

/** Tells early that the free text messages run out, and then counts the time until there are new ones. */
export class FreeMessages {
  secondsLeft = 0
  readonly #onCount: () => void
  #clock: ReturnType<typeof setInterval> | undefined
  #attempt = crypto.randomUUID()
  /** For this attempt. */
  #hasWatched = false

  /** `onCount` is called when the user begins to wait for new ones. */
  constructor(signal: AbortSignal, onCount: () => void) {
    this.#onCount = onCount
    makeAutoObservable(this, {}, { autoBind: true })
    reaction(() => [userManager.quota.hasRunOut, userManager.quota.textMsgExpireAt], this.count, {
      fireImmediately: true,
      signal,
    })
    // The user may have written on another device.
    void userManager.quota.refresh()
    onReconnect(() => void userManager.quota.refresh(), signal)
    signal.addEventListener('abort', () => clearInterval(this.#clock))
  }

  get hasRunOut(): boolean {
    return userManager.quota.hasRunOut
  }

  /** Null while there are plenty. */
  get fewLeft(): number | null {
    // With a connection, a message counts when it is answered.
    const left = userManager.isOffline ? budget().free : userManager.quota.freeTextMessages
    return left <= countedFrom && !this.hasRunOut ? left : null
  }

  count() {
    clearInterval(this.#clock)
    if (!this.hasRunOut) {
      this.secondsLeft = 0
      return
    }
    if (!this.secondsLeft) this.#onCount()
    this.#clock = setInterval(this.tick, 1000)
    this.tick()
  }

  tick() {
    this.secondsLeft = userManager.quota.remainingSeconds
    if (this.secondsLeft > 0) return
    clearInterval(this.#clock)
    userManager.quota.textMessagesReturn()
  }

  /** Brings all of them back at once, for watching a notice. */
  async refill() {
    track('WatchAdClick', { from: 'countdown' })
    this.#hasWatched ||= await watchNotice('countdown')
    if (!this.#hasWatched) return
    const refusal = await userManager.quota.refill(this.#attempt)
    if (refusal === null) {
      this.#attempt = crypto.randomUUID()
      this.#hasWatched = false
    } else toast.refused(refusal)
  }
}
