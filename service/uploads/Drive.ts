import { Hono } from 'hono'
import { bodyLimit } from 'hono/body-limit'
import type { Parts } from '../parts'
import type { Storage } from '../storage'

const mostBytes = 200 * 2 ** 20

/** Stands in for a cloud drive: it keeps an encrypted backup for each user. */
export class Drive {
  readonly #storage: Storage

  constructor(storage: Storage) {
    this.#storage = storage
    storage.create(`
      create table backup (userId text primary key references user on delete cascade, content text not null) without rowid
    `)
  }

  save(userId: string, file: ArrayBuffer) {
    const content = Buffer.from(file).toString('base64')
    this.#storage.run('insert or replace into backup values (?, ?)', userId, content)
  }

  open(userId: string): Buffer<ArrayBuffer> | null {
    const row = this.#storage.get('select content from backup where userId = ?', userId)
    return row && Buffer.from(String(row.content), 'base64')
  }
}

export function drivePaths({ drive, sessions }: Parts): Hono {
  const userOf = (key = '') => sessions.userOf(key)
  return new Hono()
    .put('/', bodyLimit({ maxSize: mostBytes }), async c => {
      const userId = userOf(c.req.header('x-token'))
      if (!userId) return c.body(null, 401)
      drive.save(userId, await c.req.arrayBuffer())
      return c.body(null, 204)
    })
    .get('/', c => {
      const userId = userOf(c.req.header('x-token'))
      if (!userId) return c.body(null, 401)
      const file = drive.open(userId)
      return file ? c.body(file) : c.body(null, 204)
    })
}
