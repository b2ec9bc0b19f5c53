import { event } from '../../src/common/event'

/** Wakes the devices of a user that wait for news. */
export class Bell {
  /** With the id of the user. */
  readonly rung = event<string>()
  readonly #waiting = new Map<string, Set<() => void>>()

  ring(userId: string) {
    const waiting = this.#waiting.get(userId)
    this.#waiting.delete(userId)
    for (const wake of waiting ?? []) wake()
    this.rung.emit(userId)
  }

  /** Resolves when it rings, or when the `patience` of whoever waits is over. */
  async heard(userId: string, patience: Promise<unknown>) {
    let wake = () => {}
    const rung = new Promise<void>(resolve => (wake = resolve))
    const waiting = this.#waiting.get(userId) ?? new Set()
    this.#waiting.set(userId, waiting.add(wake))
    await Promise.race([rung, patience])
    waiting.delete(wake)
    if (!waiting.size && this.#waiting.get(userId) === waiting) this.#waiting.delete(userId)
  }
}
