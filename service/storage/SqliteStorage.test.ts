import { expect, test } from 'vitest'
import { SqliteStorage } from '..'

test('a full disk is called so, and nothing is written by half', () => {
  const storage = new SqliteStorage()
  storage.create('create table note (words text)')
  storage.run('pragma max_page_count = 10')
  const write = () =>
    storage.transaction(() => {
      for (let i = 0; i < 1000; i++) storage.run('insert into note values (?)', 'a'.repeat(1000))
    })
  expect(write).toThrow('full')
  expect(storage.all('select * from note')).toEqual([])
})
