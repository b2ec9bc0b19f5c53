/*
 * Makes a version 1 database with a single store, and checks that opening the boxes upgrades it
 * and keeps its value.
 */
import { openDB } from 'idb'
import { expect, test } from 'vitest'
import { boxes } from './Boxes'

test('a store that was made when there was one box gets the others, and keeps what is in it', async () => {
  const before = await openDB('quorvel', 1, { upgrade: database => void database.createObjectStore('settingBox') })
  await before.put('settingBox', 'kept', 'key')
  // A connection left open would block the upgrade to version 2.
  before.close()
  await boxes.open()
  expect(boxes.settings.get('key')).toBe('kept')
  await boxes.data.putStrict('key', 'new')
})
