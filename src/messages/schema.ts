import type { SqlValue } from '@sqlite.org/sqlite-wasm'
import {
  AttachedInfoMessageModel,
  contentObject,
  ExtendMessageModel,
  type MessageModel,
  type MessageStatus,
  MessageType,
  silentTypes,
} from '../models'
import type { Database, Row } from '../storage/database'

const tables = `
  CREATE TABLE xmpp_table (
    client_msg_id TEXT PRIMARY KEY, user_id TEXT, bot_id TEXT, msg_from INTEGER, content_type INTEGER, content TEXT,
    send_time INTEGER, status INTEGER, seq INTEGER, display INTEGER, attached_info TEXT, ex TEXT, pin INTEGER
  );
  CREATE TABLE conversation_table (conversationId TEXT PRIMARY KEY, lastMessage TEXT, createTime INTEGER);
  CREATE TABLE sync_table (id INTEGER PRIMARY KEY, progress TEXT)`

/** The parameter is a JSON list of ids. */
export const isAmong = 'client_msg_id IN (SELECT value FROM json_each(?))'
/** Deleted messages are kept, so that a sync doesn't restore them. */
export const isLeft = 'status != 4'
export const isControl = `content_type IN (${[MessageType.pin, MessageType.deleteMsg, MessageType.deleteConversation]})`
/** Pins survive the deletion of a period, since they may refer to other messages. */
export const isNoPin = `content_type != ${MessageType.pin}`
/** Being sent, or failed. */
export const isUnsent = 'status IN (0, 2)'
/** Lists the silent kinds, so that new kinds change nothing here. */
export const isSaid = `content_type NOT IN (${silentTypes})`
/** Messages from characters that the user hasn't seen. */
export const isUnread = `display = 0 AND msg_from = 101 AND ${isLeft} AND ${isSaid}`

/** SQLite uses these only for queries with the same condition. */
const indexes = {
  xmpp_left: `(bot_id, send_time, client_msg_id) WHERE ${isLeft}`,
  xmpp_numbered: '(seq) WHERE seq > 0',
  xmpp_pinned: '(bot_id, send_time, client_msg_id) WHERE pin = 1',
  xmpp_unsent: `(bot_id) WHERE ${isUnsent}`,
  xmpp_unread: `(bot_id) WHERE ${isUnread}`,
  xmpp_controls: `(bot_id, send_time) WHERE ${isControl}`,
}

export function prepare(database: Database) {
  const made = Object.entries(indexes).map(([name, rows]) => `CREATE INDEX ${name} ON xmpp_table ${rows}`)
  database.create([tables, ...made].join(';'))
  // Without it, an older version of the app would try to recreate the tables and fail.
  if (database.value('PRAGMA user_version') !== 3) database.run('PRAGMA user_version = 3')
}

export const columns =
  'client_msg_id, user_id, bot_id, msg_from, content_type, content, send_time, status, seq, display, attached_info, ex, pin'

export const rowOf = (message: MessageModel): SqlValue[] => [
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

/** Thousands of rows are read at once, so plain values are not checked. */
export const messageOf = (row: Row): MessageModel => ({
  client_msg_id: row[0] as string,
  user_id: row[1] as string,
  bot_id: row[2] as string,
  msg_from: row[3] as number,
  sender_platform_id: 0,
  session_type: 1,
  content_type: row[4] as number,
  content: row[5] as string,
  send_time: row[6] as number,
  status: row[7] as MessageStatus,
  seq: (row[8] as number | null) ?? 0,
  display: row[9] === 1,
  attached_info: typeof row[10] === 'string' ? AttachedInfoMessageModel.read(contentObject(row[10])) : null,
  ex: typeof row[11] === 'string' ? ExtendMessageModel.read(contentObject(row[11])) : null,
  pin: row[12] === 1,
})
