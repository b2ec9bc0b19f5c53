import { event } from '../../common/event'

export interface Work {
  name:
    | 'extractMemory'
    | 'consolidateMemory'
    | 'compaction'
    | 'reindex'
    | 'memoryWrite'
    | 'dailyNoteWrite'
    | 'memoryDelete'
    | 'rpState'
  agentId: string
  phase: 'before' | 'after'
  /** Set if the work failed. */
  error?: unknown
}

export interface RecallStep {
  name: 'memoryRecallLocalRaw' | 'memoryRecallSearchRaw' | 'memoryRecallFused' | 'memoryRecallFiltered'
  agentId: string
  /** The number of memories left after this step. */
  count: number
}

/** Events about the memory's work, for the host. */
export class HookRegistry {
  readonly work = event<Work>()
  readonly recall = event<RecallStep>()

  /** Emits an event before and after the work. */
  async during<T>(name: Work['name'], agentId: string, work: () => Promise<T>): Promise<T> {
    this.work.emit({ name, agentId, phase: 'before' })
    try {
      const result = await work()
      this.work.emit({ name, agentId, phase: 'after' })
      return result
    } catch (error) {
      this.work.emit({ name, agentId, phase: 'after', error })
      throw error
    }
  }
}
