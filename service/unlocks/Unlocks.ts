import { en } from '../../src/i18n/en'
import { AppConfigModel } from '../../src/models'
import type { Gems } from '../accounts/Gems'
import { Refusal, Refused } from '../requests/envelope'
import type { Storage } from '../storage'
import { Store } from '../storage/Store'

const { unlockPhotoGemsPrice, unlockVideoGemsPrice } = AppConfigModel.make()
const kinds = {
  photo: { price: unlockPhotoGemsPrice, freeADay: 3 },
  video: { price: unlockVideoGemsPrice, freeADay: 1 },
}
export type MediaKind = keyof typeof kinds

const day = 24 * 60 * 60_000

/** The characters' pictures and videos that users have unlocked: a few each day for free, the others with gems. */
export class Unlocks extends Store {
  readonly #gems: Gems

  constructor(storage: Storage, gems: Gems, clock: () => number) {
    super(storage, clock)
    this.#gems = gems
    storage.create(`
      create table unlocked (
        userId text not null references user on delete cascade, url text not null, kind text not null,
        isFree integer not null, time integer not null, primary key (userId, url)
      ) without rowid;
    `)
  }

  has(userId: string, url: string): boolean {
    return this.storage.get('select 1 from unlocked where userId = ? and url = ?', userId, url) !== null
  }

  freeLeft(userId: string, kind: MediaKind): number {
    const sql = 'select count(*) as used from unlocked where userId = ? and kind = ? and isFree and time > ?'
    const used = Number(this.storage.get(sql, userId, kind, this.clock() - day)?.used ?? 0)
    return Math.max(0, kinds[kind].freeADay - used)
  }

  /** Charges only once, and only takes gems if the app `expects` it. */
  unlock(userId: string, url: string, kind: MediaKind, expects: { gems: boolean }, botId?: string) {
    this.storage.transaction(() => {
      if (this.has(userId, url)) return
      const isFree = this.freeLeft(userId, kind) > 0
      const { price } = kinds[kind]
      if (!isFree && !expects.gems) throw new Refusal(Refused.notEnoughGems, en.priceHasChanged)
      if (!isFree) this.#gems.pay(userId, `unlock ${url}`, price, kind, botId)
      this.storage.run('insert into unlocked values (?, ?, ?, ?, ?)', userId, url, kind, Number(isFree), this.clock())
    })
  }
}
