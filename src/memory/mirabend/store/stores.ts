/*
 * Creates the tables and then the stores, which share one database and user, and offers their
 * methods as one object. `MemoryStore` writes through the index and `SharedFacts` through
 * `MemoryStore`, so they are built in that order.
 */
import type { Database } from '../../../storage/database'
import { MemoryIndex } from './MemoryIndex'
import { MemoryStore } from './MemoryStore'
import { SessionStore } from './SessionStore'
import { SharedFacts } from './SharedFacts'
import { prepare } from './schema'

/** All methods of the memory's database. */
export type Stores = Pick<SessionStore, keyof SessionStore> &
  Pick<MemoryStore, keyof MemoryStore> &
  Pick<MemoryIndex, keyof MemoryIndex> &
  Pick<SharedFacts, keyof SharedFacts>

/** Combines the methods of all stores in one object. */
export function makeStores(database: Database, userId: string): Stores {
  prepare(database)
  const index = new MemoryIndex(database, userId)
  const memories = new MemoryStore(database, userId, index)
  const facts = new SharedFacts(database, userId, memories)
  const stores: object[] = [new SessionStore(database, userId), memories, index, facts]
  return new Proxy({} as Stores, {
    get(_, name) {
      // The first store with the name wins, so a method name may occur in one store only.
      const store = stores.find(store => name in store)
      const method = store && Reflect.get(store, name)
      // Without binding, `this` would be the proxy, which lacks the stores' private fields.
      return typeof method === 'function' ? method.bind(store) : undefined
    },
  })
}
