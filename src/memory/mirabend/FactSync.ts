import { list, record, whole } from '../../common/record'
import type { Calls } from '../../storage'
import type { ServiceClient } from './clients/ServiceClient'
import { sizesIn } from './store/chunks'
import { FactChange } from './store/SharedFacts'
import type { Stores } from './store/stores'

const batch = 200
const Answer = record({ changes: list(FactChange), seq: whole() })

/** Keeps the facts on all of the user's devices the same. Can be interrupted at any time. */
export class FactSync {
  readonly #store: Calls<Stores>
  readonly #service: ServiceClient
  #running: Promise<boolean> | null = null

  constructor(store: Calls<Stores>, service: ServiceClient) {
    this.#store = store
    this.#service = service
  }

  /** Returns whether there was news. Throws if the service doesn't answer; the next run then continues. */
  run(): Promise<boolean> {
    this.#running ??= this.#exchangeAll().finally(() => {
      this.#running = null
    })
    return this.#running
  }

  /** Runs only if this device has news. */
  async tell() {
    const { changes } = await this.#store.unsharedFacts(1)
    if (changes.length > 0) await this.run()
  }

  /** The service only accepts changes from a device that knows all others. */
  async #exchangeAll() {
    for (let hasNews = false; ; ) {
      const mine = await this.#store.unsharedFacts(batch)
      const { factUrl: url } = this.#service.config
      const { changes, seq } = Answer.read(
        await this.#service.ask({ name: 'Facts API', url, body: mine, timeout: 30_000 }),
      )
      const { config } = this.#service
      if (changes.length > 0) {
        hasNews = true
        await this.#store.mergeFacts(changes, seq, sizesIn(config), config.longTermSyncThreshold)
      } else {
        await this.#store.factsShared(mine.changes, seq)
        if (mine.changes.length < batch) return hasNews
      }
    }
  }
}
