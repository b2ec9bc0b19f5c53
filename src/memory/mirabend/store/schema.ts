/*
 * Declares the tables, indexes and triggers of the memory's database, which `prepare` hands over
 * as one script. The log, the facts, the files and their chunks each have a table, with rows kept
 * apart by `agent_id` and `user_id`. Triggers on `chunks` bring a changed text into the full-text
 * index and note its point in `stale_points`, in the same transaction as the change. Code that
 * writes chunks therefore does neither itself.
 */
import type { Database } from '../../../storage/database'

/**
 * The order matters, since the triggers below choose their statements by position. An update that
 * doesn't set `content`, such as one of line numbers only, fires no trigger.
 */
const changes = ['INSERT', 'UPDATE OF content', 'DELETE']

const declarations = [
  `CREATE TABLE messages (
    id INTEGER PRIMARY KEY AUTOINCREMENT, agent_id TEXT NOT NULL, user_id TEXT NOT NULL, role TEXT NOT NULL,
    content TEXT NOT NULL, timestamp INTEGER NOT NULL, token_count INTEGER NOT NULL DEFAULT 0,
    is_compacted INTEGER NOT NULL DEFAULT 0, is_summary INTEGER NOT NULL DEFAULT 0, message_id TEXT UNIQUE
  )`,
  'CREATE INDEX idx_messages_user ON messages (agent_id, user_id, timestamp)',
  'CREATE INDEX idx_messages_active ON messages (agent_id, user_id, is_compacted, timestamp)',
  `CREATE TABLE token_totals (
    agent_id TEXT NOT NULL, user_id TEXT NOT NULL, total INTEGER NOT NULL DEFAULT 0,
    content_bytes INTEGER NOT NULL DEFAULT 0, PRIMARY KEY (agent_id, user_id)
  )`,
  `CREATE TABLE consolidation_state (
    agent_id TEXT NOT NULL, user_id TEXT NOT NULL, last_extracted_at INTEGER NOT NULL DEFAULT 0,
    last_consolidated_at INTEGER NOT NULL DEFAULT 0, last_consolidated_chars INTEGER NOT NULL DEFAULT 0,
    PRIMARY KEY (agent_id, user_id)
  )`,
  // Files are stored here too, so that a file, its facts and its chunks change in one transaction.
  `CREATE TABLE file_state (
    agent_id TEXT NOT NULL, user_id TEXT NOT NULL, rel_path TEXT NOT NULL, mtime INTEGER NOT NULL, text TEXT NOT NULL,
    PRIMARY KEY (agent_id, user_id, rel_path)
  )`,
  `CREATE TABLE memory_items (
    id INTEGER PRIMARY KEY AUTOINCREMENT, agent_id TEXT NOT NULL, user_id TEXT NOT NULL, source TEXT NOT NULL,
    rel_path TEXT NOT NULL, content TEXT NOT NULL, content_hash TEXT NOT NULL,
    occurrence_index INTEGER NOT NULL DEFAULT 0, created_at INTEGER NOT NULL, updated_at INTEGER NOT NULL DEFAULT 0,
    role TEXT, is_synced INTEGER NOT NULL DEFAULT 0
  )`,
  'CREATE INDEX idx_memory_items ON memory_items (agent_id, user_id, created_at DESC)',
  'CREATE INDEX idx_memory_items_path ON memory_items (agent_id, user_id, rel_path)',
  'CREATE INDEX idx_memory_items_hash ON memory_items (agent_id, user_id, content_hash)',
  'CREATE INDEX idx_memory_items_unsynced ON memory_items (id) WHERE is_synced = 0',
  // How far the changes of other devices have been read.
  'CREATE TABLE fact_sync (id INTEGER PRIMARY KEY, seq INTEGER NOT NULL)',
  `CREATE TABLE chunks (
    id TEXT PRIMARY KEY, qdrant_id TEXT NOT NULL, agent_id TEXT NOT NULL, user_id TEXT NOT NULL, rel_path TEXT NOT NULL,
    start_line INTEGER NOT NULL, end_line INTEGER NOT NULL, content TEXT NOT NULL, hash TEXT NOT NULL,
    created_at INTEGER NOT NULL DEFAULT 0, updated_at INTEGER NOT NULL DEFAULT 0, role TEXT
  )`,
  'CREATE INDEX idx_chunks_qdrant_id ON chunks (qdrant_id)',
  'CREATE INDEX idx_chunks_file ON chunks (agent_id, user_id, rel_path)',
  // Trigrams also work for scripts without spaces.
  `CREATE VIRTUAL TABLE chunks_fts USING fts5 (
    agent_id UNINDEXED, user_id UNINDEXED, content, content = 'chunks', content_rowid = 'rowid', tokenize = 'trigram'
  )`,
  // Points whose changes haven't been sent to the vector store.
  'CREATE TABLE stale_points (qdrant_id TEXT PRIMARY KEY)',
  ...changes.map((change, i) => {
    // The index keeps no copy of the text, so FTS5 must be given exactly the values that were
    // indexed to remove their trigrams. With other values, the old words would still be found.
    const former = `INSERT INTO chunks_fts (chunks_fts, rowid, agent_id, user_id, content)
      VALUES ('delete', old.rowid, old.agent_id, old.user_id, old.content);`
    // The chunk's rowid links an entry of the index to its row.
    const next = `INSERT INTO chunks_fts (rowid, agent_id, user_id, content)
      VALUES (new.rowid, new.agent_id, new.user_id, new.content);`
    // A deleted row can only be read as `old`. For the other changes, `new` has the current point.
    const row = i === 2 ? 'old' : 'new'
    // An insertion (0) only adds to the index, an update (1) removes the old text and then adds
    // the new one, and a deletion (2) only removes. A point that changes twice before it is sent
    // is noted once. The check is spelled out because an `OR IGNORE` inside a trigger gives way to
    // the conflict clause of the statement that fires it.
    return `CREATE TRIGGER chunks_changed_${i} AFTER ${change} ON chunks BEGIN
      ${i > 0 ? former : ''} ${i < 2 ? next : ''}
      INSERT INTO stale_points SELECT ${row}.qdrant_id
      WHERE NOT EXISTS (SELECT 1 FROM stale_points WHERE qdrant_id = ${row}.qdrant_id);
    END`
  }),
]

/**
 * The tables must exist before a store uses them. No statement says `IF NOT EXISTS`, so each can
 * run only once in a database.
 */
export const prepare = (database: Database) => database.create(declarations.join(';'))
