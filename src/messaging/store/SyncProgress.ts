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

/** What has been read of the service's messages: all up to `cursor`, all above `backfill`, all `settled` ones again. */
export interface SyncStep {
  cursor?: number
  backfill?: number
  settled?: { lowest: number; highest: number }
}

/** It stands beside the messages, so that it is written with them or not at all. */
export const readProgress = (database: Database): SyncProgress =>
  readField(packed(SyncProgress), database.row('SELECT progress FROM sync_table')?.[0])

export function writeProgress(database: Database, progress: SyncProgress) {
  database.run('INSERT OR REPLACE INTO sync_table (id, progress) VALUES (0, ?)', JSON.stringify(progress))
}
