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
  /** Why it failed. */
  error?: unknown
}

export interface RecallStep {
  name: 'memoryRecallLocalRaw' | 'memoryRecallSearchRaw' | 'memoryRecallFused' | 'memoryRecallFiltered'
  agentId: string
  /** How many memories it had left. */
  count: number
}

/** Tells the host what the memory is doing. */
export class HookRegistry {
  readonly work = event<Work>()
  readonly recall = event<RecallStep>()

  /** Does some work between its two events. */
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
