/*
 * Fills a box, makes some reads throw, and checks that a second box on the same database opens
 * with all values but the unreadable one.
 */
import { openDB } from 'idb'
import { expect, test, vi } from 'vitest'
import { Box } from './Box'

test('a damaged value costs that value alone', async () => {
  const database = await openDB('device', 1, { upgrade: database => void database.createObjectStore('box') })
  const before = new Box('box')
  await before.open(database)
  await Promise.all(['a', 'b', 'c'].map(key => before.put(key, key)))

  const store = IDBObjectStore.prototype
  const { get } = store
  const fail = () => {
    throw new DOMException('Failed to read large IndexedDB value', 'DataError')
  }
  // This sends `open` into its fallback, which reads key by key.
  vi.spyOn(store, 'getAll').mockImplementation(fail)
  // Not an arrow function, because the original `get` needs the store as `this`.
  vi.spyOn(store, 'get').mockImplementation(function (this: IDBObjectStore, key) {
    return key === 'b' ? fail() : get.call(this, key)
  })
  const after = new Box('box')
  await after.open(database)
  expect(after.keys.map(key => after.get(key))).toEqual(['a', 'c'])
})
