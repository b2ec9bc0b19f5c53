import { XMPPMessageModel, XMPPMsgFrom, XMPPMsgStatus } from '../../src/models'
import type { Row, Storage } from '../storage'

/** What is known of a message before it has its number. */
export type NewMessage = Partial<XMPPMessageModel> &
  Pick<XMPPMessageModel, 'bot_id' | 'client_msg_id' | 'content_type' | 'content' | 'msg_from' | 'send_time'>

/** All messages of all users. Each has a number, which counts up over all chats of its user. */
export class Messages {
  readonly #storage: Storage

  constructor(storage: Storage) {
    this.#storage = storage
    storage.create(`
      create table if not exists message (
        userId text not null references user on delete cascade, seq integer not null, botId text not null,
        messageId text not null, sender integer not null, sentAt integer not null, status integer not null, record text not null,
        primary key (userId, seq), unique (userId, messageId)
      ) without rowid;
      create index if not exists messageOfChat on message (userId, botId, sentAt);
    `)
  }

  /** Gives each its number. One that came before keeps the number that it has. */
  add(userId: string, messages: NewMessage[]): number[] {
    return this.#storage.transaction(() => messages.map(message => this.#add(userId, message)))
  }

  #add(userId: string, message: NewMessage): number {
    const { bot_id, client_msg_id, msg_from, send_time } = message
    const known = this.#storage.get('select seq from message where userId = ? and messageId = ?', userId, client_msg_id)
    if (known) return Number(known.seq)
    const seq = this.last(userId) + 1
    this.#storage.run(
      'insert into message values (?, ?, ?, ?, ?, ?, ?, ?)',
      userId,
      seq,
      bot_id,
      client_msg_id,
      msg_from,
      send_time,
      XMPPMsgStatus.succeeded,
      JSON.stringify(message),
    )
    return seq
  }

  last(userId: string): number {
    return Number(this.#storage.get('select max(seq) as seq from message where userId = ?', userId)?.seq ?? 0)
  }

  after(userId: string, seq: number, count: number): XMPPMessageModel[] {
    return this.#read('userId = ? and seq > ? order by seq limit ?', userId, seq, count)
  }

  upTo(userId: string, seq: number, count: number): XMPPMessageModel[] {
    return this.#read('userId = ? and seq <= ? order by seq desc limit ?', userId, seq, count)
  }

  /** The newest ones of a chat that were sent before a time. */
  ofChat(userId: string, botId: string, before: number, count: number): XMPPMessageModel[] {
    return this.#read(
      'userId = ? and botId = ? and sentAt < ? order by sentAt desc, seq desc limit ?',
      userId,
      botId,
      before,
      count,
    )
  }

  /** Deleted messages stay under their numbers, so that every device learns of it, and can come back. */
  mark(userId: string, seqs: number[], status: XMPPMsgStatus) {
    this.#storage.transaction(() => {
      for (const seq of seqs)
        this.#storage.run('update message set status = ? where userId = ? and seq = ?', status, userId, seq)
    })
  }

  edit(userId: string, messageId: string, content: string): boolean {
    const edited = this.#storage.run(
      `update message set record = json_set(record, '$.content', ?) where userId = ? and messageId = ?`,
      content,
      userId,
      messageId,
    )
    return edited > 0
  }

  /** How many messages each character got. */
  counts(): Map<string, number> {
    const rows = this.#storage.all(
      'select botId, count(*) as count from message where sender = ? group by botId',
      XMPPMsgFrom.userMsgType,
    )
    return new Map(rows.map(row => [String(row.botId), Number(row.count)]))
  }

  #read(condition: string, ...values: (string | number)[]): XMPPMessageModel[] {
    return this.#storage
      .all(`select userId, seq, status, record from message where ${condition}`, ...values)
      .map(message)
  }
}

const message = ({ userId, seq, status, record }: Row): XMPPMessageModel =>
  XMPPMessageModel.read({ ...JSON.parse(String(record)), user_id: userId, seq, status })
