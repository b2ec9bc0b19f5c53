import type { SqlValue } from '@sqlite.org/sqlite-wasm'
import { log } from '../common/log'
import { type MessageModel, type MessagePosition, MessageStatus } from '../models'
import type { Database, Row } from '../storage/database'
import { columns, isAmong, isLeft, messageOf, rowOf } from './schema'

const { sending, succeeded, failed } = MessageStatus
const underWay: readonly number[] = [sending, succeeded]
const isUnderWay = `status IN (${underWay})`

type Accepts = (message: MessageModel) => boolean

/** The table of messages. It records which rows change, so that views can follow. */
export class MessageTable {
  readonly database: Database
  #changed = new Map<string, MessageModel>()
  /** Messages that could not be marked as failed in the file. They count as failed until the app ends. */
  readonly #failed = new Set<string>()

  constructor(database: Database) {
    this.database = database
  }

  get(id: string): MessageModel | undefined {
    return this.find('client_msg_id = ?', id)[0]
  }

  /** `where` may include an order and a limit. */
  find(where: string, ...values: SqlValue[]): MessageModel[] {
    return this.database.rows(`${select} ${where}`, ...values).map(this.#read)
  }

  /** The messages before a position, newest first. Reads no more rows than necessary. */
  newest(botId: string, count: number, accepts: Accepts = () => true, before: MessagePosition = end) {
    const isEarlier = `bot_id = ? AND (send_time, client_msg_id) < (?, ?) AND ${isLeft}`
    const where = `${isEarlier} ORDER BY send_time DESC, client_msg_id DESC`
    return this.#first(count, accepts, where, botId, before.send_time, before.client_msg_id)
  }

  /** The messages after a position, oldest first. */
  next(botId: string, count: number, accepts: Accepts, after: MessagePosition) {
    const isLater = `bot_id = ? AND (send_time, client_msg_id) > (?, ?) AND ${isLeft}`
    const where = `${isLater} ORDER BY send_time, client_msg_id`
    return this.#first(count, accepts, where, botId, after.send_time, after.client_msg_id)
  }

  /** The newest message of each chat. */
  newestOfAll(accepts: Accepts): MessageModel[] {
    // Jump from chat to chat, as reading all messages would be slow.
    const chat = (after = '') => `(SELECT MIN(bot_id) FROM xmpp_table WHERE ${isLeft} ${after})`
    const rows = this.database.rows(`
      WITH RECURSIVE chats (id) AS (
        SELECT ${chat()} UNION ALL SELECT ${chat('AND bot_id > id')} FROM chats WHERE id IS NOT NULL
      ) SELECT id FROM chats WHERE id IS NOT NULL`)
    return rows.flatMap(([botId]) => this.newest(botId as string, 1, accepts))
  }

  /** Skips messages that haven't changed since `known`. */
  put(message: MessageModel, known?: MessageModel): MessageModel {
    const row = rowOf(message)
    const before = known && rowOf(known)
    if (before && row.every((value, i) => value === before[i])) return known
    this.database.run(`INSERT OR REPLACE INTO xmpp_table (${columns}) VALUES (${places})`, ...row)
    this.#failed.delete(message.client_msg_id)
    return this.note(message)
  }

  /** Updates columns of all matching rows and returns these rows. */
  update(set: string, where: string, ...values: SqlValue[]): MessageModel[] {
    const sql = `UPDATE xmpp_table SET ${set} WHERE ${where} RETURNING ${columns}`
    return this.database.rows(sql, ...values).map(row => this.note(messageOf(row)))
  }

  delete(where: string, ...values: SqlValue[]): MessageModel[] {
    return this.update(`status = ${MessageStatus.deleted}`, `(${where}) AND ${isLeft}`, ...values)
  }

  /** The user's messages did not arrive or were not answered. They show as failed even if the device is full. */
  markFailed(ids: readonly string[]) {
    const isMeant = `${isAmong} AND ${isUnderWay}`
    try {
      this.update(`status = ${failed}`, isMeant, JSON.stringify(ids))
    } catch (error) {
      log.error('a failure could not be stored', 'MESSAGES', error)
      for (const id of ids) this.#failed.add(id)
      for (const message of this.find(isMeant, JSON.stringify(ids))) this.note(message)
    }
  }

  /** Everything is committed and announced together, or not at all. */
  transaction<T>(work: () => T): T {
    const before = new Map(this.#changed)
    try {
      return this.database.transaction(work)
    } catch (error) {
      this.#changed = before
      throw error
    }
  }

  note(message: MessageModel): MessageModel {
    this.#changed.set(message.client_msg_id, message)
    return message
  }

  takeChanged(): MessageModel[] {
    const changed = [...this.#changed.values()]
    this.#changed.clear()
    return changed
  }

  #read = (row: Row): MessageModel => {
    const message = messageOf(row)
    const hasFailed = this.#failed.has(message.client_msg_id) && underWay.includes(message.status)
    return hasFailed ? { ...message, status: failed } : message
  }

  #first(count: number, accepts: Accepts, where: string, ...values: SqlValue[]): MessageModel[] {
    const found: MessageModel[] = []
    if (count < 1) return found
    for (const row of this.database.each(`${select} ${where}`, ...values)) {
      const message = this.#read(row)
      if (accepts(message) && found.push(message) === count) break
    }
    return found
  }
}

const select = `SELECT ${columns} FROM xmpp_table WHERE`
const places = columns.replaceAll(/\w+/g, '?')
const end: MessagePosition = { send_time: Number.MAX_SAFE_INTEGER, client_msg_id: '' }
