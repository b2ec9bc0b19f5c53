/*
 * Feeds new messages to the language model in batches, together with the current long-term memory,
 * and stores the lines of its answer as the new memory. `run` reads the progress again before each
 * batch and ends when fewer than `enough` tokens are new.
 */
import { LlmTask } from '../clients/LlmClient'
import { longTermFile } from '../store/MemoryStore'
import type { Said } from '../store/SessionStore'
import { bulletsIn, conversationOf, fitting } from './replies'
import type { Tools } from './Tools'

/** Rewrites the long-term memory from its current text and new messages. */
export class ConsolidationTask {
  readonly #tools: Tools

  constructor(tools: Tools) {
    this.#tools = tools
  }

  async run(agentId: string) {
    const { store, hooks, config } = this.#tools
    for (;;) {
      const { memoryFlushTokenThreshold: enough, bootstrapSoftThreshold: more } = config()
      const { consolidated } = await store.progress(agentId)
      if ((await store.tokensAfter(agentId, consolidated)) < enough) return
      const messages = await store.after(agentId, consolidated, enough + more)
      await hooks.during('consolidateMemory', agentId, () => this.#consolidate(agentId, messages))
    }
  }

  async #consolidate(agentId: string, messages: Said[]) {
    const { store, llm, hooks, config } = this.#tools
    const memory = await store.readFile(agentId, longTermFile)
    const conversation = conversationOf(messages)
    const question = `Current MEMORY.md:\n${memory}\n\nConversation messages:\n${conversation}`
    const lines = fitting(bulletsIn(await llm.complete(question, LlmTask.consolidate)), config().memoryMaxChars)
    // An empty answer keeps the memory as it is.
    if (lines.length > 0) {
      await hooks.during('memoryWrite', agentId, () => store.writeLongTerm(agentId, lines))
    }
    // Marks the messages even after an empty answer, or the loop in `run` would ask about them
    // forever. If the request or the writing fails, this isn't reached, and the same messages are
    // read next time.
    await store.markConsolidated(agentId, messages.at(-1)!.timestamp, conversation.length)
  }
}
