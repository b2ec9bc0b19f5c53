/*
 * Holds the SQL layout of the message database and the mapping between its rows and message
 * models. `prepare` applies the layout, while `columns`, `rowOf` and `messageOf` share one column
 * order. The conditions are SQL fragments used both by the indexes here and by queries elsewhere,
 * which keeps their wording the same.
 */
import type { SqlValue } from '@sqlite.org/sqlite-wasm'
import {
  AttachedInfoMessageModel,
  contentObject,
  contentTypes,
  ExtendMessageModel,
  type XMPPMessageModel,
  type XMPPMsgStatus,
  XMPPMsgType,
} from '../../models'
import type { Database, Row } from '../../storage/database'

const create = [
  'CREATE TABLE xmpp_table (client_msg_id TEXT PRIMARY KEY, user_id TEXT, bot_id TEXT, msg_from INTEGER, content_type INTEGER, content TEXT, send_time INTEGER, status INTEGER, seq INTEGER, display INTEGER, attached_info TEXT, ex TEXT, pin INTEGER )',
  'CREATE TABLE conversation_table (conversationId TEXT PRIMARY KEY, lastMessage TEXT, createTime INTEGER )',
]

/**
 * The columns added here also stand in `create`, so a new table has them from the start.
 */
const upgrades = {
  2: 'ALTER TABLE conversation_table ADD COLUMN createTime INTEGER;',
  3: 'ALTER TABLE xmpp_table ADD COLUMN pin INTEGER;',
}

export const isContent = `content_type IN (${contentTypes})`
export const isControl = `content_type IN (${[XMPPMsgType.pin, XMPPMsgType.deleteMsg, XMPPMsgType.deleteConversation]})`
/** Being sent, or failed. */
export const isUnsent = 'status IN (0, 2)'
/** A character's message that the user has not seen. */
export const isUnread = `display = 0 AND msg_from = 101 AND status != 4 AND ${isContent}`

/**
 * SQLite uses a partial index only if the query's condition implies the index's own, hence the
 * shared fragments. An index that exists under its name is left as it is, so a changed condition
 * needs a new name.
 */
const indexes = [
  'CREATE INDEX IF NOT EXISTS xmpp_by_time ON xmpp_table (bot_id, send_time, client_msg_id)',
  'CREATE INDEX IF NOT EXISTS xmpp_by_seq ON xmpp_table (seq) WHERE seq > 0',
  `CREATE INDEX IF NOT EXISTS xmpp_unsent ON xmpp_table (bot_id) WHERE ${isUnsent}`,
  `CREATE INDEX IF NOT EXISTS xmpp_unread ON xmpp_table (bot_id) WHERE ${isUnread}`,
  `CREATE INDEX IF NOT EXISTS xmpp_control ON xmpp_table (bot_id, seq) WHERE ${isControl}`,
]

/**
 * SyncTable writes its row with id 0 each time, so the table holds a single row that is replaced.
 */
const progress = 'CREATE TABLE IF NOT EXISTS sync_table (id INTEGER PRIMARY KEY, progress TEXT)'

export function prepare(database: Database) {
  // The tables and their columns must be there before the indexes that name them.
  database.upgrade(create, upgrades)
  for (const sql of [...indexes, progress]) database.run(sql)
}

/**
 * The order binds `rowOf` and the positions in `messageOf`: a new column must be added to all
 * three at the same place. MessageTable turns each word in here into a `?`, so only plain names
 * fit.
 */
export const columns =
  'client_msg_id, user_id, bot_id, msg_from, content_type, content, send_time, status, seq, display, attached_info, ex, pin'

/**
 * MessageTable.put compares these values with `===` to detect a change, so objects become JSON
 * text and flags become 1 or 0. Null stays null.
 */
export const rowOf = (message: XMPPMessageModel): SqlValue[] => [
  message.client_msg_id,
  message.user_id,
  message.bot_id,
  message.msg_from,
  message.content_type,
  message.content,
  message.send_time,
  message.status,
  message.seq,
  message.display ? 1 : 0,
  message.attached_info && JSON.stringify(message.attached_info),
  message.ex && JSON.stringify(message.ex),
  message.pin ? 1 : 0,
]

/** Rows are read by the thousand, so their plain values are taken as they are. */
export const messageOf = (row: Row): XMPPMessageModel => ({
  client_msg_id: row[0] as string,
  user_id: row[1] as string,
  bot_id: row[2] as string,
  msg_from: row[3] as number,
  sender_platform_id: 0,
  session_type: 1,
  content_type: row[4] as number,
  content: row[5] as string,
  send_time: row[6] as number,
  status: row[7] as XMPPMsgStatus,
  seq: (row[8] as number | null) ?? 0,
  display: row[9] === 1,
  attached_info: typeof row[10] === 'string' ? AttachedInfoMessageModel.read(contentObject(row[10])) : null,
  ex: typeof row[11] === 'string' ? ExtendMessageModel.read(contentObject(row[11])) : null,
  pin: row[12] === 1,
})
