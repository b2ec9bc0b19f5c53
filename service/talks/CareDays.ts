import type { Storage } from '../storage'
import { Store } from '../storage/Store'

/** In milliseconds. */
const day = 24 * 60 * 60_000

/** Who has cried for help within a day: no call, hint or question about the app comes between, in any chat. */
export class CareDays extends Store {
  constructor(storage: Storage, clock: () => number) {
    super(storage, clock)
    storage.create(`
      create table careDay (userId text primary key references user on delete cascade, since integer not null)
    `)
  }

  begin(userId: string) {
    this.storage.run('insert or replace into careDay values (?, ?)', userId, this.clock())
  }

  has(userId: string): boolean {
    return !!this.storage.get('select 1 from careDay where userId = ? and since > ?', userId, this.clock() - day)
  }
}
