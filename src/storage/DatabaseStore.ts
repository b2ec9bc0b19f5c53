import { wrap } from 'comlink'
import { makeAutoObservable } from 'mobx'
import type { Account } from '../common/account'
import { log } from '../common/log'
import type { StoreServer } from './database'
import { noteWrite } from './room'

/** A store's methods as the page calls them. */
export type Calls<Store> = {
  readonly [Key in keyof Store as Store[Key] extends (...args: never[]) => unknown ? Key : never]: Store[Key] extends (
    ...args: infer Args
  ) => infer Result
    ? (...args: Args) => Promise<Awaited<Result>>
    : never
}

/**
 * Runs a store in a worker next to its database, so that the screen never waits. Calls wait until the file is open, and
 * end with the account.
 */
export class DatabaseStore<Store> {
  readonly calls: Calls<Store>
  /** The file can't be opened. Nothing is lost: `open` tries again. */
  failed = false
  readonly #account: Account
  readonly #name: string
  readonly #makeWorker: () => Worker
  readonly #onNews: (news: unknown) => void
  readonly #waiting = new Set<(reason: unknown) => void>()
  #server!: Promise<StoreServer>

  /**
   * `name` is that of the file. `onNews` receives a store's changes before the caller that made them gets its result.
   */
  constructor(account: Account, name: string, makeWorker: () => Worker, onNews: (news: never) => void = () => {}) {
    this.#account = account
    this.#name = name
    this.#makeWorker = makeWorker
    this.#onNews = onNews as (news: unknown) => void
    this.calls = new Proxy({} as Calls<Store>, {
      get:
        (_, method: string) =>
        (...args: unknown[]) =>
          this.#call(method, args),
    })
    makeAutoObservable(this, { calls: false })
    account.gone.addEventListener('abort', () => {
      for (const reject of this.#waiting) reject(account.gone.reason)
    })
    this.open()
  }

  open() {
    this.failed = false
    this.#server = this.#start()
    this.#server.catch(error => {
      if (this.#account.gone.aborted) return
      log.error('failed to open the database', 'DATABASE', error)
      this.setFailed()
    })
  }

  async #start(): Promise<StoreServer> {
    const worker = this.#makeWorker()
    this.#account.gone.addEventListener('abort', () => worker.terminate(), { once: true })
    const server = wrap<StoreServer>(worker)
    try {
      await this.#untilGone(server.open(this.#name, this.#account.userId))
      return server
    } catch (error) {
      worker.terminate()
      throw error
    }
  }

  async #call(method: string, args: unknown[]): Promise<unknown> {
    const server = await this.#server
    const { value, news } = await this.#untilGone(server.call(method, args))
    this.#onNews(news)
    return value
  }

  /** A terminated worker never answers. */
  #untilGone<T>(answer: Promise<T>): Promise<T> {
    this.#account.gone.throwIfAborted()
    return new Promise((resolve, reject) => {
      this.#waiting.add(reject)
      answer.catch(noteWrite)
      answer.then(resolve, reject).finally(() => this.#waiting.delete(reject))
    })
  }

  setFailed() {
    this.failed = true
  }
}
