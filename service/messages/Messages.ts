import type { JsonObject } from '../../src/common/record'
import {
  contentObject,
  isFromCharacter,
  isIncomingCall,
  isQuestion,
  type Media,
  MessageFrom,
  MessageModel,
  MessageStatus,
  MessageType,
  mediaIn,
  multiTextChoicesContent,
  selectedTextChoice,
  VoiceCallStatusType,
  voiceCallContent,
  withChoice,
} from '../../src/models'
import type { Row, Storage } from '../storage'
import { Store } from '../storage/Store'
import { Bell } from './Bell'

/** A message before it has a number. */
export type NewMessage = Partial<MessageModel> &
  Pick<MessageModel, 'bot_id' | 'client_msg_id' | 'content_type' | 'content' | 'msg_from'> & { isRestored?: boolean }

export interface Said {
  seq: number
  send_time: number
}

const { succeeded } = MessageStatus

/** The messages of all users. Each has a number that counts over all of its user's chats. */
export class Messages extends Store {
  /** Rings whenever something of a user's has changed. */
  readonly bell = new Bell()

  constructor(storage: Storage, clock: () => number) {
    super(storage, clock)
    storage.create(`
      create table message (
        userId text not null references user on delete cascade, seq integer not null, botId text not null,
        messageId text not null, sender integer not null, sentAt integer not null, status integer not null, record text not null,
        primary key (userId, seq), unique (userId, messageId)
      ) without rowid;
      create index messageOfChat on message (userId, botId, sentAt);
      create index messageTo on message (botId, sender, sentAt);
      create table messageChange (
        userId text not null references user on delete cascade, seq integer not null, change integer not null,
        primary key (userId, seq)
      ) without rowid;
      create index messageChangeOrder on messageChange (userId, change);
    `)
  }

  /** Adds a message at the end of its chat. A repeated message keeps its place. */
  say(userId: string, message: NewMessage): Said {
    return this.storage.transaction(() => {
      const known = this.#again(userId, message)
      if (known) return known
      const time = Math.min(message.send_time ?? 0, this.clock() * 1000)
      return this.#add(userId, message, Math.max(time, this.#nextTime(userId, message)), MessageStatus.succeeded)
    })
  }

