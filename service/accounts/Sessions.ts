import { newSecret } from '../requests/secrets'
import type { Storage } from '../storage'

/** Maps session keys to users. For the message service, each session has a second key that ends with it. */
export class Sessions {
  readonly #storage: Storage
  readonly #clock: () => number

  constructor(storage: Storage, clock: () => number) {
    this.#storage = storage
    this.#clock = clock
    storage.create(`
      create table session (
        key text primary key, userId text not null references user on delete cascade, device text not null,
        begunAt integer not null, messageKey text not null unique default (lower(hex(randomblob(32))))
      );
      create index sessionOfUser on session (userId);
    `)
  }

  begin(userId: string, device: string): string {
    const key = newSecret()
    this.#storage.run(
      'insert into session (key, userId, device, begunAt) values (?, ?, ?, ?)',
      key,
      userId,
      device,
      this.#clock(),
    )
    return key
  }

  userOf(key: string): string | null {
    return (this.#storage.get('select userId from session where key = ?', key)?.userId as string | undefined) ?? null
  }

  messageKeyOf(key: string): string {
    return String(this.#storage.get('select messageKey from session where key = ?', key)?.messageKey)
  }

  userOfMessageKey(messageKey: string): string | null {
    const row = this.#storage.get('select userId from session where messageKey = ?', messageKey)
    return (row?.userId as string | undefined) ?? null
  }

  end(key: string) {
    this.#storage.run('delete from session where key = ?', key)
  }
}
