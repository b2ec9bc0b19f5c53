/*
 * Turns the memory library's work and recall events into short lines of text, each passed to
 * `note` and kept for the debug status. Work events are also reported, while recall steps are not.
 */
import type { MirabendSDK, RecallStep, Work } from './mirabend'
import { note, noteFailure, report } from './reports'

const mostLines = 50

/** The latest memory events with their time, for debugging. */
export class HookLog {
  /** Newest first. */
  readonly lines: string[] = []

  constructor({ hooks }: MirabendSDK) {
    hooks.work.on(work => this.#hearWork(work))
    hooks.recall.on(step => this.#hearRecall(step))
  }

  #hearWork({ name: sdkEvent, agentId: botId, phase, error }: Work) {
    // Checked before the phase, so failed work is logged as FAIL and never as DONE. The list gets
    // just the error's first line; the report gets all of it.
    if (error !== undefined) {
      this.#add(`${sdkEvent} FAIL bot=${botId}: ${String(error).split('\n')[0]}`)
      noteFailure(`${sdkEvent} FAIL bot=${botId}`, error)
      report('MirabendHookFail', { sdkEvent, botId, error: String(error) })
      return
    }
    const isStart = phase === 'before'
    this.#add(`${sdkEvent} ${isStart ? 'START' : 'DONE'} bot=${botId}`)
    report(isStart ? 'MirabendHookStart' : 'MirabendHookDone', { sdkEvent, botId })
  }

  #hearRecall({ name, agentId, count }: RecallStep) {
    this.#add(`${name} bot=${agentId} count=${count}`)
  }

  #add(line: string) {
    note(line)
    this.lines.unshift(`${new Date().toTimeString().slice(0, 8)}  ${line}`)
    // Cuts everything from index 50 on, which is the oldest, as new lines go in front.
    this.lines.splice(mostLines)
  }
}
