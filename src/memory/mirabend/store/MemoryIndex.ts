/*
 * Keeps the chunks of memory files in SQLite, searches them, and tells which points the vector
 * store still has to receive or delete. `sync` brings the chunks in line with a file's text. A
 * sender then takes a batch from `unsent`, transfers it and passes the same batch to `sent`, which
 * clears the entries in `stale_points` that are still up to date. The methods here read and clear
 * that table but don't add to it.
 */
import type { SqlValue } from '@sqlite.org/sqlite-wasm'
import type { Database, Row } from '../../../storage/database'
import { type Chunk, type ChunkSizes, chunkLines, type Role } from './chunks'
import { termsIn } from './termsIn'

/** A chunk with the data that the vector store needs. */
export interface IndexedChunk extends Chunk {
  agentId: string
  path: string
  /** In seconds. */
  createdAt: number
  updatedAt: number
}

/**
 * The agent comes before the user in the bound values.
 */
const pair = 'agent_id = ? AND user_id = ?'
/**
 * `chunkOf` reads these by position, and `sync` binds its values in this order after the user id,
 * so all three must change together.
 */
const columns = 'id, qdrant_id, agent_id, rel_path, start_line, end_line, content, hash, created_at, updated_at, role'

/** The searchable chunks of the memory files. */
export class MemoryIndex {
  readonly #database: Database
  readonly #userId: string

  constructor(database: Database, userId: string) {
    this.#database = database
    this.#userId = userId
  }

  /** Updates the chunks of a file and leaves unchanged ones alone. */
  sync(agentId: string, path: string, text: string, sizes: ChunkSizes) {
    // An empty text has no chunks, so the deletion below then removes all chunks of the file.
    const chunks = text ? chunkLines(`${agentId}:${this.#userId}:${path}`, text.split('\n'), sizes) : []
    const ids = JSON.stringify(chunks.map(({ id }) => id))
    const isGone = `${pair} AND rel_path = ? AND id NOT IN (SELECT value FROM json_each(?))`
    this.#database.run(`DELETE FROM chunks WHERE ${isGone}`, agentId, this.#userId, path, ids)
    const now = Math.trunc(Date.now() / 1000)
    for (const { id, pointId, startLine, endLine, content, hash, role } of chunks) {
      // The last condition leaves a row untouched if its hash and first line are the same, so
      // `updated_at` changes only with a real change. `created_at` isn't in the update and keeps
      // its first value.
      this.#database.run(
        `INSERT INTO chunks (user_id, ${columns}) VALUES (?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?)
         ON CONFLICT (id) DO UPDATE SET start_line = excluded.start_line, end_line = excluded.end_line,
           content = excluded.content, hash = excluded.hash, updated_at = excluded.updated_at, role = excluded.role
         WHERE hash != excluded.hash OR start_line != excluded.start_line`,
        ...[this.#userId, id, pointId, agentId, path, startLine, endLine, content, hash, now, now, role],
      )
    }
  }

  /** Returns chunks that contain any of the words, best first. */
  search(agentId: string, query: string, limit: number): IndexedChunk[] {
    const { phrases, shortOnes } = termsIn(query)
    const own = [agentId, this.#userId]
    const found: IndexedChunk[] = []
    if (phrases.length > 0) {
      // One matching phrase is enough: `red house` and `garden` become `"red house" OR "garden"`.
      // The quotes keep words such as AND from acting as operators.
      const match = phrases.map(phrase => `"${phrase}"`).join(' OR ')
      const table = 'chunks_fts JOIN chunks ON chunks.rowid = chunks_fts.rowid'
      // Names need their table because of the join: `id, hash` becomes `chunks.id, chunks.hash`.
      const named = columns.replaceAll(/\w+/g, 'chunks.$&')
      const where = 'chunks_fts MATCH ? AND chunks.agent_id = ? AND chunks.user_id = ? ORDER BY rank LIMIT ?'
      const rows = this.#database.rows(`SELECT ${named} FROM ${table} WHERE ${where}`, match, ...own, limit)
      found.push(...rows.map(chunkOf))
    }
    // The full-text index has no terms this short.
    for (const term of shortOnes)
      found.push(...this.#chunks(`${pair} AND instr(content, ?) > 0 LIMIT ?`, ...own, term, limit))
    // The limit applies to each query, so the list can be longer than `limit` and contain a chunk
    // twice. `hybridSearch` merges such repeats by point id.
    return found
  }

  /** Returns the chunks of these points, and the points that are deleted here but not yet in the vector store. */
  present(pointIds: readonly string[]): { chunks: IndexedChunk[]; gone: string[] } {
    const ids = JSON.stringify(pointIds)
    const isAmong = 'qdrant_id IN (SELECT value FROM json_each(?))'
    const chunks = this.#chunks(isAmong, ids)
    // Changed chunks have entries in `stale_points` too, so an id can be in both lists. Only one
    // without a chunk is really deleted.
    const gone = this.#database
      .rows(`SELECT qdrant_id FROM stale_points WHERE ${isAmong}`, ids)
      .map(([id]) => String(id))
    return { chunks, gone }
  }

  hasUnsent(): boolean {
    return this.#database.row('SELECT 1 FROM stale_points LIMIT 1') !== undefined
  }

  /** Returns changes that the vector store doesn't have yet. */
  unsent(limit: number): { changed: IndexedChunk[]; gone: string[] } {
    const ids = this.#database.rows('SELECT qdrant_id FROM stale_points LIMIT ?', limit).map(([id]) => String(id))
    const changed = this.#chunks('qdrant_id IN (SELECT value FROM json_each(?))', JSON.stringify(ids))
    const left = new Set(changed.map(({ pointId }) => pointId))
    // A waiting point without a chunk must be deleted remotely. If p1 and p2 wait and only p1 has
    // a chunk, p1 is changed and p2 is gone.
    return { changed, gone: ids.filter(id => !left.has(id)) }
  }

  /** Marks changes as sent, except for chunks that have changed again. */
  sent({ changed, gone }: { changed: readonly IndexedChunk[]; gone: readonly string[] }) {
    this.#database.transaction(() => {
      for (const { pointId, hash } of changed) {
        // The chunk may have changed while it was being sent. Its hash then differs, the entry
        // stays, and a later `unsent` returns it again.
        const isSame = 'SELECT 1 FROM chunks WHERE qdrant_id = ?1 AND hash = ?2'
        this.#database.run(`DELETE FROM stale_points WHERE qdrant_id = ?1 AND EXISTS (${isSame})`, pointId, hash)
      }
      for (const id of gone) {
        // A chunk that came back after the batch was read must still be sent, so its entry stays.
        const isBack = 'SELECT 1 FROM chunks WHERE qdrant_id = ?1'
        this.#database.run(`DELETE FROM stale_points WHERE qdrant_id = ?1 AND NOT EXISTS (${isBack})`, id)
      }
    })
  }

  /**
   * `where` becomes part of the SQL, so variable data belongs in `values`.
   */
  #chunks(where: string, ...values: SqlValue[]): IndexedChunk[] {
    return this.#database.rows(`SELECT ${columns} FROM chunks WHERE ${where}`, ...values).map(chunkOf)
  }
}

const chunkOf = (row: Row): IndexedChunk => ({
  id: row[0] as string,
  pointId: row[1] as string,
  agentId: row[2] as string,
  path: row[3] as string,
  startLine: row[4] as number,
  endLine: row[5] as number,
  content: row[6] as string,
  hash: row[7] as string,
  createdAt: row[8] as number,
  updatedAt: row[9] as number,
  role: row[10] as Role | null,
})
