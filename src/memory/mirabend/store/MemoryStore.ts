import { sentencesIn } from '../../../common/sentencesIn'
import type { Database, Row } from '../../../storage/database'
import { dateOf, jaccardSimilarity, tokenize } from '../texts'
import { type ChunkSizes, md5Hex, type Role } from './chunks'
import type { MemoryIndex } from './MemoryIndex'
import type { ChatMessage } from './SessionStore'

/** A fact, which is one line of a memory file. */
export interface MemoryItem {
  id: number
  content: string
  /** In seconds. */
  createdAt: number
  role: Role | null
}

export interface Fact {
  content: string
  role: Role
}

type Told = Pick<ChatMessage, 'role' | 'content' | 'timestamp'>

export const longTermFile = 'MEMORY.md'
/** The file with the notes of a day. */
const noteOf = (time: number) => `memory/${dateOf(time)}.md`

const pair = 'agent_id = ? AND user_id = ?'
const isNote = `${pair} AND source = 'daily_note'`

/**
 * The memory files of a user: daily notes, the long-term memory, and the state of a role play. Facts and chunks are updated
 * together with their file.
 */
export class MemoryStore {
  readonly #database: Database
  readonly #userId: string
  readonly #index: MemoryIndex

  constructor(database: Database, userId: string, index: MemoryIndex) {
    this.#database = database
    this.#userId = userId
    this.#index = index
  }

