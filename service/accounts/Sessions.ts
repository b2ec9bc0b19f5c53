import { newSecret } from '../requests/secrets'
import type { Storage } from '../storage'
import { Store } from '../storage/Store'

/** Maps session keys to users. For the message service, each session has a second key that ends with it. */
export class Sessions extends Store {
  constructor(storage: Storage, clock: () => number) {
    super(storage, clock)
    storage.create(`
      create table session (
        key text primary key, userId text not null references user on delete cascade, device text not null,
        begunAt integer not null, messageKey text not null unique default (lower(hex(randomblob(32))))
      );
      create index sessionOfUser on session (userId);
      create table endedSession (key text primary key, endedAt integer not null);
    `)
  }

  begin(userId: string, device: string): string {
    const key = newSecret()
    this.storage.run(
      'insert into session (key, userId, device, begunAt) values (?, ?, ?, ?)',
      key,
      userId,
      device,
      this.clock(),
    )
    return key
  }

  userOf(key: string): string | null {
    return (this.storage.get('select userId from session where key = ?', key)?.userId as string | undefined) ?? null
  }

  messageKeyOf(key: string): string {
    return String(this.storage.get('select messageKey from session where key = ?', key)?.messageKey)
  }

  userOfMessageKey(messageKey: string): string | null {
    const row = this.storage.get('select userId from session where messageKey = ?', messageKey)
    return (row?.userId as string | undefined) ?? null
  }

  /** The devices on which a user is signed in, the latest first. */
  of(userId: string, current: string) {
    return this.storage
      .all('select rowid, device, begunAt, key from session where userId = ? order by begunAt desc', userId)
      .map(({ rowid, device, begunAt, key }) => ({
        ...{ deviceId: Number(rowid), name: String(device) },
        ...{ begunAt: Number(begunAt), isCurrent: key === current },
      }))
  }

  /** Signs a user out on one of their devices. */
  endDevice(userId: string, deviceId: number) {
    this.#endFromAfar('userId = ? and rowid = ?', userId, deviceId)
  }

  /** Signs a user out everywhere. */
  endAll(userId: string) {
    this.#endFromAfar('userId = ?', userId)
  }

  /** The user has signed out elsewhere, so this device has to forget them. */
  wasEndedFromAfar(key: string): boolean {
    return this.storage.get('select 1 from endedSession where key = ?', key) !== null
  }

  end(key: string) {
    this.storage.run('delete from session where key = ?', key)
  }

  #endFromAfar(isMeant: string, ...values: (string | number)[]) {
    this.storage.transaction(() => {
      const remembered = `select key, ${this.clock()} from session where ${isMeant}`
      this.storage.run(`insert into endedSession ${remembered}`, ...values)
      this.storage.run(`delete from session where ${isMeant}`, ...values)
    })
  }
}
