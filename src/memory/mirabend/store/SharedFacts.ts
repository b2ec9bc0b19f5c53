import { code, maybe, type RecordOf, record, text, whole } from '../../../common/record'
import type { Database } from '../../../storage/database'
import type { ChunkSizes } from './chunks'
import type { MemoryStore } from './MemoryStore'

/**
 * The state of a fact. Facts that the user deleted are forgotten, and those of a deleted chat are cleared. Only their hash
 * is kept.
 */
export const FactChange = record({
  agentId: text(),
  hash: text(),
  source: code({ known: 'daily_note', forgotten: 'forgotten', cleared: 'cleared' }, 'daily_note'),
  path: text(),
  content: text(),
  role: maybe(code({ user: 'user', assistant: 'assistant' }, 'user')),
  /** In seconds. The latest state counts. */
  time: whole(),
})
export type FactChange = RecordOf<typeof FactChange>

/** Exchanges facts with the user's other devices. */
export class SharedFacts {
  readonly #database: Database
  readonly #userId: string
  readonly #memories: MemoryStore

  constructor(database: Database, userId: string, memories: MemoryStore) {
    this.#database = database
    this.#userId = userId
    this.#memories = memories
  }

  /** Returns changes that the service doesn't have yet, and the number up to which this device has read its changes. */
  unsharedFacts(limit: number): { since: number; changes: FactChange[] } {
    const changes = this.#changes('is_synced = 0 LIMIT ?', limit)
    return { since: Number(this.#database.value('SELECT seq FROM fact_sync') ?? 0), changes }
  }

  /** Marks changes as shared, except for facts that have changed again. */
  factsShared(changes: readonly FactChange[], seq: number) {
    this.#database.transaction(() => {
      const isSame = 'agent_id = ? AND user_id = ? AND content_hash = ? AND source = ? AND updated_at = ?'
      for (const { agentId, hash, source, time } of changes) {
        const sql = `UPDATE memory_items SET is_synced = 1 WHERE ${isSame}`
        this.#database.run(sql, agentId, this.#userId, hash, source, time)
      }
      this.#setSeq(seq)
    })
  }

  /** Applies changes from other devices. `alike` is the similarity from which the long-term memory repeats a fact. */
  mergeFacts(changes: readonly FactChange[], seq: number, sizes: ChunkSizes, alike: number) {
    this.#database.transaction(() => {
      this.#mergeAll(changes, sizes, alike)
      this.#setSeq(seq)
    })
  }

  /** Returns what is known and forgotten in some chats. */
  factsOf(agentIds: readonly string[]): FactChange[] {
    const isMeant = `user_id = ? AND source != 'cleared' AND agent_id IN (SELECT value FROM json_each(?))`
    return this.#changes(isMeant, this.#userId, JSON.stringify(agentIds))
  }

  /** Adds facts from a backup, unless they are known or forgotten here. */
  restoreFacts(saved: readonly FactChange[], sizes: ChunkSizes, alike: number) {
    this.#database.transaction(() => {
      const isSame = 'agent_id = ? AND user_id = ? AND content_hash = ?'
      const missing = saved.flatMap(fact => {
        const own = [fact.agentId, this.#userId, fact.hash]
        const former = this.#database.row(`SELECT source, updated_at FROM memory_items WHERE ${isSame}`, ...own)
        if (!former) return fact
        return former[0] === 'cleared' ? { ...fact, time: Math.max(fact.time, Number(former[1]) + 1) } : []
      })
      this.#mergeAll(missing, sizes, alike)
      for (const { agentId, hash } of missing)
        this.#database.run(`UPDATE memory_items SET is_synced = 0 WHERE ${isSame}`, agentId, this.#userId, hash)
    })
  }

  #changes(condition: string, ...values: (string | number)[]): FactChange[] {
    const columns = 'agent_id, content_hash, source, rel_path, content, role, updated_at'
    const rows = this.#database.rows(`SELECT ${columns} FROM memory_items WHERE ${condition}`, ...values)
    return rows.map(([agentId, hash, source, path, content, role, time]) =>
      FactChange.read({ agentId, hash, source, path, content, role, time }),
    )
  }

  #mergeAll(changes: readonly FactChange[], sizes: ChunkSizes, alike: number) {
    for (const agentId of new Set(changes.map(change => change.agentId))) {
      const news = changes.filter(change => change.agentId === agentId)
      const replaced = news.flatMap(change => this.#merge(change) ?? [])
      const paths = new Set(replaced.flatMap(({ paths }) => paths))
      for (const path of paths) this.#memories.rewriteNote(agentId, path, sizes)
      const forgotten = replaced.map(({ forgotten }) => forgotten).filter(Boolean)
      if (forgotten.length > 0) this.#memories.forgetLongTerm(agentId, forgotten, alike)
    }
  }

  /** Returns the files to update and the text of a fact that is gone, or null if this device has a later state. */
  #merge({ agentId, hash, source, path, content, role, time }: FactChange) {
    const isSame = 'agent_id = ? AND user_id = ? AND content_hash = ?'
    const own = [agentId, this.#userId, hash]
    const sql = `SELECT updated_at, rel_path, content FROM memory_items WHERE ${isSame}`
    const former = this.#database.row(sql, ...own)
    if (former && Number(former[0]) > time) return null
    if (!former) {
      const sql = `INSERT INTO memory_items (agent_id, user_id, content_hash, source, rel_path, content, created_at)`
      this.#database.run(`${sql} VALUES (?, ?, ?, '', '', '', 0)`, ...own)
    }
    const columns = 'source = ?, rel_path = ?, content = ?, role = ?, created_at = ?, updated_at = ?, is_synced = 1'
    const values = [source, path, content, role, time, time, ...own]
    this.#database.run(`UPDATE memory_items SET ${columns} WHERE ${isSame}`, ...values)
    return {
      paths: [path, ...(former ? [String(former[1])] : [])],
      forgotten: content ? '' : String(former?.[2] ?? ''),
    }
  }

  #setSeq(seq: number) {
    this.#database.run('INSERT OR REPLACE INTO fact_sync (id, seq) VALUES (0, ?)', seq)
  }
}
