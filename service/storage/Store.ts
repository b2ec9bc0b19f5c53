import type { Storage } from '.'

/** Keeps things in the database, and knows what time it is. */
export abstract class Store {
  protected readonly storage: Storage
  protected readonly clock: () => number

  constructor(storage: Storage, clock: () => number) {
    this.storage = storage
    this.clock = clock
  }
}
