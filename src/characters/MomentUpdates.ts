import { ask } from '../api'
import { type Account, perAccount } from '../common/account'
import { flag, list, packed, type RecordOf, record, text, whole } from '../common/record'
import { getMomentUpdates } from '../contract'
import { type Stored, storedPerUser } from '../storage'

/** The newest moment of a character, and whether the user has seen it. */
const MomentUpdate = record({ botId: text(), timestamp: whole(), isRead: flag() })
type MomentUpdate = RecordOf<typeof MomentUpdate>

/** Tells which characters have moments that the user hasn't seen. */
class MomentUpdates {
  readonly #account: Account
  readonly #all: Stored<MomentUpdate[]>

  constructor(account: Account) {
    this.#account = account
    this.#all = storedPerUser('BOT_MOMENT_UPDATE_LIST', list(packed(MomentUpdate)), { account })
  }

  hasUnread(botId: string): boolean {
    return this.#all.get().some(update => update.botId === botId && !update.isRead)
  }

  markRead(botId: string) {
    if (this.hasUnread(botId))
      void this.#all.set(this.#all.get().map(update => (update.botId === botId ? { ...update, isRead: true } : update)))
  }

  /** Another moment of the same character is new again. */
  async refresh() {
    const { result, data } = await ask(getMomentUpdates, {}, { signal: this.#account.gone })
    if (!result) return
    const read = new Set(this.#all.get().flatMap(update => (update.isRead ? [keyOf(update)] : [])))
    await this.#all.set(data.list.map(update => ({ ...update, isRead: read.has(keyOf(update)) })))
  }
}

const keyOf = ({ botId, timestamp }: Pick<MomentUpdate, 'botId' | 'timestamp'>) => `${botId} ${timestamp}`

export const momentUpdates = perAccount(account => new MomentUpdates(account))
