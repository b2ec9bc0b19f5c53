import { CompactionTask } from './CompactionTask'
import { ConsolidationTask } from './ConsolidationTask'
import { ExtractMemoryTask } from './ExtractMemoryTask'
import { RpStateTask } from './RpStateTask'
import type { Tools } from './Tools'

interface Run {
  done: Promise<void>
  stopped: AbortController
}

/** The pause after a failure, in milliseconds. */
const pauseAfterFailure = 60_000

/** Updates a character's memory after new messages, once at a time. */
export class BackgroundTaskRunner {
  readonly #makeTools: (stopped: AbortSignal) => Tools
  readonly #runs = new Map<string, Run>()
  readonly #failedAt = new Map<string, number>()

  constructor(makeTools: (stopped: AbortSignal) => Tools) {
    this.#makeTools = makeTools
  }

  /** Callers during a run wait for that run. */
  run(agentId: string): Promise<void> {
    const running = this.#runs.get(agentId)
    if (running) return running.done
    if (Date.now() - (this.#failedAt.get(agentId) ?? 0) < pauseAfterFailure) return Promise.resolve()
    const stopped = new AbortController()
    const { signal } = stopped
    const done = this.#work(agentId, this.#makeTools(signal), signal).finally(() => this.#runs.delete(agentId))
    this.#runs.set(agentId, { done, stopped })
    return done
  }

  /** Resolves when nothing is being written for this character. */
  async stop(agentId: string) {
    const run = this.#runs.get(agentId)
    run?.stopped.abort()
    await run?.done
  }

  async #work(agentId: string, tools: Tools, stopped: AbortSignal) {
    const { enableExtractMemory, enableCompaction } = tools.config()
    const learning = enableExtractMemory
      ? [this.#extract(agentId, tools), new ConsolidationTask(tools).run(agentId)]
      : []
    const outcomes: PromiseSettledResult<void>[] = await Promise.allSettled(learning)
    if (enableCompaction) outcomes.push(...(await Promise.allSettled([new CompactionTask(tools).run(agentId)])))
    outcomes.push(...(await Promise.allSettled([tools.points.run(agentId)])))
    const hasFailed = outcomes.some(({ status }) => status === 'rejected')
    if (hasFailed && !stopped.aborted) this.#failedAt.set(agentId, Date.now())
  }

  async #extract(agentId: string, tools: Tools) {
    const extracted = await new ExtractMemoryTask(tools).run(agentId)
    if (!extracted) return
    const work = () => new RpStateTask(tools).run(agentId, extracted)
    await tools.hooks.during('rpState', agentId, work)
  }
}