  /** Stores a message unchanged, unless it is already there. */
  keep(userId: string, message: NewMessage): Said & { isNew: boolean } {
    const { client_msg_id: id, send_time = 0, status = MessageStatus.succeeded } = message
    const known = this.#find(userId, id)
    if (known) return { ...known, isNew: false }
    // A device with a fast clock must not create messages in the future.
    const time = Math.min(send_time, Math.max(this.clock() * 1000, this.#nextTime(userId, message)))
    return { ...this.#add(userId, message, time, status), isNew: true }
  }

  has(userId: string, messageId: string): boolean {
    return this.#find(userId, messageId) !== null
  }

  /** Whether somebody has written it here, and not only brought it back. */
  wasSaid(userId: string, messageId: string): boolean {
    const sql = `select 1 from message where userId = ? and messageId = ? and json_extract(record, '$.isRestored') is null`
    return this.storage.get(sql, userId, messageId) !== null
  }

  /** When the last message was said whose id begins like this, or 0. */
  lastTime(userId: string, idStart: string): number {
    const sql = 'select max(sentAt) as time from message where userId = ? and messageId >= ? and messageId < ?'
    return Number(this.storage.get(sql, userId, idStart, `${idStart}\uffff`)?.time ?? 0)
  }

  get(userId: string, messageId: string): MessageModel | undefined {
    const isThere = 'userId = ? and messageId = ? and status != ?'
    return this.#read(isThere, userId, messageId, MessageStatus.deleted)[0]
  }

  /** Restores or adds messages, and revokes earlier deletions of their chats. Returns the numbers of all changes. */
  restore(userId: string, messages: readonly NewMessage[]): number[] {
    const deletions = [MessageType.deleteMsg, MessageType.deleteConversation].join()
    const isDeletion = `json_extract(record, '$.content_type') in (${deletions})`
    const isMeant = `userId = ? and botId = ? and ${isDeletion} and status != ${MessageStatus.deleted}`
    const changed = [...new Set(messages.map(message => message.bot_id))].flatMap(botId => {
      const rows = this.storage.all(`select seq from message where ${isMeant}`, userId, botId)
      this.storage.run(`update message set status = ${MessageStatus.deleted} where ${isMeant}`, userId, botId)
      return rows.map(row => Number(row.seq))
    })
    for (const message of messages) {
      const { seq } = this.keep(userId, { ...message, isRestored: true })
      // Of a deleted chat, nothing but the ids was left.
      const record = `iif(json_extract(record, '$.content') = '', json(?), record)`
      const set = `status = ?, record = ${record}`
      this.storage.run(
        `update message set ${set} where userId = ? and seq = ?`,
        succeeded,
        JSON.stringify(message),
        userId,
        seq,
      )
      changed.push(seq)
    }
    this.#noteChange(userId, 'seq in (select value from json_each(?))', JSON.stringify(changed))
    return changed
  }

  last(userId: string): number {
    return Number(this.storage.get('select max(seq) as seq from message where userId = ?', userId)?.seq ?? 0)
  }

  /** Changes of messages are numbered, too, so that every device learns about them. */
  lastChange(userId: string): number {
    const sql = 'select max(change) as change from messageChange where userId = ?'
    return Number(this.storage.get(sql, userId)?.change ?? 0)
  }

  /** The numbers of the messages that have changed after a given change. */
  changedAfter(userId: string, change: number): number[] {
    const sql = 'select seq from messageChange where userId = ? and change > ?'
    return this.storage.all(sql, userId, change).map(({ seq }) => Number(seq))
  }

  after(userId: string, seq: number, count: number): MessageModel[] {
    return this.#read('userId = ? and seq > ? order by seq limit ?', userId, seq, count)
  }

  upTo(userId: string, seq: number, count: number): MessageModel[] {
    return this.#read('userId = ? and seq <= ? order by seq desc limit ?', userId, seq, count)
  }

  /** The messages of a chat with these numbers. */
  numbered(userId: string, botId: string, seqs: readonly number[]): MessageModel[] {
    const isMeant = 'userId = ? and botId = ? and seq in (select value from json_each(?)) order by sentAt'
    return this.#read(isMeant, userId, botId, JSON.stringify(seqs))
  }

  /** The newest messages of a chat before a given time. */
  ofChat(userId: string, botId: string, before: number, count: number): MessageModel[] {
    return this.#read(
      'userId = ? and botId = ? and sentAt < ? order by sentAt desc, seq desc limit ?',
      userId,
      botId,
      before,
      count,
    )
  }

  /** The last messages of a chat, including deleted ones. */
  newest(userId: string, botId: string): MessageModel[] {
    return this.ofChat(userId, botId, Number.MAX_SAFE_INTEGER, 20)
  }

  /** The character's messages after a given one, up to the next one of the user. */
  answersTo(userId: string, botId: string, { send_time: time }: Said): MessageModel[] {
    const later = this.#read('userId = ? and botId = ? and sentAt > ? order by sentAt limit 100', userId, botId, time)
    const said = later.filter(message => message.status !== MessageStatus.deleted)
    const next = said.findIndex(isQuestion)
    return said.slice(0, next < 0 ? said.length : next).filter(isFromCharacter)
  }

  /** Deleted messages keep their numbers, so that every device learns about the deletion and it can be undone. */
  mark(userId: string, botId: string, seqs: number[], status: MessageStatus) {
    const numbers = JSON.stringify(seqs)
    const isMeant = 'userId = ? and botId = ? and seq in (select value from json_each(?))'
    this.storage.run(`update message set status = ? where ${isMeant}`, status, userId, botId, numbers)
    this.#noteChange(userId, 'botId = ? and seq in (select value from json_each(?))', botId, numbers)
  }

  /** Keeps nothing of what was said. */
  deleteBefore(userId: string, botId: string, time: number) {
    const set = `status = ?, record = json_set(record, '$.content', '')`
    const isMeant = 'userId = ? and botId = ? and sentAt < ?'
    this.storage.run(`update message set ${set} where ${isMeant}`, MessageStatus.deleted, userId, botId, time)
  }

  /** Deletes a chat. A message tells the user's devices about it. */
  deleteChat(userId: string, botId: string) {
    const deletion = { content_type: MessageType.deleteConversation, content: '', msg_from: MessageFrom.userMsgType }
    const { send_time } = this.say(userId, { ...deletion, bot_id: botId, client_msg_id: crypto.randomUUID() })
    this.deleteBefore(userId, botId, send_time)
  }

  pin(userId: string, botId: string, messageId: string, pinned: boolean) {
    const isMeant = 'userId = ? and botId = ? and messageId = ?'
    const pin = `json_set(record, '$.pin', json(?))`
    this.storage.run(`update message set record = ${pin} where ${isMeant}`, `${pinned}`, userId, botId, messageId)
  }

  /** Returns whether the message may be changed: only existing replies of characters can. */
  edit(userId: string, messageId: string, content: string): boolean {
    const isMeant = `userId = ? and messageId = ? and status != ? and json_extract(record, '$.attached_info.canOverride')`
    const set = `record = json_set(record, '$.content', ?)`
    const values = [content, userId, messageId, MessageStatus.deleted]
    const isDone = this.storage.run(`update message set ${set} where ${isMeant}`, ...values) > 0
    if (isDone) this.#noteChange(userId, 'messageId = ?', messageId)
    return isDone
  }

  /** The user has seen these messages. */
  markDisplayed(userId: string, messageIds: readonly string[]) {
    const ids = JSON.stringify(messageIds)
    const isAmong = 'messageId in (select value from json_each(?))'
    const display = `json_set(record, '$.display', json('true'))`
    this.storage.run(`update message set record = ${display} where userId = ? and ${isAmong}`, userId, ids)
    this.#noteChange(userId, isAmong, ids)
  }

  /** Decides which of several offered replies was said. The first decision counts. Returns it, or null if there is none. */
  choose(userId: string, messageId: string, choiceId: string): string | null {
    const [message] = this.#read(
      'userId = ? and messageId = ? and status != ?',
      userId,
      messageId,
      MessageStatus.deleted,
    )
    if (!message) return null
    const offered = multiTextChoicesContent(message)
    const chosen = selectedTextChoice(offered) ?? offered.choices.find(({ msgId }) => msgId === choiceId)
    if (!chosen) return null
    this.#write(userId, messageId, JSON.stringify(withChoice(offered, chosen.msgId)))
    return chosen.msgId
  }

  /** The user answers or declines a character's call, if it is one, so that it stops ringing on their other devices. */
  endRinging(userId: string, messageId: string, isAnswered: boolean) {
    const message = this.get(userId, messageId)
    if (!message || !isIncomingCall(message)) return
    const { accepted, canceled } = VoiceCallStatusType
    const content = { ...voiceCallContent(message), status: isAnswered ? accepted : canceled }
    this.#write(userId, messageId, JSON.stringify(content))
  }

  /** Notes that a picture or video in a message was unlocked. Returns it, unless the message doesn't contain it. */
  unlock(userId: string, messageId: string, url: string): Media | undefined {
    const [message] = this.#read('userId = ? and messageId = ?', userId, messageId)
    const found = message && mediaIn(message).find(media => media.url === url)
    if (!found) return undefined
    const { photos, videos, ...content } = contentObject(message.content)
    const open = (media: JsonObject) =>
      JSON.stringify(media).includes(JSON.stringify(url)) ? { ...media, locked: false } : media
    const all = (list: unknown) => (Array.isArray(list) ? list.map(open) : undefined)
    this.#write(userId, messageId, JSON.stringify({ ...open(content), photos: all(photos), videos: all(videos) }))
    return found
  }

  /** The number of messages that each character has received since a time, over all histories. */
  counts(since = 0): Map<string, number> {
    const ofChats = 'select botId, count(*) as count from message where sender = ? and sentAt >= ? group by botId'
    const rows = this.storage.all(
      `select coalesce(history.botId, chat.botId) as botId, sum(count) as count
      from (${ofChats}) as chat left join history on history.id = chat.botId group by 1`,
      MessageFrom.userMsgType,
      since * 1000,
    )
    return new Map(rows.map(row => [String(row.botId), Number(row.count)]))
  }

  #write(userId: string, messageId: string, content: string) {
    const set = `record = json_set(record, '$.content', ?)`
    this.storage.run(`update message set ${set} where userId = ? and messageId = ?`, content, userId, messageId)
    this.#noteChange(userId, 'messageId = ?', messageId)
  }

