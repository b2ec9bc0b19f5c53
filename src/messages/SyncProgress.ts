import { list, packed, type RecordOf, readField, record, text, whole } from '../common/record'
import type { Database } from '../storage/database'

/** What the device still lacks of the service's messages, whose numbers count over all of the user's chats. */
export const SyncProgress = record({
  /** All messages after this number; -1 before the first sync. */
  cursor: whole(-1),
  /** All messages up to this number. */
  backfill: whole(),
  /** Single messages that were unfinished when they arrived, or may have changed since. */
  doubtful: list(whole()),
  /** Messages up to this number are from before the user signed in here, so they count as seen. */
  seenUpTo: whole(),
  /** The last change of older messages that this device knows; -1 before the first sync. */
  changed: whole(-1),
  /** Messages that the user has seen here, but the service doesn't know it yet. */
  seen: list(text()),
  /** Messages that were seen on another device but haven't arrived here yet. */
  displayMarks: list(text()),
  /** Messages whose memories the character still has to forget. */
  memories: list(record({ botId: text(), messageIds: list(text()) })),
})
export type SyncProgress = RecordOf<typeof SyncProgress>

/** Stored next to the messages, so that both are written together or not at all. */
export class SyncTable {
  readonly #database: Database

  constructor(database: Database) {
    this.#database = database
  }

  get progress(): SyncProgress {
    return readField(packed(SyncProgress), this.#database.row('SELECT progress FROM sync_table')?.[0])
  }

  change(values: Partial<SyncProgress>) {
    const progress = JSON.stringify({ ...this.progress, ...values })
    this.#database.run('INSERT OR REPLACE INTO sync_table (id, progress) VALUES (0, ?)', progress)
  }

  /** Marks messages to be fetched again. */
  doubt(numbers: readonly number[]) {
    this.change({ doubtful: [...new Set([...this.progress.doubtful, ...numbers])] })
  }

  settle(isSettled: (number: number) => boolean) {
    this.change({ doubtful: this.progress.doubtful.filter(number => !isSettled(number)) })
  }
}
