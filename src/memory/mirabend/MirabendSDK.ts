import type { Account } from '../../common/account'
import { serviceTime } from '../../common/serviceTime'
import { DatabaseStore } from '../../storage'
import { EmbeddingClient } from './clients/EmbeddingClient'
import { LlmClient } from './clients/LlmClient'
import { ServiceClient } from './clients/ServiceClient'
import { VectorDbClient } from './clients/VectorDbClient'
import { type ContextResult, contextOf } from './context'
import { FactSync } from './FactSync'
import { HookRegistry } from './HookRegistry'
import { hybridSearch } from './hybridSearch'
import { PointSync } from './PointSync'
import type { SDKConfig } from './SDKConfig'
import { type Role, sizesIn } from './store/chunks'
import { longTermFile, type MemoryItem } from './store/MemoryStore'
import type { ChatMessage } from './store/SessionStore'
import type { FactChange } from './store/SharedFacts'
import type { Stores } from './store/stores'
import { BackgroundTaskRunner } from './tasks/BackgroundTaskRunner'
import { sceneFile, spatialFile } from './tasks/RpStateTask'

/**
 * What characters remember about a user, in a database of its own. Characters are called agents here. The service helps to
 * write and search memories, but isn't required.
 */
export class MirabendSDK {
  readonly hooks = new HookRegistry()
  readonly #config: () => SDKConfig
  readonly #store: DatabaseStore<Stores>['calls']
  readonly #embeddings: EmbeddingClient
  readonly #vectors: VectorDbClient
  readonly #points: PointSync
  readonly #facts: FactSync
  /** Resolves once the changes of other devices were fetched, or can't be. */
  readonly #isCurrent: Promise<unknown>
  readonly #runner: BackgroundTaskRunner

