import type { Storage } from '../storage'
import { Store } from '../storage/Store'

/** In milliseconds. */
const twoDays = 2 * 24 * 60 * 60_000

/** What users did that tasks count. It stays true when a chat is deleted later. */
export class Deeds extends Store {
  constructor(storage: Storage, clock: () => number) {
    super(storage, clock)
    storage.create(`
      create table deed (
        userId text not null references user on delete cascade, kind text not null, what text not null,
        time integer not null, primary key (userId, kind, what)
      ) without rowid;
    `)
  }

  /** The user has written to a character. */
  write(userId: string, botId: string, messageId: string) {
    const now = this.clock()
    const note = 'insert or ignore into deed values (?, ?, ?, ?)'
    this.storage.transaction(() => {
      this.storage.run(note, userId, 'meet', botId, now)
      this.storage.run(note, userId, 'write', messageId, now)
      // Only those of a day are counted.
      this.storage.run(`delete from deed where userId = ? and kind = 'write' and time < ?`, userId, now - twoDays)
    })
  }

  /** How often the user has done it from then until now. Whoever they knew before isn't met again. */
  count(userId: string, kind: 'meet' | 'write', since: number): number {
    const sql = 'select count(*) as count from deed where userId = ? and kind = ? and time between ? and ?'
    return Number(this.storage.get(sql, userId, kind, since, this.clock())?.count)
  }
}
