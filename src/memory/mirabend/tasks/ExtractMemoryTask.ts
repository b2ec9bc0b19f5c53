import { LlmTask } from '../clients/LlmClient'
import { sizesIn } from '../store/chunks'
import type { Fact } from '../store/MemoryStore'
import type { Said } from '../store/SessionStore'
import { conversationOf, factsIn } from './replies'
import type { Tools } from './Tools'

/** The messages of an extraction and the new facts. */
export interface Extracted {
  messages: Said[]
  facts: Fact[]
}

/** Extracts facts from new messages into the daily notes. */
export class ExtractMemoryTask {
  readonly #tools: Tools

  constructor(tools: Tools) {
    this.#tools = tools
  }

  /** Continues after the last extracted message. Returns null if there are fewer than `enough` new tokens. */
  async run(agentId: string, enough?: number): Promise<Extracted | null> {
    const { store, hooks, config } = this.#tools
    let last: Extracted | null = null
    for (;;) {
      const { memoryFlushTokenThreshold: usual, bootstrapSoftThreshold: more } = config()
      const { extracted } = await store.progress(agentId)
      if ((await store.tokensAfter(agentId, extracted)) < (enough ?? usual)) return last
      const messages = await store.after(agentId, extracted, usual + more)
      const added = await hooks.during('extractMemory', agentId, () => this.#extract(agentId, messages))
      last = { messages, facts: added }
    }
  }

  async #extract(agentId: string, messages: Said[]): Promise<Fact[]> {
    const { store, llm, shared, hooks, config } = this.#tools
    const { timestamp } = messages.at(-1)!
    // What was deleted on another device must not be learnt again.
    await shared.run()
    const texts = await store.withoutForgotten(agentId, messages)
    const told = messages.map((message, i) => ({ ...message, content: texts[i]! })).filter(({ content }) => content)
    const facts = told.length > 0 ? factsIn(await llm.complete(conversationOf(told), LlmTask.extract)) : []
    const note = () => store.addFacts(agentId, timestamp, facts, sizesIn(config()))
    const added = facts.length > 0 ? await hooks.during('dailyNoteWrite', agentId, note) : []
    await store.markExtracted(agentId, timestamp)
    return added
  }
}
