/*
 * Stores messages in SQLite together with running totals and the progress of background tasks.
 * Changes to messages go through `#write`, which recomputes the totals in the same transaction.
 * Compaction flags old rows and adds a summary, so `newest` returns the shortened conversation,
 * while `after` still returns the original messages. Tasks read with `after` and then store the
 * time they reached with `markExtracted` or `markConsolidated`.
 */
import type { Database, Row } from '../../../storage/database'
import { tokensIn } from '../texts'
import type { Role } from './chunks'

/** A message for the log. */
export interface ChatMessage {
  id: string
  role: Role
  content: string
  /** In milliseconds. */
  timestamp: number
}

/** A row of the log. */
export interface Said {
  id: number
  role: Role
  content: string
  timestamp: number
  tokens: number
  /** Replaces older messages. */
  isSummary: boolean
}

const pair = 'agent_id = ? AND user_id = ?'
/**
 * Leaves out messages that a summary has replaced.
 */
const live = `${pair} AND is_compacted = 0`
const columns = 'id, role, content, timestamp, token_count, is_summary'
/**
 * A summary gets the time of its last message plus one, which can equal the time of the next
 * message. It must then come first, because it covers what was said before.
 */
const inOrder = 'ORDER BY timestamp, is_summary DESC, id'

/** The log of what a user and their characters said, and how far the tasks have read it. Characters are called agents here. */
export class SessionStore {
  readonly #database: Database
  readonly #userId: string

  constructor(database: Database, userId: string) {
    this.#database = database
    this.#userId = userId
  }

