import {
  audioContent,
  ConversationModel,
  canBeSentAgain,
  isFromUser,
  isLlmHistoryCandidate,
  isValidMessage,
  type MessagePosition,
  qualifiesAsLastMessage,
  type XMPPMessageModel,
  XMPPMsgStatus,
  XMPPMsgType,
} from '../../models'
import type { Database } from '../../storage/database'
import { MessageTable } from './MessageTable'
import { applyDeletions, applyDisplayMarks, applyPins, isAnswered, merge } from './merge'
import { readProgress, type SyncProgress, type SyncStep, writeProgress } from './SyncProgress'
import { isAmong, isContent, isControl, isLeft, isNoPin, isUnconfirmed, isUnread, isUnsent, prepare } from './schema'
import { type Confirmation, completeMessage, confirmUserMessage } from './stream'

/** A part of a chat: its newest messages, or those next to a position. */
export interface Page {
  before?: MessagePosition
  after?: MessagePosition
  limit?: number
}

/** The history that an entry in the list of conversations shows. */
export interface Chat {
  /** The character. */
  conversationId: string
  botId: string
  isNovel: boolean
}

interface SaveRules {
  keepTime?: boolean
  restoreDeleted?: boolean
}

const { sending, succeeded, failed, deleted } = XMPPMsgStatus
const oldestFirst = 'ORDER BY send_time, client_msg_id'
const newestFirst = 'ORDER BY send_time DESC, client_msg_id DESC'

/**
 * The messages of one user on this device. It works beside its database, without waiting; each method that writes is one
 * transaction. Messages are given in the order in which they are read, oldest first.
 */
export class MessageStore {
  readonly #userId: string
  readonly #database: Database
  readonly #table: MessageTable

  constructor(database: Database, userId: string) {
    this.#database = database
    this.#userId = userId
    this.#table = new MessageTable(database)
    prepare(database)
    this.#recoverInterrupted()
  }

  /** Messages that were stored or changed since this was last asked. */
  takeNews(): XMPPMessageModel[] {
    return this.#table.takeChanged()
  }

  message(id: string): XMPPMessageModel | null {
    return this.#table.get(id) ?? null
  }

  messages(ids: readonly string[]): XMPPMessageModel[] {
    return ids.flatMap(id => this.#table.get(id) ?? [])
  }

  /** What a chat shows. Fewer than `limit` messages: there are no more. */
  page(botId: string, { before, after, limit = 50 }: Page = {}): XMPPMessageModel[] {
    if (!after) return first(limit, this.#newest(botId, before), isValidMessage).reverse()
    const { send_time: time, client_msg_id: id } = after
    const later = `bot_id = ? AND (send_time, client_msg_id) > (?, ?) AND ${isLeft} ${oldestFirst}`
    return first(limit, this.#table.each(later, botId, time, id), isValidMessage)
  }

  /** The pinned messages of some chats. */
  pinned(botIds: readonly string[], { after = start, limit = 10 }: Page = {}): XMPPMessageModel[] {
    return this.#table.find(
      `bot_id IN (SELECT value FROM json_each(?)) AND pin = 1 AND ${isLeft}
       AND (send_time, client_msg_id) > (?, ?) ${oldestFirst} LIMIT ?`,
      JSON.stringify(botIds),
      after.send_time,
      after.client_msg_id,
      limit,
    )
  }

  /** What was said before a message, as far as the language model reads it. */
  context(message: XMPPMessageModel, limit: number): XMPPMessageModel[] {
    const isEarlier = ({ client_msg_id: id, seq, send_time: time }: XMPPMessageModel) => {
      if (id === message.client_msg_id) return false
      if (seq > 0) return message.seq === 0 || seq < message.seq
      return time < message.send_time
    }
    const isContext = (other: XMPPMessageModel) => isEarlier(other) && isLlmHistoryCandidate(other)
    return first(limit, this.#newest(message.bot_id), isContext).reverse()
  }

  /** Something was said in this chat, and still stands. */
  hasContent(botId: string): boolean {
    return this.#table.find(`bot_id = ? AND ${isLeft} AND ${isContent} LIMIT 1`, botId).length > 0
  }

  /** Those chats in which more was said than a greeting. With `cleared`, also those whose history was cleared. */
  withHistory(botIds: readonly string[], cleared = true): string[] {
    return botIds.filter(botId => this.#hasHistory(botId, cleared))
  }

  /**
   * Stores messages of this device, and gives them as they are now: what the service has assigned, what was seen, pinned or
   * deleted stays so. `keepTime` keeps the service's time, too.
   */
  save(messages: readonly XMPPMessageModel[], rules: SaveRules = {}) {
    return this.#table.transaction(() => messages.map(message => this.#save(message, rules)))
  }

  markDisplayed(ids: readonly string[]) {
    this.#table.update('display = 1', `${isAmong} AND display = 0`, JSON.stringify(ids))
  }

  /** The user has a chat before their eyes. */
  markRead(botId: string) {
    this.#table.update('display = 1', `bot_id = ? AND ${isUnread}`, botId)
  }

  /** Deletes messages here. Should the service have them, the next synchronisation deletes them there. */
  takeBack(ids: readonly string[]) {
    this.#table.transaction(() => this.#takeBack(ids))
  }

  /** The user says the same once more, in the place of a message that has failed. */
  sendAgain(failedId: string, message: XMPPMessageModel): XMPPMessageModel {
    return this.#table.transaction(() => {
      this.#takeBack([failedId])
      return this.#save(message, {})
    })
  }

  /** The user's messages did not arrive, or were not answered. */
  markFailed(ids: readonly string[]) {
    this.#table.update(`status = ${failed}`, `${isAmong} AND status IN (${sending}, ${succeeded})`, JSON.stringify(ids))
  }

  /** A message got another id. Null when it was deleted meanwhile. */
  replace(oldId: string, message: XMPPMessageModel): XMPPMessageModel | null {
    if (oldId === message.client_msg_id) return this.save([message])[0]!
    return this.#table.transaction(() => {
      const known = this.messages([oldId, message.client_msg_id])
      if (known[0]?.client_msg_id !== oldId || known.some(other => other.status === deleted)) return null
      for (const other of known) assertSameChat(other, message)
      this.#table.delete('client_msg_id = ?', oldId)
      const display = message.display || known.some(other => other.display)
      return this.#table.put({ ...message, display, pin: known.some(other => other.pin) })
    })
  }

