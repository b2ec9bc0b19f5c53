import type { Calls } from '../../storage'
import type { EmbeddingClient } from './clients/EmbeddingClient'
import type { VectorDbClient } from './clients/VectorDbClient'
import type { HookRegistry } from './HookRegistry'
import type { Stores } from './store/stores'

const batch = 100

/** Syncs the vector store with the chunks on this device. Failed changes are sent the next time. */
export class PointSync {
  readonly #store: Calls<Stores>
  readonly #embeddings: EmbeddingClient
  readonly #vectors: VectorDbClient
  readonly #hooks: HookRegistry
  #running: Promise<void> | null = null

  constructor(store: Calls<Stores>, embeddings: EmbeddingClient, vectors: VectorDbClient, hooks: HookRegistry) {
    this.#store = store
    this.#embeddings = embeddings
    this.#vectors = vectors
    this.#hooks = hooks
  }

  /** Runs once at a time, so that an older text never arrives last. Also sends changes made in the meantime. */
  async run(agentId: string) {
    if (!(await this.#store.hasUnsent())) return
    this.#running ??= this.#hooks
      .during('reindex', agentId, () => this.#sendAll())
      .finally(() => {
        this.#running = null
      })
    await this.#running
  }

  async #sendAll() {
    for (;;) {
      const unsent = await this.#store.unsent(batch)
      const { changed, gone } = unsent
      if (changed.length + gone.length === 0) return
      await this.#vectors.deleteBatch(gone)
      if (changed.length > 0) {
        await this.#vectors.upsert(changed, await this.#embeddings.embed(changed.map(({ content }) => content)))
      }
      await this.#store.sent(unsent)
    }
  }
}