  /** Returns an empty text if there is no such file. */
  readFile(agentId: string, path: string): string {
    const sql = `SELECT text FROM file_state WHERE ${pair} AND rel_path = ?`
    return String(this.#database.row(sql, agentId, this.#userId, path)?.[0] ?? '')
  }

  writeFile(agentId: string, path: string, text: string) {
    const sql = 'INSERT OR REPLACE INTO file_state (agent_id, user_id, rel_path, mtime, text) VALUES (?, ?, ?, ?, ?)'
    this.#database.run(sql, agentId, this.#userId, path, Date.now(), text)
  }

  /** Adds facts to the notes of the day on which they were told, and returns the new ones. */
  addFacts(agentId: string, time: number, facts: readonly Fact[], sizes: ChunkSizes): Fact[] {
    return this.#database.transaction(() => this.#addFacts(agentId, time, facts, sizes))
  }

  /** Replaces the long-term memory, without deleted facts. It isn't searched, because requests contain all of it. */
  writeLongTerm(agentId: string, lines: readonly string[]) {
    const kept = lines.filter(line => !this.#has(agentId, line, 'forgotten'))
    this.writeFile(agentId, longTermFile, kept.join('\n'))
  }

  /** Returns facts, newest first. */
  items(agentId: string, { role, limit, offset }: { role?: Role; limit: number; offset: number }): MemoryItem[] {
    const isAsked = role ? `${isNote} AND role = ?` : isNote
    const sql = `SELECT id, content, created_at, role FROM memory_items WHERE ${isAsked}`
    const values = [agentId, this.#userId, ...(role ? [role] : []), limit, offset]
    return this.#database.rows(`${sql} ORDER BY created_at DESC, id DESC LIMIT ? OFFSET ?`, ...values).map(itemOf)
  }

  countItems(agentId: string): number {
    return Number(this.#database.row(`SELECT COUNT(*) FROM memory_items WHERE ${isNote}`, agentId, this.#userId)?.[0])
  }

  /** Deletes facts and similar lines of the long-term memory. `alike` is the minimum similarity. */
  deleteItems(agentId: string, ids: readonly number[], sizes: ChunkSizes, alike: number) {
    this.#database.transaction(() => this.#deleteItems(agentId, ids, sizes, alike))
  }

  /** Replaces a fact with a corrected one. */
  correctItem(
    agentId: string,
    { id, role }: MemoryItem,
    content: string,
    time: number,
    sizes: ChunkSizes,
    alike: number,
  ) {
    this.#database.transaction(() => {
      this.#deleteItems(agentId, [id], sizes, alike)
      // Notes have one fact per line.
      const line = content.replaceAll(/\s+/g, ' ')
      this.#addFacts(agentId, time, [{ content: line, role: role ?? 'user' }], sizes)
    })
  }

  /** Returns the texts of messages without facts that were deleted after they were told. */
  withoutForgotten(agentId: string, messages: readonly Told[]): string[] {
    const sql = `SELECT content_hash, updated_at FROM memory_items WHERE ${pair} AND source = 'forgotten'`
    const rows = this.#database.rows(sql, agentId, this.#userId)
    const forgotten = new Map(rows.map(([hash, time]) => [String(hash), Number(time) * 1000]))
    return messages.map(({ role, content, timestamp }) => {
      const isForgotten = (fact: string) => timestamp < (forgotten.get(md5Hex(lineOf({ content: fact, role }))) ?? 0)
      return forgotten.size > 0 ? withoutFacts(content, isForgotten) : content
    })
  }

  /** Returns the ids of facts that occur in these texts. */
  itemsIn(agentId: string, texts: readonly string[]): number[] {
    const stands = 'EXISTS (SELECT 1 FROM json_each(?) WHERE instr(value, content) > 0)'
    const sql = `SELECT id FROM memory_items WHERE ${isNote} AND ${stands}`
    return this.#database.rows(sql, agentId, this.#userId, JSON.stringify(texts)).map(([id]) => Number(id))
  }

  /** Deletes everything about a character up to a time. What the user deleted before stays forgotten. */
  deleteAll(agentId: string, until: number, sizes: ChunkSizes) {
    const own = [agentId, this.#userId]
    this.#database.transaction(() => {
      const clear = `source = 'cleared', content = '', updated_at = updated_at + 1, is_synced = 0`
      const cleared = `UPDATE memory_items SET ${clear} WHERE ${isNote} AND created_at <= ? RETURNING rel_path`
      const paths = this.#database.rows(cleared, ...own, Math.trunc(until / 1000)).map(([path]) => String(path))
      this.#database.run(`DELETE FROM messages WHERE ${pair} AND timestamp <= ?`, ...own, until)
      for (const table of ['token_totals', 'consolidation_state', 'file_state'])
        this.#database.run(`DELETE FROM ${table} WHERE ${pair}`, ...own)
      for (const path of new Set(paths)) this.rewriteNote(agentId, path, sizes)
    })
  }

  /** Updates the file with the notes of a day from its facts. */
  rewriteNote(agentId: string, path: string, sizes: ChunkSizes) {
    const sql = `SELECT role, content FROM memory_items WHERE ${isNote} AND rel_path = ? ORDER BY created_at, id`
    const facts = this.#database.rows(sql, agentId, this.#userId, path)
    const text = facts.map(([role, content]) => lineOf({ role: role as Role, content: String(content) })).join('\n')
    this.writeFile(agentId, path, text)
    this.#index.sync(agentId, path, text, sizes)
  }

  /** Removes lines from the long-term memory that are more similar to a deleted fact than to any remaining one. */
  forgetLongTerm(agentId: string, forgotten: readonly string[], alike: number) {
    const sql = `SELECT content FROM memory_items WHERE ${isNote}`
    const gone = forgotten.map(tokenize)
    const known = this.#database.rows(sql, agentId, this.#userId).map(([content]) => tokenize(String(content)))
    const isLeft = (line: string) => {
      const words = tokenize(line.replace(/^\[\w+\] /, ''))
      const most = (texts: Set<string>[]) => Math.max(0, ...texts.map(text => jaccardSimilarity(words, text)))
      const likeness = most(gone)
      return likeness < alike || likeness <= most(known)
    }
    const lines = this.readFile(agentId, longTermFile).split('\n')
    this.writeFile(agentId, longTermFile, lines.filter(isLeft).join('\n'))
  }

  #addFacts(agentId: string, time: number, facts: readonly Fact[], sizes: ChunkSizes): Fact[] {
    const added = facts.filter(fact => this.#addItem(agentId, time, fact))
    if (added.length > 0) this.rewriteNote(agentId, noteOf(time), sizes)
    return added
  }

  #deleteItems(agentId: string, ids: readonly number[], sizes: ChunkSizes, alike: number) {
    const isMeant = `${isNote} AND id IN (SELECT value FROM json_each(?))`
    const values = [agentId, this.#userId, JSON.stringify(ids)]
    const sql = `SELECT content, rel_path FROM memory_items WHERE ${isMeant}`
    const rows = this.#database.rows(sql, ...values) as string[][]
    // The hash is kept, so that neither the long-term memory nor the messages so far bring them back.
    const last = `SELECT COALESCE(MAX(timestamp), 0) / 1000 FROM messages WHERE ${pair}`
    const forget = `source = 'forgotten', content = '', updated_at = MAX(updated_at, (${last})) + 1, is_synced = 0`
    this.#database.run(`UPDATE memory_items SET ${forget} WHERE ${isMeant}`, agentId, this.#userId, ...values)
    for (const path of new Set(rows.map(([, path]) => path!))) this.rewriteNote(agentId, path, sizes)
    const texts = rows.map(([content]) => content!)
    this.forgetLongTerm(agentId, texts, alike)
  }

  /** Returns whether the fact is new. A deleted fact is added again if the user repeats it. */
  #addItem(agentId: string, time: number, fact: Fact): boolean {
    const line = lineOf(fact)
    if (this.#has(agentId, line, 'daily_note')) return false
    const [own, hash] = [[agentId, this.#userId], md5Hex(line)]
    const former = `DELETE FROM memory_items WHERE ${pair} AND content_hash = ? RETURNING updated_at`
    const [deletedAt = 0] = this.#database.rows(former, ...own, hash).map(([at]) => Number(at))
    const toldAt = Math.max(Math.trunc(time / 1000), deletedAt + 1)
    this.#database.run(
      `INSERT INTO memory_items (agent_id, user_id, source, rel_path, content, content_hash, created_at, updated_at, role)
       VALUES (?, ?, 'daily_note', ?, ?, ?, ?, ?, ?)`,
      ...[...own, noteOf(time), fact.content, hash, toldAt, toldAt, fact.role],
    )
    return true
  }

  #has(agentId: string, line: string, source: 'daily_note' | 'forgotten'): boolean {
    const sql = `SELECT 1 FROM memory_items WHERE ${pair} AND content_hash = ? AND source = ?`
    return this.#database.row(sql, agentId, this.#userId, md5Hex(line), source) !== undefined
  }
}

const lineOf = ({ content, role }: Fact): string => `[${role}] ${content}`

/** The most sentences that one fact has, such as "I have a dog. His name is Bruno." */
const longestFact = 4

function withoutFacts(text: string, isMeant: (fact: string) => boolean): string {
  const kept: string[] = []
  const sentences = sentencesIn(text)
  let isWhole = true
  while (sentences.length > 0) {
    let length = Math.min(longestFact, sentences.length)
    while (length > 0 && !isMeant(sentences.slice(0, length).join(' '))) length--
    if (length > 0) isWhole = false
    else kept.push(sentences[0]!)
    sentences.splice(0, Math.max(length, 1))
  }
  return isWhole ? text : kept.join(' ')
}

const itemOf = ([id, content, createdAt, role]: Row): MemoryItem => ({
  id: id as number,
  content: content as string,
  createdAt: createdAt as number,
  role: role as Role | null,
})
