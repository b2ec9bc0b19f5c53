/*
 * Keeps a row for each sign-in in the storage, so sessions outlast a restart. begin makes the key,
 * userOf finds its user, and end deletes the row, after which the key leads to nobody.
 */
import type { Storage } from '../storage'
import { newSecret } from './secrets'

/** Who is signed in, on which key. */
export class Sessions {
  readonly #storage: Storage
  readonly #clock: () => number

  constructor(storage: Storage, clock: () => number) {
    this.#storage = storage
    this.#clock = clock
    storage.create(`
      create table session (
        key text primary key, userId text not null references user on delete cascade, device text not null, begunAt integer not null
      );
      create index sessionOfUser on session (userId);
    `)
  }

  begin(userId: string, device: string): string {
    const key = newSecret()
    this.#storage.run('insert into session values (?, ?, ?, ?)', key, userId, device, this.#clock())
    return key
  }

  /**
   * A key that is unknown or has ended gives null.
   */
  userOf(key: string): string | null {
    return (this.#storage.get('select userId from session where key = ?', key)?.userId as string | undefined) ?? null
  }

  /**
   * An unknown key deletes nothing and is no error.
   */
  end(key: string) {
    this.#storage.run('delete from session where key = ?', key)
  }
}