  #noteChange(userId: string, isMeant: string, ...values: string[]) {
    const changed = `select userId, seq, ? from message where userId = ? and ${isMeant}`
    const number = this.lastChange(userId) + 1
    this.storage.run(`insert or replace into messageChange ${changed}`, number, userId, ...values)
    this.bell.ring(userId)
  }

  #find(userId: string, messageId: string): Said | null {
    const row = this.storage.get(
      'select seq, sentAt from message where userId = ? and messageId = ?',
      userId,
      messageId,
    )
    return row && { seq: Number(row.seq), send_time: Number(row.sentAt) }
  }

  /** A time after all other messages of the chat. */
  #nextTime(userId: string, { bot_id: botId }: NewMessage): number {
    const isInChat = 'userId = ? and botId = ?'
    const last = this.storage.get(`select max(sentAt) as time from message where ${isInChat}`, userId, botId)
    return Number(last?.time ?? 0) + 1
  }

  #again(userId: string, message: NewMessage): Said | null {
    const known = this.#find(userId, message.client_msg_id)
    if (known) {
      this.storage.run(
        // Keeps whether it is pinned.
        'update message set status = ?, record = json_patch(record, ?) where userId = ? and seq = ?',
        MessageStatus.succeeded,
        JSON.stringify(message),
        userId,
        known.seq,
      )
      this.#noteChange(userId, 'messageId = ?', message.client_msg_id)
    }
    return known
  }

  #add(userId: string, message: NewMessage, send_time: number, status: MessageStatus): Said {
    const seq = this.last(userId) + 1
    this.storage.run(
      'insert into message values (?, ?, ?, ?, ?, ?, ?, ?)',
      userId,
      seq,
      message.bot_id,
      message.client_msg_id,
      message.msg_from,
      send_time,
      status,
      JSON.stringify(message),
    )
    this.bell.ring(userId)
    return { seq, send_time }
  }

  #read(condition: string, ...values: (string | number)[]): MessageModel[] {
    return this.storage
      .all(`select userId, seq, sentAt, status, record from message where ${condition}`, ...values)
      .map(message)
  }
}

const message = ({ userId, seq, sentAt, status, record }: Row): MessageModel =>
  MessageModel.read({ ...JSON.parse(String(record)), user_id: userId, seq, send_time: sentAt, status })
