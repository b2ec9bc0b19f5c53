import type { IDBPDatabase } from 'idb'
import { observable, runInAction } from 'mobx'
import { log } from '../common/log'
import { noteWrite } from './room'

/**
 * A box of the key-value store, mirrored in memory: reads are synchronous, and writes happen in the background, in
 * order. Values are observable.
 */
export class Box {
  readonly boxName: string
  readonly #values = observable.map<string, unknown>({}, { deep: false })
  #database: IDBPDatabase | null = null
  #writing: Promise<void> = Promise.resolve()

  constructor(boxName: string) {
    this.boxName = boxName
  }

  get isOpen(): boolean {
    return this.#database !== null
  }

  /** Loads all values. Only unreadable ones are lost. */
  async open(database: IDBPDatabase): Promise<void> {
    const entries = await readAll(database, this.boxName)
    runInAction(() => {
      this.#values.replace(entries)
      this.#database = database
    })
  }

  get(key: string): unknown {
    return this.#values.get(key)
  }

  get keys(): string[] {
    return [...this.#values.keys()]
  }

  /** Resolves when the value is stored. A failed write is logged, and the value stays readable until the app ends. */
  put(key: string, value: unknown): Promise<void> {
    return this.#write(key, value).catch(error => log.error('write failed', `Box[${this.boxName}].put`, error))
  }

  /** Throws if the value can't be stored, and keeps the former one. */
  async putStrict(key: string, value: unknown): Promise<void> {
    if (!this.isOpen) throw new Error(`Box ${this.boxName} is not open`)
    const before = this.get(key)
    try {
      await this.#write(key, value)
    } catch (error) {
      if (this.get(key) === value) this.#set(key, before)
      throw error
    }
  }

  delete(key: string): Promise<void> {
    return this.put(key, undefined)
  }

  /** Waits for all pending writes. */
  flush(): Promise<void> {
    return this.#writing
  }

  #set(key: string, value: unknown) {
    runInAction(() => (value === undefined ? this.#values.delete(key) : this.#values.set(key, value)))
  }

  async #write(key: string, value: unknown): Promise<void> {
    const database = this.#database
    if (!database) return
    this.#set(key, value)
    // The database executes writes in the order of these calls.
    const written = value === undefined ? database.delete(this.boxName, key) : database.put(this.boxName, value, key)
    this.#writing = Promise.allSettled([this.#writing, written]).then(() => {})
    try {
      await written
      // Deleting works on a full device, too.
      if (value !== undefined) noteWrite()
    } catch (error) {
      noteWrite(error)
      throw error
    }
  }
}

async function readAll(database: IDBPDatabase, boxName: string): Promise<[string, unknown][]> {
  const { store } = database.transaction(boxName)
  try {
    const [keys, values] = await Promise.all([store.getAllKeys(), store.getAll()])
    return keys.map((key, i) => [String(key), values[i]])
  } catch (error) {
    log.error('a value is damaged', `Box[${boxName}].open`, error)
    const keys = (await database.getAllKeys(boxName)) as string[]
    const entries = await Promise.allSettled(
      keys.map(async key => [key, await database.get(boxName, key)] as [string, unknown]),
    )
    return entries.flatMap(entry => (entry.status === 'fulfilled' ? [entry.value] : []))
  }
}
