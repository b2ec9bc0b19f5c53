import { log } from '../common/log'
import {
  type ConversationModel,
  isLlmHistoryCandidate,
  isValidMessage,
  type MessageModel,
  type MessagePosition,
  MessageStatus,
  MessageType,
  messageMatches,
} from '../models'
import type { Database } from '../storage/database'
import { type Chat, ConversationTable } from './ConversationTable'
import { MessageTable } from './MessageTable'
import { applyDeletions, applyDisplayMarks, applyPins, merge } from './merge'
import { allQuestions, isOvertaken, letWait, questions } from './questions'
import { type SyncProgress, SyncTable } from './SyncProgress'
import { isAmong, isControl, isLeft, isNoPin, isSaid, isUnread, prepare } from './schema'
import { type Confirmation, completeMessage, confirmUserMessage } from './stream'

/** Selects the newest messages of a chat, or those next to a position. */
export interface Page {
  before?: MessagePosition
  after?: MessagePosition
  limit?: number
}

/** The progress of a sync: everything up to `cursor`, everything above `backfill`, and the `settled` messages again. */
export interface SyncStep {
  cursor?: number
  backfill?: number
  settled?: { lowest: number; highest: number }
}

interface SaveRules {
  keepTime?: boolean
  restoreDeleted?: boolean
}

const { sending, succeeded, deleted } = MessageStatus

/**
 * One user's messages on this device. Runs synchronously next to its database, and each method that writes is one
 * transaction. Messages are returned oldest first.
 */
export class MessageStore {
  readonly #userId: string
  readonly #table: MessageTable
  readonly #conversations: ConversationTable
  readonly #sync: SyncTable

  constructor(database: Database, userId: string) {
    this.#userId = userId
    this.#table = new MessageTable(database)
    this.#conversations = new ConversationTable(this.#table)
    this.#sync = new SyncTable(database)
    prepare(database)
  }

  /** Returns the messages stored or changed since the last call. */
  takeNews(): MessageModel[] {
    return this.#table.takeChanged()
  }

  message(id: string): MessageModel | null {
    return this.#table.get(id) ?? null
  }