  /** `config` is called whenever it is needed, so values may change. */
  constructor(account: Account, name: string, config: () => SDKConfig) {
    const { userId, gone } = account
    const makeWorker = () => new Worker(new URL('./store/memory.worker.ts', import.meta.url), { type: 'module' })
    const store = new DatabaseStore<Stores>(account, name, makeWorker).calls
    const service = new ServiceClient(config, gone)
    this.#config = config
    this.#store = store
    this.#embeddings = new EmbeddingClient(service)
    this.#vectors = new VectorDbClient(service, userId)
    this.#points = new PointSync(store, this.#embeddings, this.#vectors, this.hooks)
    this.#facts = new FactSync(store, service)
    this.#runner = new BackgroundTaskRunner(stopped => {
      const llm = new LlmClient(new ServiceClient(config, AbortSignal.any([gone, stopped])))
      return { store, llm, points: this.#points, shared: this.#facts, hooks: this.hooks, config }
    })
    this.#isCurrent = this.sync()
  }

  /**
   * Exchanges facts with the user's other devices, and returns whether they had news. If the service doesn't answer, the
   * next call does it.
   */
  async sync(): Promise<boolean> {
    try {
      return await this.#facts.run()
    } catch (error) {
      this.#config().log(`facts are not synced: ${error}`)
      return false
    }
  }

  /** Resolves once the messages are stored. Facts are extracted in the background. */
  async append(agentId: string, messages: readonly ChatMessage[]) {
    await this.#store.append(agentId, messages)
    this.#runner.run(agentId)
  }

  /** Extracts facts from the latest messages without waiting for more of them. `more` may lack in the log. */
  async learn(agentId: string, more: readonly ChatMessage[] = []) {
    const texts = await this.#store.withoutForgotten(agentId, more)
    const messages = more.map((message, i) => ({ ...message, content: texts[i]! }))
    await this.#store.append(
      agentId,
      messages.filter(({ content }) => content),
    )
    await this.#runner.runToEnd(agentId)
  }

  /** Updates the text of messages in the log. */
  async revise(agentId: string, messages: readonly Pick<ChatMessage, 'id' | 'content'>[]) {
    await this.#store.revise(agentId, messages)
  }

  /** Deletes messages from the log. With `forget`, also the facts in them. */
  async remove(agentId: string, messageIds: readonly string[], { forget = false } = {}) {
    const texts = await this.#store.remove(agentId, messageIds)
    if (forget && texts.length > 0) await this.deleteMemoryItems(agentId, await this.#store.itemsIn(agentId, texts))
  }

  /** Returns what the character should know when answering. */
  async buildContext(agentId: string, query: string): Promise<ContextResult> {
    const config = this.#config()
    if (!config.enableExtractMemory) return { systemPrompt: '', memories: [] }
    await this.#isCurrent
    const parts = {
      store: this.#store,
      embeddings: this.#embeddings,
      vectors: this.#vectors,
      hooks: this.hooks,
      config,
    }
    const [memories, ...files] = await Promise.all([
      hybridSearch(agentId, query, parts),
      ...[longTermFile, sceneFile, spatialFile].map(file => this.#store.readFile(agentId, file)),
    ])
    const [longTerm = '', scene = '', spatial = ''] = files
    return { systemPrompt: contextOf({ longTerm, scene, spatial }, config), memories }
  }

  /** Returns facts, newest first. */
  listMemoryItems(agentId: string, page: { role?: Role; limit: number; offset: number }) {
    return this.#store.items(agentId, page)
  }

  countMemoryItems(agentId: string): Promise<number> {
    return this.#store.countItems(agentId)
  }

  /** Counts the latest messages, up to a hundred. */
  countMessages(agentId: string): Promise<number> {
    return this.#store.countRecent(agentId)
  }

  async deleteMemoryItems(agentId: string, ids: readonly number[]) {
    if (ids.length === 0) return
    const config = this.#config()
    await this.#forgetting(agentId, () =>
      this.#store.deleteItems(agentId, ids, sizesIn(config), config.longTermSyncThreshold),
    )
  }

  async correctMemoryItem(agentId: string, item: MemoryItem, content: string) {
    const config = this.#config()
    const [now, alike] = [serviceTime(), config.longTermSyncThreshold]
    await this.#forgetting(agentId, () => this.#store.correctItem(agentId, item, content, now, sizesIn(config), alike))
  }

  /** Returns the texts of a user's messages without facts that were deleted after they were told. */
  withoutForgotten(
    agentId: string,
    messages: readonly Pick<ChatMessage, 'role' | 'content' | 'timestamp'>[],
  ): Promise<string[]> {
    return this.#store.withoutForgotten(agentId, messages)
  }

  /** Deletes the log but keeps the facts. */
  clearHistory(agentId: string): Promise<void> {
    return this.#store.clearHistory(agentId)
  }

  /** Deletes everything about a character up to a time. */
  deleteUser(agentId: string, until: number): Promise<void> {
    return this.#forgetting(agentId, () => this.#store.deleteAll(agentId, until, sizesIn(this.#config())))
  }

  /** Returns what is known and forgotten in some chats, for a backup. */
  factsOf(agentIds: readonly string[]): Promise<FactChange[]> {
    return this.#store.factsOf(agentIds)
  }

  /** Adds facts from a backup. `places` maps their chats to those that take them over. What was forgotten stays so. */
  async restoreFacts(saved: readonly FactChange[], places: ReadonlyMap<string, string>) {
    const config = this.#config()
    await this.sync()
    const here = await this.#store.factsOf([...places.keys()])
    for (const facts of [here.filter(({ source }) => source === 'forgotten'), saved]) {
      const moved = facts.map(fact => ({ ...fact, agentId: places.get(fact.agentId) ?? '' }))
      const wanted = moved.filter(({ agentId }) => agentId)
      await this.#store.restoreFacts(wanted, sizesIn(config), config.longTermSyncThreshold)
    }
    await this.sync()
    for (const agentId of new Set(places.values())) this.#points.run(agentId).catch(() => {})
  }

  async #forgetting(agentId: string, work: () => Promise<void>) {
    // A running task could add them again.
    await this.#runner.stop(agentId)
    await this.hooks.during('memoryDelete', agentId, work)
    void this.sync()
    // The hooks report the error, and the next run tries again.
    this.#points.run(agentId).catch(() => {})
  }
}
