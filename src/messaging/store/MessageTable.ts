import type { SqlValue } from '@sqlite.org/sqlite-wasm'
import { type XMPPMessageModel, XMPPMsgStatus } from '../../models'
import type { Database } from '../../storage/database'
import { columns, messageOf, rowOf } from './schema'

/** The rows of the messages. It notes which ones change, so that those who show them can follow. */
export class MessageTable {
  readonly database: Database
  #changed = new Map<string, XMPPMessageModel>()

  constructor(database: Database) {
    this.database = database
  }

  get(id: string): XMPPMessageModel | undefined {
    return this.find('client_msg_id = ?', id)[0]
  }

  /** `where` may go on with an order and a limit. */
  find(where: string, ...values: SqlValue[]): XMPPMessageModel[] {
    return [...this.each(where, ...values)]
  }

  *each(where: string, ...values: SqlValue[]): Generator<XMPPMessageModel> {
    for (const row of this.database.each(`SELECT ${columns} FROM xmpp_table WHERE ${where}`, ...values)) {
      yield messageOf(row)
    }
  }

  /** Nobody hears of a message that is as it was: `known`. */
  put(message: XMPPMessageModel, known?: XMPPMessageModel): XMPPMessageModel {
    const row = rowOf(message)
    const before = known && rowOf(known)
    if (before && row.every((value, i) => value === before[i])) return known
    this.database.run(`INSERT OR REPLACE INTO xmpp_table (${columns}) VALUES (${places})`, ...row)
    return this.note(message)
  }

  /** Changes columns of all rows that match, and gives these rows as they are now. */
  update(set: string, where: string, ...values: SqlValue[]): XMPPMessageModel[] {
    const sql = `UPDATE xmpp_table SET ${set} WHERE ${where} RETURNING ${columns}`
    return this.database.rows(sql, ...values).map(row => this.note(messageOf(row)))
  }

  delete(where: string, ...values: SqlValue[]): XMPPMessageModel[] {
    return this.update(
      `status = ${XMPPMsgStatus.deleted}`,
      `(${where}) AND status != ${XMPPMsgStatus.deleted}`,
      ...values,
    )
  }

  /** All or nothing, also of what is told to others. */
  transaction<T>(work: () => T): T {
    const before = new Map(this.#changed)
    try {
      return this.database.transaction(work)
    } catch (error) {
      this.#changed = before
      throw error
    }
  }

  note(message: XMPPMessageModel): XMPPMessageModel {
    this.#changed.set(message.client_msg_id, message)
    return message
  }

  takeChanged(): XMPPMessageModel[] {
    const changed = [...this.#changed.values()]
    this.#changed.clear()
    return changed
  }
}

const places = columns.replaceAll(/\w+/g, '?')