  messages(ids: readonly string[]): MessageModel[] {
    return ids.flatMap(id => this.#table.get(id) ?? [])
  }

  /** The visible messages of a chat. If there are fewer than `limit`, there are no more. */
  page(botId: string, { before, after, limit = 50 }: Page = {}): MessageModel[] {
    if (after) return this.#table.next(botId, limit, isValidMessage, after)
    return this.#table.newest(botId, limit, isValidMessage, before).reverse()
  }

  /** Returns the messages of a chat that contain a text, newest first. `showsAll`: also those that the filter hides. */
  search(botId: string, keyword: string, showsAll = false): MessagePosition[] {
    const word = keyword.toLowerCase()
    // SQLite drops most messages quickly, but doesn't know the case of letters such as "É".
    const likely = /^[a-z\d ]+$|^[\p{Lo}\p{M}\d ]+$/u.test(word) ? `%${word}%` : '%'
    const where = `bot_id = ? AND content LIKE ? AND ${isLeft} ORDER BY send_time DESC, client_msg_id DESC`
    const found = this.#table
      .find(where, botId, likely)
      .filter(message => isValidMessage(message) && messageMatches(message, word, showsAll))
    return found.map(({ send_time, client_msg_id }) => ({ send_time, client_msg_id }))
  }

  /** Pages through the messages of all chats by id. */
  all(after: string, limit: number): MessageModel[] {
    const isMeant = `client_msg_id > ? AND status = ${succeeded} AND ${isSaid}`
    return this.#table.find(`${isMeant} ORDER BY client_msg_id LIMIT ?`, after, limit)
  }

  /** Prepares these chats for restored messages, which are then loaded from the service. */
  expectRestored(botIds: readonly string[], numbers: readonly number[]) {
    this.#table.transaction(() => {
      const isDeletion = `${isControl} AND content_type != ${MessageType.pin}`
      const isMeant = `bot_id IN (SELECT value FROM json_each(?)) AND ${isDeletion}`
      this.#table.delete(isMeant, JSON.stringify(botIds))
      this.#sync.doubt(numbers)
      // Restored messages are not news, even if a sync has already fetched them.
      this.#sync.change({ seenUpTo: Math.max(this.progress().seenUpTo, ...numbers) })
      this.#table.update(
        'display = 1',
        `${isUnread} AND seq IN (SELECT value FROM json_each(?))`,
        JSON.stringify(numbers),
      )
    })
  }

  /** The pinned messages of some chats. */
  pinned(botIds: readonly string[], { after = start, limit = 10 }: Page = {}): MessageModel[] {
    return this.#table.find(
      `bot_id IN (SELECT value FROM json_each(?)) AND pin = 1 AND ${isLeft}
       AND (send_time, client_msg_id) > (?, ?) ORDER BY send_time, client_msg_id LIMIT ?`,
      JSON.stringify(botIds),
      after.send_time,
      after.client_msg_id,
      limit,
    )
  }

  /** The conversation before a message, as the language model receives it. */
  context(message: MessageModel, limit: number): MessageModel[] {
    const isEarlier = ({ client_msg_id: id, seq, send_time: time }: MessageModel) => {
      if (id === message.client_msg_id) return false
      if (seq > 0) return message.seq === 0 || seq < message.seq
      return time < message.send_time
    }
    const isContext = (other: MessageModel) => isEarlier(other) && isLlmHistoryCandidate(other)
    return this.#table.newest(message.bot_id, limit, isContext).reverse()
  }

  /** The chat has begun. What the user has written waits until the character has greeted. */
  hasBegun(botId: string): boolean {
    const isThere = (message: MessageModel) => isValidMessage(message) && message.status === succeeded
    return this.#table.newest(botId, 1, isThere).length > 0
  }

  /**
   * Stores messages from this device and returns the result. Values from the service and the flags seen, pinned and
   * deleted are preserved. `keepTime` preserves the service's time, too.
   */
  save(messages: readonly MessageModel[], rules: SaveRules = {}) {
    return this.#table.transaction(() => messages.map(message => this.#save(message, rules)))
  }

  /** The chat is on the screen. Returns whether there was something new. */
  markRead(botId: string, ids?: readonly string[]): boolean {
    return this.#table.transaction(() => {
      const isMeant = `bot_id = ? AND ${isUnread}`
      const read = ids
        ? this.#table.update('display = 1', `${isMeant} AND ${isAmong}`, botId, JSON.stringify(ids))
        : this.#table.update('display = 1', isMeant, botId)
      const seen = read.map(message => message.client_msg_id)
      if (seen.length > 0) this.#sync.change({ seen: [...this.progress().seen, ...seen] })
      return seen.length > 0
    })
  }

  /** The service knows that the user has seen these messages. */
  seenEverywhere(ids: readonly string[]) {
    this.#sync.change({ seen: this.progress().seen.filter(id => !ids.includes(id)) })
  }

  /** The user's messages that wait to be sent or answered, in all chats. */
  questions(): MessageModel[] {
    return allQuestions(this.#table)
  }

  nextQuestion(botId: string): MessageModel | undefined {
    try {
      this.#table.transaction(() => letWait(this.#table, botId))
    } catch (error) {
      log.error('what waits could not be moved', 'MESSAGES', error)
    }
    return questions(this.#table, botId)[0]
  }

  /**
   * Tries a failed message again. If the conversation has moved on, a copy (`fresh`) is added at the end. If the
   * service did receive the first one, the next sync deletes it there.
   */
  sayAgain(message: MessageModel, fresh: { client_msg_id: string; send_time: number }): MessageModel {
    return this.#table.transaction(() => {
      const again = { ...message, status: sending }
      if (!isOvertaken(this.#table, message)) return this.#save(again, { keepTime: true })
      const { client_msg_id: id, seq } = message
      if (seq > 0) this.#sync.doubt([seq])
      this.#table.update(`status = ${deleted}, seq = 0`, 'client_msg_id = ?', id)
      return this.#save({ ...again, ...fresh, seq: 0 }, {})
    })
  }

  /** The user's messages did not arrive or were not answered. */
  markFailed(ids: readonly string[]) {
    this.#table.markFailed(ids)
  }

  /** The character has answered the message. */
  markAnswered(id: string) {
    this.#table.update(`status = ${succeeded}`, `client_msg_id = ? AND status = ${sending}`, id)
  }

  /** Gives a message another id. Returns null if it was deleted in the meantime. */
  replace(oldId: string, message: MessageModel): MessageModel | null {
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

  /** Applies changes that the service has accepted: pins, and deletions of earlier messages. */
  applyControls(controls: readonly MessageModel[]) {
    this.#table.transaction(() => {
      for (const message of controls) this.#save(message, { restoreDeleted: true })
      for (const botId of new Set(controls.map(message => message.bot_id))) {
        applyDeletions(this.#table, botId)
        applyPins(this.#table, botId)
      }
    })
  }

  confirm(message: MessageModel, confirmation: Confirmation) {
    this.#table.transaction(() => confirmUserMessage(this.#table, message, confirmation))
  }

  complete(message: MessageModel) {
    return this.#table.transaction(() => completeMessage(this.#table, message))
  }

  /** Returns a time for the next message of a chat, as the device's clock may be behind the service's. */
  nextTime(botId: string, now: number): number {
    const [newest] = this.#table.newest(botId, 1)
    return newest ? Math.max(now, newest.send_time + 1) : now
  }

  /** All messages from a time on, without pins, as those may refer to older messages. */
  since(botId: string, time: number): MessageModel[] {
    return this.#table.find(`${isSince} AND ${isLeft} ORDER BY send_time, client_msg_id`, botId, time)
  }

  /**
   * Deletes all messages from a time on, after the service has done so. The character's memories of them must go, too.
   * If the question that was being answered stays, it counts as answered.
   */
  rewind(botId: string, time: number, questionId = '') {
    this.#table.transaction(() => {
      const messages = this.#table.delete(isSince, botId, time)
      const numbers = new Set(messages.map(message => message.seq))
      this.#sync.settle(number => numbers.has(number))
      const messageIds = messages.map(message => message.client_msg_id)
      if (messageIds.length > 0) this.#sync.change({ memories: [...this.progress().memories, { botId, messageIds }] })
      if (this.message(questionId)?.seq) this.markAnswered(questionId)
    })
  }

  /** Deletes a history's messages, which the service has deleted too. */
  deleteChat(botId: string) {
    this.#table.transaction(() => this.#table.delete('bot_id = ?', botId))
  }

  /** The character's memories of these messages were deleted. */
  forgotten({ messageIds: [first] }: { messageIds: readonly string[] }) {
    this.#sync.change({ memories: this.progress().memories.filter(memory => memory.messageIds[0] !== first) })
  }

  progress(): SyncProgress {
    return this.#sync.progress
  }

  /**
   * On the first sync, all of the service's messages are still to be read. Later, those that have changed are read again.
   */
  begin(maximum: number, changed: number, numbers: readonly number[]) {
    this.#table.transaction(() => {
      if (this.progress().cursor < 0) this.#sync.change({ cursor: maximum, backfill: maximum, seenUpTo: maximum })
      if (this.progress().changed === changed) return
      this.#sync.doubt(numbers)
      this.#sync.change({ changed })
    })
  }

  /** Marks messages that may have changed on the service, to be fetched again. */
  doubt(numbers: readonly number[]) {
    this.#sync.doubt(numbers)
  }

  /**
   * Merges messages from the service and stores the progress along with them. `generating` lists chats in which a reply
   * is being written. Returns messages that the user deleted but the service still has.
   */
  merge(
    messages: readonly MessageModel[],
    generating: readonly string[] = [],
    { settled = none, ...step }: SyncStep = {},
  ) {
    return this.#table.transaction(() => {
      const { seenUpTo, displayMarks } = this.progress()
      const { unfinished, takenBack } = merge(this.#table, messages, { userId: this.#userId, generating, seenUpTo })
      this.#sync.change({ ...step, displayMarks: applyDisplayMarks(this.#table, displayMarks, messages) })
      const arrived = new Set(messages.map(message => message.seq))
      const { lowest, highest } = settled
      this.#sync.settle(number => arrived.has(number) || (lowest <= number && number <= highest))
      this.#sync.doubt(unfinished)
      return takenBack
    })
  }

  conversations(): ConversationModel[] {
    return this.#conversations.all()
  }

  refreshConversation(chat: Chat): ConversationModel | null {
    return this.#conversations.refresh(chat)
  }

  deleteConversation(conversationId: string) {
    this.#conversations.delete(conversationId)
  }

  unlistedChats(): string[] {
    return this.#conversations.unlisted()
  }

  #save(message: MessageModel, { keepTime = false, restoreDeleted = false }: SaveRules): MessageModel {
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
}

const none = { lowest: 0, highest: 0 }
const start: MessagePosition = { send_time: 0, client_msg_id: '' }
const isSince = `bot_id = ? AND send_time >= ? AND ${isNoPin}`

function assertSameChat(known: MessageModel, message: MessageModel) {
  if (known.bot_id !== message.bot_id) throw new Error('Message identity belongs to another conversation')
}
