/*
 * Keeps each user as one JSON record and, in a second table, the logins that lead to it, each a
 * channel with a key. `enter` turns a login into a user id and creates both rows on first use;
 * `connect` and `disconnect` add and remove further logins of the same user. `find` gives null for
 * an unknown id, where `get` throws, and `change` builds on `get`. Setting a name and deleting a
 * user both emit `renamed`.
 */
import { event } from '../../src/common/event'
import { en } from '../../src/i18n/en'
import { ChatConfigModel, type UserModel } from '../../src/models'
import { Refusal, Refused } from '../requests/envelope'
import { randomDigits } from '../requests/secrets'
import type { Storage } from '../storage'
import { Store } from '../storage/Store'

/**
 * All accounts. Tables with a user's data refer to `user (userId) on delete cascade`, so they are deleted along with
 * it.
 */
export class Accounts extends Store {
  /** Somebody has another name, or is gone. */
  readonly renamed = event()
  /** What new users have from the beginning. Only tests give them something. */
  newcomer: Partial<UserModel> = {}

  constructor(storage: Storage, clock: () => number) {
    super(storage, clock)
    storage.create(`
      create table user (userId text primary key, record text not null);
      create table login (
        channel integer, key text, userId text not null references user on delete cascade, primary key (channel, key)
      );
      create index loginOfUser on login (userId);
    `)
  }

  /** The stored fields of a user. The app's record supplies the defaults. */
  get(userId: string): Partial<UserModel> {
    const user = this.find(userId)
    if (!user) throw new Refusal(Refused.sessionUnknown, en.signInExpired)
    return user
  }

  find(userId: string): Partial<UserModel> | null {
    const row = this.storage.get('select record from user where userId = ?', userId)
    return row && JSON.parse(String(row.record))
  }

  change(userId: string, values: Partial<UserModel>) {
    // The merge is shallow: a nested value such as `chatConfig` is replaced whole, and a field set
    // to undefined disappears from the stored JSON.
    const user = { ...this.get(userId), ...values }
    this.storage.run('update user set record = ? where userId = ?', JSON.stringify(user), userId)
    if (values.name !== undefined) this.renamed.emit()
  }

  delete(userId: string) {
    this.storage.run('delete from user where userId = ?', userId)
    this.renamed.emit()
  }

  /** Returns the user for this key, and creates one if there is none. */
  enter(channel: number, key: string): { userId: string; isRegister: boolean } {
    return this.storage.transaction(() => {
      const known = this.storage.get('select userId from login where channel = ? and key = ?', channel, key)
      if (known) return { userId: String(known.userId), isRegister: false }
      const userId = randomDigits(12)
      const chatConfig = ChatConfigModel.make({ permanentMemory: true })
      // `newcomer` is spread first, so it cannot replace the id, chat settings or time set here.
      // It is emptied next, so only one new user gets it.
      const user: Partial<UserModel> = { ...this.newcomer, userId, chatConfig, createTime: this.clock() }
      this.newcomer = {}
      this.storage.run('insert into user values (?, ?)', userId, JSON.stringify(user))
      this.storage.run('insert into login values (?, ?, ?)', channel, key, userId)
      return { userId, isRegister: true }
    })
  }

  channelsOf(userId: string): number[] {
    return this.storage
      .all('select distinct channel from login where userId = ? order by channel', userId)
      .map(row => Number(row.channel))
  }

  connect(userId: string, channel: number, key: string) {
    const known = this.storage.get('select userId from login where channel = ? and key = ?', channel, key)
    if (known && known.userId !== userId) throw new Refusal(Refused.alreadyConnected, en.accountAlreadyConnected)
    // A login that this user already has is ignored, so connecting it twice changes nothing.
    this.storage.run('insert or ignore into login values (?, ?, ?)', channel, key, userId)
  }

  disconnect(userId: string, channel: number) {
    // The last channel cannot be removed: with channels 0 and 5, removing 5 works, but with 5
    // alone it throws. A user without logins is refused too, since `every` is true for an empty
    // list.
    if (this.channelsOf(userId).every(other => other === channel))
      throw new Refusal(Refused.unreadable, en.oneAccountNeeded)
    this.storage.run('delete from login where userId = ? and channel = ?', userId, channel)
  }
}
