import { en } from '../../src/i18n/en'
import { Refusal, Refused } from '../requests/envelope'
import { mostOfRequest } from '../requests/lengths'
import type { Storage } from '../storage'
import { Store } from '../storage/Store'
import { isJpeg } from './isJpeg'
import { isMp3 } from './mp3'
import { typeOf } from './typeOf'

/** In milliseconds: unused addresses expire after this time. */
const validFor = 10 * 60_000

export const nobodyWaits = () => new Refusal(Refused.notFound, 'Nobody waits for this file.')

/** The pictures, films and voice messages of users. Anybody who knows the address can open them, but nobody can guess it. */
export class Uploads extends Store {
  constructor(storage: Storage, clock: () => number) {
    super(storage, clock)
    storage.create(`
      create table upload (
        id text primary key, userId text not null references user on delete cascade, createdAt integer not null, content blob
      ) without rowid;
      create index uploadOfUser on upload (userId);
    `)
  }

  /** Returns an id that can be used to store one file. */
  announce(userId: string): string {
    const id = crypto.randomUUID()
    this.storage.run('delete from upload where content is null and createdAt < ?', this.clock() - validFor)
    this.storage.run('insert into upload values (?, ?, ?, null)', id, userId, this.clock())
    return id
  }

  /** Whether a file may still come. Whatever else is sent needn't be read. */
  awaits(id: string): boolean {
    const sql = 'select 1 from upload where id = ? and content is null and createdAt >= ?'
    return this.storage.get(sql, id, this.clock() - validFor) !== null
  }

  store(id: string, content: Uint8Array) {
    // Only films are large, and the others take longer to look at.
    const isOther = () => content.length <= mostOfRequest && (isJpeg(content) || isMp3(content))
    if (typeOf(content) !== 'video/mp4' && !isOther()) throw new Refusal(Refused.unreadable, en.notAPicture)
    if (!this.awaits(id)) throw nobodyWaits()
    this.storage.run('update upload set content = ? where id = ?', content, id)
  }

  /** Stores a picture that was made for the user, and returns its id. */
  add(userId: string, jpeg: Uint8Array): string {
    const id = crypto.randomUUID()
    this.storage.run('insert into upload values (?, ?, ?, ?)', id, userId, this.clock(), jpeg)
    return id
  }

  get(id: string): Uint8Array | null {
    return (this.storage.get('select content from upload where id = ?', id)?.content as Uint8Array | null) ?? null
  }

  /** Like `get`, but only for the user's own files. */
  ofUser(userId: string, id: string): Uint8Array | null {
    return this.has(userId, id) ? this.get(id) : null
  }

  has(userId: string, id: string): boolean {
    const sql = 'select 1 from upload where userId = ? and id = ? and content is not null'
    return this.storage.get(sql, userId, id) !== null
  }
}
