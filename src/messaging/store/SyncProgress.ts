import { list, packed, type RecordOf, readField, record, text, whole } from '../../common/record'
import type { Database } from '../../storage/database'

/** What the device still lacks of the service's messages, whose numbers count up over all chats of the user. */
export const SyncProgress = record({
  /** All after this one; -1 before the first synchronisation. */
  cursor: whole(-1),
  /** All up to this one. */
  backfill: whole(),
  /** These, which were not finished when they came, or may have changed since. */
  doubtful: list(whole()),
  /** Messages up to this one are older than this device's stay: they count as seen. */
  seenUpTo: whole(),
  /** Messages that were seen on another device and have not arrived here. */
  displayMarks: list(text()),
  /** What a character learnt from these messages is to be forgotten. */
  memories: list(record({ botId: text(), messageIds: list(text()) })),
})
export type SyncProgress = RecordOf<typeof SyncProgress>

/** It stands beside the messages, so that it is written with them or not at all. */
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

  /** These are to be asked for again. */
  doubt(numbers: readonly number[]) {
    this.change({ doubtful: [...new Set([...this.progress.doubtful, ...numbers])] })
  }

  settle(isSettled: (number: number) => boolean) {
    this.change({ doubtful: this.progress.doubtful.filter(number => !isSettled(number)) })
  }
}