  /** Carries out what the service has accepted: pins, and deletions of all that was said before. */
  applyControls(controls: readonly XMPPMessageModel[]) {
    this.#table.transaction(() => {
      for (const message of controls) this.#save(message, { restoreDeleted: true })
      for (const botId of new Set(controls.map(message => message.bot_id))) {
        applyDeletions(this.#table, botId)
        applyPins(this.#table, botId)
      }
    })
  }

  confirm(message: XMPPMessageModel, confirmation: Confirmation) {
    return this.#table.transaction(() => confirmUserMessage(this.#table, message, confirmation))
  }

  complete(message: XMPPMessageModel) {
    return this.#table.transaction(() => completeMessage(this.#table, message))
  }

  /** A time for the next message of a chat. The device's clock may be behind the service's. */
  nextTime(botId: string, now = Date.now() * 1000): number {
    const [newest] = first(1, this.#newest(botId), () => true)
    return newest ? Math.max(now, newest.send_time + 1) : now
  }

  /** All messages from one on. Pins are left out: they may be about older messages. */
  since(botId: string, time: number): XMPPMessageModel[] {
    return this.#table.find(`${isSince} AND ${isLeft} ${oldestFirst}`, botId, time)
  }

  /** Deletes all messages from one on, after the service has done so. What the character learnt from them must go, too. */
  rewind(botId: string, time: number) {
    this.#table.transaction(() => {
      const messages = this.#table.delete(isSince, botId, time)
      const messageIds = messages.map(message => message.client_msg_id)
      const numbers = new Set(messages.map(message => message.seq))
      const { memories, doubtful } = this.progress()
      this.#advance({
        memories: [...memories, { botId, messageIds }],
        doubtful: doubtful.filter(number => !numbers.has(number)),
      })
    })
  }

  /** The character has forgotten what it learnt from these messages. */
  forgotten({ messageIds: [first] }: { messageIds: readonly string[] }) {
    this.#advance({ memories: this.progress().memories.filter(memory => memory.messageIds[0] !== first) })
  }

  progress(): SyncProgress {
    return readProgress(this.#database)
  }

  /** The first time, all that the service has is still to be read. */
  begin(maximum: number): SyncProgress {
    const progress = this.progress()
    return progress.cursor < 0 ? this.#advance({ cursor: maximum, backfill: maximum, seenUpTo: maximum }) : progress
  }

  /** These may have changed at the service, or not: they are to be asked for again. */
  doubt(numbers: readonly number[]) {
    this.#advance({ doubtful: union(this.progress().doubtful, numbers) })
  }

  /**
   * Takes in messages of the service, and notes with them how far the reading has come. `generating`: chats in which a reply
   * is being written. Gives messages that the user has taken back, which the service doesn't know yet.
   */
  merge(
    messages: readonly XMPPMessageModel[],
    generating: readonly string[] = [],
    { settled, ...step }: SyncStep = {},
  ) {
    return this.#table.transaction(() => {
      const { seenUpTo, displayMarks, doubtful } = this.progress()
      const { unfinished, takenBack } = merge(this.#table, messages, { userId: this.#userId, generating, seenUpTo })
      const arrived = new Set(messages.map(message => message.seq))
      const isSettled = (number: number) =>
        arrived.has(number) || (settled && settled.lowest <= number && number <= settled.highest)
      this.#advance({
        ...step,
        displayMarks: applyDisplayMarks(this.#table, displayMarks, messages),
        doubtful: union(
          doubtful.filter(number => !isSettled(number)),
          unfinished,
        ),
      })
      return takenBack
    })
  }

  conversations(): ConversationModel[] {
    const counts = this.#database.rows(`SELECT bot_id, COUNT(*) FROM xmpp_table WHERE ${isUnread} GROUP BY bot_id`)
    const unread = new Map(counts.map(([botId, count]) => [botId, Number(count)]))
    return this.#database
      .rows('SELECT conversationId, lastMessage FROM conversation_table')
      .map(([conversationId, lastMessage]) => ConversationModel.read({ conversationId, lastMessage }))
      .map(entry => {
        const botId = entry.lastMessage?.bot_id ?? entry.conversationId
        return { ...entry, unreadCount: unread.get(botId) ?? 0, hasHistory: this.#hasHistory(botId) }
      })
      .sort((a, b) => (b.lastMessage?.send_time ?? 0) - (a.lastMessage?.send_time ?? 0))
  }

  /** Brings an entry of the list up to date with its chat. Null when the conversation was deleted. */
  refreshConversation({ conversationId, botId, isNovel }: Chat): ConversationModel | null {
    const [valid] = first(1, this.#newest(botId), isValidMessage)
    const isDeletion = `content_type = ${XMPPMsgType.deleteConversation} AND status = ${succeeded}`
    const [deletion] = this.#table.find(`bot_id = ? AND ${isControl} AND ${isDeletion} ${newestFirst} LIMIT 1`, botId)
    if (deletion && !(valid && valid.send_time > deletion.send_time)) {
      this.deleteConversation(conversationId)
      return null
    }
    const [said] = first(1, this.#newest(botId), message => qualifiesAsLastMessage(message, isNovel))
    // A chat that was cleared keeps its place in the list.
    const last =
      said ?? first(1, this.#newest(botId), message => message.content_type === XMPPMsgType.deleteMsg)[0] ?? null
    this.#database.run(
      'INSERT OR REPLACE INTO conversation_table (conversationId, lastMessage) VALUES (?, ?)',
      conversationId,
      last && JSON.stringify(last),
    )
    const unread = this.#database.row(`SELECT COUNT(*) FROM xmpp_table WHERE bot_id = ? AND ${isUnread}`, botId)
    return ConversationModel.make({
      conversationId,
      lastMessage: last,
      unreadCount: Number(unread?.[0]),
      hasHistory: this.#hasHistory(botId),
    })
  }

  deleteConversation(conversationId: string) {
    this.#database.run('DELETE FROM conversation_table WHERE conversationId = ?', conversationId)
  }

  /** Chats whose newest message stands in no entry of the list: the app ended before it was brought up to date. */
  unlisted(): string[] {
    const last = this.#database.rows("SELECT lastMessage ->> 'client_msg_id' FROM conversation_table")
    const listed = new Set(last.map(([id]) => id))
    const isListed = (message: XMPPMessageModel) => listed.has(message.client_msg_id)
    return this.#botIds().filter(botId => !first(1, this.#newest(botId), isValidMessage).every(isListed))
  }

  /** Nothing is under way when the app starts: whatever the character did not answer can be sent again. */
  #recoverInterrupted() {
    this.#table.update(`status = ${failed}`, `${isUnsent} AND status = ${sending}`)
    const last = this.#botIds().flatMap(botId => first(1, this.#newest(botId), isValidMessage))
    for (const message of [...last, ...this.#table.find(isUnconfirmed)]) {
      if (message.status === succeeded && canBeSentAgain(message) && !isAnswered(this.#table, message)) {
        this.#table.put({ ...message, status: failed })
      }
    }
  }

  /** From chat to chat: to read all their messages takes long. */
  #botIds(): string[] {
    const next = (after: string) => `(SELECT MIN(bot_id) FROM xmpp_table WHERE ${isLeft} ${after})`
    const chats = `chat (id) AS (SELECT ${next('')} UNION ALL SELECT ${next('AND bot_id > id')} FROM chat WHERE id IS NOT NULL)`
    const rows = this.#database.rows(`WITH RECURSIVE ${chats} SELECT id FROM chat WHERE id IS NOT NULL`)
    return rows.map(([botId]) => botId as string)
  }

  #hasHistory(botId: string, cleared = true): boolean {
    const kinds: number[] = []
    for (const message of this.#newest(botId)) {
      if (isValidMessage(message) && !isGreeting(message)) return true
      if (kinds.push(message.content_type) === 100) break
    }
    return cleared && kinds.includes(XMPPMsgType.deleteMsg) && !kinds.includes(XMPPMsgType.deleteConversation)
  }

  #newest(botId: string, { send_time: time, client_msg_id: id }: MessagePosition = end): Iterable<XMPPMessageModel> {
    return this.#table.each(
      `bot_id = ? AND (send_time, client_msg_id) < (?, ?) AND ${isLeft} ${newestFirst}`,
      botId,
      time,
      id,
    )
  }

  #takeBack(ids: readonly string[]) {
    const numbers = this.messages(ids).map(message => message.seq)
    this.doubt(numbers.filter(number => number > 0))
    this.#table.update(`status = ${deleted}, seq = 0`, isAmong, JSON.stringify(ids))
  }

  #save(message: XMPPMessageModel, { keepTime = false, restoreDeleted = false }: SaveRules): XMPPMessageModel {
    if (!message.client_msg_id || !message.bot_id) throw new Error('Message identity is empty')
    const known = this.#table.get(message.client_msg_id)
    if (!known) {
      const time = message.status === sending ? this.nextTime(message.bot_id, message.send_time) : message.send_time
      return this.#table.put({ ...message, user_id: this.#userId, send_time: time })
    }
    assertSameChat(known, message)
    if (known.status === deleted && !restoreDeleted) return known
    return this.#table.put({
      ...message,
      seq: message.seq || known.seq,
      send_time: keepTime && known.seq > 0 ? known.send_time : message.send_time,
      display: message.display || known.display,
      pin: known.pin,
    })
  }

  #advance(step: Partial<SyncProgress>): SyncProgress {
    const progress = { ...this.progress(), ...step }
    writeProgress(this.#database, progress)
    return progress
  }
}

const start: MessagePosition = { send_time: 0, client_msg_id: '' }
const end: MessagePosition = { send_time: Number.MAX_SAFE_INTEGER, client_msg_id: '' }
const isSince = `bot_id = ? AND send_time >= ? AND ${isNoPin}`

/** Reads only until it has enough. */
function first(limit: number, messages: Iterable<XMPPMessageModel>, accepts: (message: XMPPMessageModel) => boolean) {
  const found: XMPPMessageModel[] = []
  if (limit < 1) return found
  for (const message of messages) {
    if (accepts(message) && found.push(message) >= limit) break
  }
  return found
}

const union = (a: readonly number[], b: readonly number[]) => [...new Set([...a, ...b])]

/** A character's first lines, which nobody answered. */
const isGreeting = (message: XMPPMessageModel) =>
  !isFromUser(message) &&
  (message.content_type === XMPPMsgType.text ||
    (message.content_type === XMPPMsgType.audio && audioContent(message).textMsg))

function assertSameChat(known: XMPPMessageModel, message: XMPPMessageModel) {
  if (known.bot_id !== message.bot_id) throw new Error('Message identity belongs to another conversation')
}
