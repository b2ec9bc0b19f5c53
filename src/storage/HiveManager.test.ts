/*
 * Checks that `initBoxes` adds the missing stores to a version 1 database and still reads the
 * value written before.
 */
import { openDB } from 'idb'
import { expect, test } from 'vitest'
import { hive } from './HiveManager'

test('a store that was made when there was one box gets the others, and keeps what is in it', async () => {
  const before = await openDB('quorvel', 1, { upgrade: database => void database.createObjectStore('settingBox') })
  await before.put('settingBox', 'kept', 'key')
  // The upgrade can't start while this connection is open.
  before.close()
  await hive.initBoxes()
  expect(hive.settingBox.get('key')).toBe('kept')
  await hive.dataBox.putStrict('key', 'new')
})
