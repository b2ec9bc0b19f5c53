/*
 * Measures the log and, while it is too long, lets the language model summarize its older messages
 * and stores the summary in their place. `run` repeats `#shorten` until the log is short enough,
 * nothing can be summarized or the rounds are used up. A large block is summarized in parts, whose
 * summaries are then merged. The store changes only once the whole summary is there, so a failed
 * request leaves the log as it was in that round.
 */
import { LlmTask } from '../clients/LlmClient'
import type { Said } from '../store/SessionStore'
import { summarize } from './summarize'
import type { Tools } from './Tools'

const mostRounds = 8
const mostParts = 8
/** The largest part of the context window that one part of a summary may use. */
const shareOfPart = 0.4

/** Replaces the older part of the log with a summary when it gets too long. */
export class CompactionTask {
  readonly #tools: Tools

  constructor(tools: Tools) {
    this.#tools = tools
  }

  async run(agentId: string) {
    if (!(await this.#isTooLong(agentId))) return
    await this.#tools.hooks.during('compaction', agentId, async () => {
      for (let round = 0; round < mostRounds; round++) {
        // One round may not be enough, since the summary itself and the recent messages count too.
        if (!(await this.#shorten(agentId)) || !(await this.#isTooLong(agentId))) return
      }
    })
  }

  /** The maximum length of the log, in tokens. */
  get #limit(): number {
    const { contextWindowTokens, reserveTokensFloor, softThresholdTokens } = this.#tools.config()
    return contextWindowTokens - reserveTokensFloor - softThresholdTokens
  }

  async #isTooLong(agentId: string): Promise<boolean> {
    const { tokens, bytes } = await this.#tools.store.totals(agentId)
    // Either measure is enough, so a log with few tokens but many bytes is shortened too.
    return tokens >= this.#limit || bytes >= this.#tools.config().compactionForceBytes
  }

  /** Returns whether there was something to summarize. */
  async #shorten(agentId: string): Promise<boolean> {
    const { store, config } = this.#tools
    const { bootstrapSoftThreshold, compactionKeepRecent, contextWindowTokens } = config()
    const window = await store.newest(agentId, this.#limit + bootstrapSoftThreshold)
    const older = window.slice(0, Math.max(0, window.length - compactionKeepRecent))
    // Keep a user's message and its answers together.
    const block = older.slice(
      0,
      Math.max(
        0,
        older.findLastIndex(({ role }) => role === 'user'),
      ),
    )
    // The block ends before the last user's message among the older ones, as its answer may be a
    // recent one. Of user, assistant, user, the first two are taken. Nothing is left if that
    // message comes first or there is none.
    if (block.length === 0) return false
    // A summary inside the block is summarized with it, so only one outside is passed on
    // separately.
    const former = window.findLast(({ isSummary, id }) => isSummary && !block.some(message => message.id === id))
    // With a window of 8000 tokens, a part may have 3200, so a block of 7000 needs 3 parts.
    const parts = Math.ceil(tokensOf(block) / Math.trunc(contextWindowTokens * shareOfPart))
    const summary = await this.#summaryOf(block, Math.min(Math.max(parts, 1), mostParts), former?.content)
    // A blank answer must not replace messages. It also ends the run.
    if (!summary.trim()) return false
    await store.compact(agentId, block, summary)
    return true
  }

  async #summaryOf(block: Said[], parts: number, former?: string): Promise<string> {
    const { llm } = this.#tools
    const groups = groupsOf(block, parts)
    if (groups.length === 1) return summarize(llm, block, LlmTask.summarize, former)
    const summaries: Said[] = []
    for (const group of groups) {
      const content = await summarize(llm, group, LlmTask.summarize)
      // The summary stands in for its group as a message, with a rough count of four letters per
      // token.
      summaries.push({ ...group[0]!, role: 'user', content, tokens: Math.trunc(content.length / 4) })
    }
    return summarize(llm, summaries, LlmTask.mergeSummaries, former)
  }
}

const tokensOf = (messages: readonly Said[]): number => messages.reduce((sum, { tokens }) => sum + tokens, 0)

/** Splits messages into parts of similar length. */
function groupsOf(messages: Said[], parts: number): Said[][] {
  // With fewer than two messages per part, splitting isn't worthwhile, and the block is summarized
  // at once.
  if (messages.length < 2 * parts) return [messages]
  const share = tokensOf(messages) / parts
  const groups: Said[][] = [[]]
  let length = 0
  for (const message of messages) {
    length += message.tokens
    // Four messages of 10 tokens in 2 parts have a share of 20, so the third one opens the second
    // group. No group is empty, and the last one takes whatever remains.
    if (length > share && groups.at(-1)!.length > 0 && groups.length < parts) {
      groups.push([])
      length = message.tokens
    }
    groups.at(-1)!.push(message)
  }
  return groups
}
