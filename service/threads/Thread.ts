import { on } from 'node:events'
import { MessageChannel, type Transferable, Worker } from 'node:worker_threads'
import { type Job, type PieceOf, type Trade, work } from './trades'

/** Runs slow work without blocking requests. If there is no built script, as in tests, the work runs in place. */
export class Thread {
  readonly #script: string | undefined
  #worker: Worker | null = null

  constructor(script?: string) {
    this.#script = script
  }

  /** Work doesn't block requests. */
  get isApart(): boolean {
    return this.#script !== undefined
  }

  /**
   * Returns each part of the result as soon as it is ready. The work stops when the caller stops reading. `moved` are the
   * ports within the job.
   */
  async *run<T extends Trade>(trade: T, job: Job<T>, moved: Transferable[] = []): AsyncGenerator<PieceOf<T>> {
    if (!this.#script) {
      yield* work(trade, job)
      return
    }
    const { port1, port2 } = new MessageChannel()
    this.#running(this.#script).postMessage({ trade, job, port: port2 }, [port2, ...moved])
    try {
      for await (const [{ piece, error, isDone }] of on(port1, 'message', { close: ['close'] })) {
        if (error) throw new Error(error)
        if (isDone) return
        yield piece
      }
      throw new Error(`The thread ended too early: ${trade}`)
    } finally {
      port1.close()
    }
  }

  #running(script: string): Worker {
    if (this.#worker) return this.#worker
    const worker = new Worker(script)
    worker.on('error', error => console.error('A thread of the service failed:', error))
    worker.on('exit', () => {
      if (this.#worker === worker) this.#worker = null
    })
    this.#worker = worker
    return worker
  }
}