  /** Adds messages. Times always increase, so that tasks can continue after a time without missing any. */
  append(agentId: string, messages: readonly ChatMessage[]) {
    this.#write(agentId, () => {
      for (const { id, role, content, timestamp } of messages) {
        // This is read again for each message, so times also increase within one call. After a
        // last time of 5000, a message with 4000 is stored at 5001, and one with 0 gets the
        // current time. A known message id keeps its time and gets just the new text and token
        // count.
        const last = this.#number(`SELECT MAX(timestamp) FROM messages WHERE ${pair}`, agentId)
        this.#database.run(
          `INSERT INTO messages (agent_id, user_id, role, content, timestamp, token_count, message_id)
           VALUES (?, ?, ?, ?, ?, ?, ?)
           ON CONFLICT (message_id) DO UPDATE SET content = excluded.content, token_count = excluded.token_count`,
          ...[agentId, this.#userId, role, content, Math.max(timestamp || Date.now(), last + 1), tokensIn(content), id],
        )
      }
    })
  }

  /** Updates the text of existing messages. */
  revise(agentId: string, messages: readonly Pick<ChatMessage, 'id' | 'content'>[]) {
    const isOther = 'SELECT 1 FROM messages WHERE message_id = ? AND content != ?'
    // Unknown ids and equal texts drop out here, so a call without real changes doesn't recompute
    // the totals. Revised messages keep their times, so `after` doesn't return them again to a
    // task that has passed them.
    const changed = messages.filter(({ id, content }) => this.#database.row(isOther, id, content))
    if (changed.length === 0) return
    this.#write(agentId, () => {
      for (const { id, content } of changed) {
        const sql = 'UPDATE messages SET content = ?, token_count = ? WHERE message_id = ?'
        this.#database.run(sql, content, tokensIn(content), id)
      }
    })
  }

  /** Deletes messages and returns their texts. */
  remove(agentId: string, messageIds: readonly string[]): string[] {
    // Ids that don't exist for this agent and user are ignored.
    return this.#write(agentId, () => {
      const isAmong = `${pair} AND message_id IN (SELECT value FROM json_each(?))`
      const sql = `DELETE FROM messages WHERE ${isAmong} RETURNING content`
      return this.#database
        .rows(sql, agentId, this.#userId, JSON.stringify(messageIds))
        .map(([content]) => String(content))
    })
  }

  /** The length of the log. */
  totals(agentId: string): { tokens: number; bytes: number } {
    // Covers messages that aren't compacted, including summaries. Without a row, both totals are
    // 0.
    const sql = `SELECT total, content_bytes FROM token_totals WHERE ${pair}`
    const [tokens, bytes] = this.#database.row(sql, agentId, this.#userId) ?? []
    return { tokens: Number(tokens ?? 0), bytes: Number(bytes ?? 0) }
  }

  /** Returns the newest messages, up to a number of tokens. */
  newest(agentId: string, budget: number): Said[] {
    // This is the exact reverse of `inOrder`, so reading can stop once the budget is used and
    // `reverse` restores the usual order.
    const rows = this.#said(`${live} ORDER BY timestamp DESC, is_summary, id DESC`, agentId)
    return withinBudget(rows, budget).reverse()
  }

  /** Returns the messages after a time without summaries, oldest first, up to a number of tokens. */
  after(agentId: string, time: number, budget: number): Said[] {
    // Compacted messages are included, so compaction can't hide messages from a task that hasn't
    // read them yet.
    return withinBudget(this.#said(`${pair} AND is_summary = 0 AND timestamp > ? ${inOrder}`, agentId, time), budget)
  }

  tokensAfter(agentId: string, time: number): number {
    // Must select the same messages as `after`, so that the sum tells how much is left to read.
    const isLater = `${pair} AND is_summary = 0 AND timestamp > ?`
    return this.#number(`SELECT SUM(token_count) FROM messages WHERE ${isLater}`, agentId, time)
  }

  /** The times up to which messages were extracted and consolidated. */
  progress(agentId: string): { extracted: number; consolidated: number } {
    const sql = `SELECT last_extracted_at, last_consolidated_at FROM consolidation_state WHERE ${pair}`
    // Without a row, both times are 0, so a task starts with the first message.
    const [extracted, consolidated] = this.#database.row(sql, agentId, this.#userId) ?? []
    return { extracted: Number(extracted ?? 0), consolidated: Number(consolidated ?? 0) }
  }

  markExtracted(agentId: string, time: number) {
    this.#mark(agentId, { last_extracted_at: time })
  }

  /** `length` is that of the consolidated text. */
  markConsolidated(agentId: string, time: number, length: number) {
    this.#mark(agentId, { last_consolidated_at: time, last_consolidated_chars: length })
  }

  /** Replaces messages with a summary. */
  compact(agentId: string, messages: readonly Said[], summary: string) {
    this.#write(agentId, () => {
      // These are row ids, not message ids. An earlier summary among them is replaced like any
      // other row.
      const ids = JSON.stringify(messages.map(({ id }) => id))
      this.#database.run('UPDATE messages SET is_compacted = 1 WHERE id IN (SELECT value FROM json_each(?))', ids)
      // `messages` must not be empty and must end with the latest one, because the summary takes
      // its place right after it. Tokens are estimated as a quarter of the summary's length
      // without the heading, so 4000 characters count as 1000.
      this.#database.run(
        `INSERT INTO messages (agent_id, user_id, role, content, timestamp, token_count, is_summary)
         VALUES (?, ?, 'assistant', ?, ?, ?, 1)`,
        ...[agentId, this.#userId, `[Session summary — earlier context]\n${summary}`],
        ...[messages.at(-1)!.timestamp + 1, Math.trunc(summary.length / 4)],
      )
    })
  }

  /** Counts the latest messages, up to a hundred. */
  countRecent(agentId: string): number {
    // The inner limit ends the count early, so 100 means at least 100.
    return this.#number(`SELECT COUNT(*) FROM (SELECT 1 FROM messages WHERE ${live} LIMIT 100)`, agentId)
  }

  clearHistory(agentId: string) {
    // The totals fall to 0, but the progress of the tasks stays as it was.
    this.#write(agentId, () => this.#database.run(`DELETE FROM messages WHERE ${pair}`, agentId, this.#userId))
  }

  /**
   * The keys become column names in the SQL, so they must be fixed names. Columns that aren't
   * given keep their values in an existing row, so marking extraction doesn't reset consolidation.
   */
  #mark(agentId: string, values: Record<string, number>) {
    const names = Object.keys(values)
    this.#database.run(
      `INSERT INTO consolidation_state (agent_id, user_id, ${names.join(', ')}) VALUES (?, ?, ${names.map(() => '?')})
       ON CONFLICT (agent_id, user_id) DO UPDATE SET ${names.map(name => `${name} = excluded.${name}`)}`,
      ...[agentId, this.#userId, ...Object.values(values)],
    )
  }

  /** Updates the totals in the same transaction. */
  #write<T>(agentId: string, work: () => T): T {
    // `work` must be synchronous, since the totals are read right after it returns.
    return this.#database.transaction(() => {
      const result = work()
      // The sums are computed afresh from the rows, so they stay right after any kind of change.
      // The cast makes LENGTH count bytes instead of characters, so "é" counts as 2 in UTF-8.
      this.#database.run(
        `INSERT OR REPLACE INTO token_totals (agent_id, user_id, total, content_bytes)
         SELECT ?1, ?2, COALESCE(SUM(token_count), 0), COALESCE(SUM(LENGTH(CAST(content AS BLOB))), 0)
         FROM messages WHERE agent_id = ?1 AND user_id = ?2 AND is_compacted = 0`,
        ...[agentId, this.#userId],
      )
      return result
    })
  }

  #number(sql: string, agentId: string, ...values: number[]): number {
    // A sum or maximum over no rows is null, which becomes 0 here.
    return Number(this.#database.row(sql, agentId, this.#userId, ...values)?.[0] ?? 0)
  }

  /**
   * Yields rows one by one, so that `withinBudget` can stop without going through the whole log.
   */
  *#said(where: string, agentId: string, ...values: number[]): Generator<Said> {
    const sql = `SELECT ${columns} FROM messages WHERE ${where}`
    for (const row of this.#database.each(sql, agentId, this.#userId, ...values)) yield saidOf(row)
  }
}

/**
 * The positions follow `columns`.
 */
const saidOf = ([id, role, content, timestamp, tokens, isSummary]: Row): Said => ({
  id: id as number,
  role: role as Role,
  content: content as string,
  timestamp: timestamp as number,
  tokens: tokens as number,
  isSummary: isSummary === 1,
})

function withinBudget(rows: Iterable<Said>, budget: number): Said[] {
  const found: Said[] = []
  let tokens = 0
  for (const row of rows) {
    // The row that reaches the budget is still included. With a budget of 100, rows of 60, 50 and
    // 30 tokens give the first two, 110 in all. Even a budget of 0 returns one row if there is
    // any.
    found.push(row)
    tokens += row.tokens
    if (tokens >= budget) break
  }
  return found
}
