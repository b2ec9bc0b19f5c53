import { CompactionTask } from './CompactionTask'
import { ConsolidationTask } from './ConsolidationTask'
import { ExtractMemoryTask } from './ExtractMemoryTask'
import { RpStateTask } from './RpStateTask'
import type { Tools } from './Tools'

interface Run {
  done: Promise<void>
  stopped: AbortController
  /** There were more messages in the meantime. */
  goesOn: boolean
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

  /** During a run, another one follows. */
  run(agentId: string) {
    const running = this.#runs.get(agentId)
    if (running) running.goesOn = true
    else void this.#start(agentId)
  }

  /** Also extracts facts from the latest messages, however few they are. */
  runToEnd(agentId: string): Promise<void> {
    const running = this.#runs.get(agentId)
    return running ? running.done.then(() => this.runToEnd(agentId)) : this.#start(agentId, 1)
  }

  /** Resolves when nothing is being written for this character. */
  async stop(agentId: string) {
    const run = this.#runs.get(agentId)
    run?.stopped.abort()
    await run?.done
  }

  /** `enough` is the number of new tokens from which facts are extracted. */
  #start(agentId: string, enough?: number): Promise<void> {
    if (Date.now() - (this.#failedAt.get(agentId) ?? 0) < pauseAfterFailure) return Promise.resolve()
    const stopped = new AbortController()
    const { signal } = stopped
    const work = this.#work(agentId, this.#makeTools(signal), signal, enough)
    const run: Run = { done: work.finally(() => this.#end(agentId, run)), stopped, goesOn: false }
    this.#runs.set(agentId, run)
    return run.done
  }

  #end(agentId: string, { goesOn, stopped }: Run) {
    this.#runs.delete(agentId)
    if (goesOn && !stopped.signal.aborted) this.run(agentId)
  }

  async #work(agentId: string, tools: Tools, stopped: AbortSignal, enough?: number) {
    const { enableExtractMemory, enableCompaction } = tools.config()
    const learning = enableExtractMemory
      ? [this.#extract(agentId, tools, enough), new ConsolidationTask(tools).run(agentId)]
      : []
    const outcomes: PromiseSettledResult<void>[] = await Promise.allSettled(learning)
    if (enableCompaction) outcomes.push(...(await Promise.allSettled([new CompactionTask(tools).run(agentId)])))
    outcomes.push(...(await Promise.allSettled([tools.points.run(agentId), tools.shared.tell()])))
    const hasFailed = outcomes.some(({ status }) => status === 'rejected')
    if (hasFailed && !stopped.aborted) this.#failedAt.set(agentId, Date.now())
  }

  async #extract(agentId: string, tools: Tools, enough?: number) {
    const extracted = await new ExtractMemoryTask(tools).run(agentId, enough)
    if (!extracted) return
    const work = () => new RpStateTask(tools).run(agentId, extracted)
    await tools.hooks.during('rpState', agentId, work)
  }
}
