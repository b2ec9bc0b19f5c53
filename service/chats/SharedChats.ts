/*
 * Publishes chosen messages of a chat under a random id, and finds them again by that id. The
 * messages are fetched by number for one user and chat, checked as a whole, and reduced to their
 * text, their side and whether they narrate. That copy is stored as JSON, so a page keeps its
 * wording when the chat changes later. Reading needs nothing but the id, while publishing looks
 * for an equal copy first.
 */
import { en } from '../../src/i18n/en'
import { isFromUser, MessageStatus, MessageType, messageText } from '../../src/models'
import type { Messages } from '../messages/Messages'
import { Refusal, Refused } from '../requests/envelope'
import type { Storage } from '../storage'

/**
 * Twenty numbers still pass, twenty-one are refused.
 */
const mostMessages = 20

interface SharedMessage {
  text: string
  byUser: boolean
  isNarration: boolean
}

/** Parts of chats that their users have published. Whoever has the link can read them, but nobody can guess it. */
export class SharedChats {
  readonly #storage: Storage
  readonly #messages: Messages

  constructor(storage: Storage, messages: Messages) {
    this.#storage = storage
    this.#messages = messages
    storage.create(`
      create table sharedChat (
        id text primary key, userId text not null references user on delete cascade, botId text not null,
        messages text not null
      ) without rowid;
      create index sharedChatOfUser on sharedChat (userId);
    `)
  }

  /** Returns the id of the page. The same messages have the same one. */
  publish(userId: string, botId: string, chatId: string, seqs: readonly number[]): string {
    const messages = this.#messages
      .numbered(userId, chatId, seqs)
      .filter(message => message.status === MessageStatus.succeeded && messageText(message))
    // It is all or nothing: if one of three chosen messages failed or has no text, two are left
    // for three numbers, and the whole request is refused rather than published with a gap.
    if (!seqs.length || seqs.length > mostMessages || messages.length !== seqs.length)
      throw new Refusal(Refused.unreadable, en.messageNotShareable)
    const shared = messages.map(
      (message): SharedMessage => ({
        text: messageText(message),
        byUser: isFromUser(message),
        isNarration: message.content_type === MessageType.rolePlayNarration,
      }),
    )
    // These stand in the order of the columns after `id`, which the insert below relies on. The
    // JSON text is also compared as a whole, so a changed field or field order in `SharedMessage`
    // would give old selections a new id.
    const values = [userId, botId, JSON.stringify(shared)]
    const sql = 'select id from sharedChat where userId = ? and botId = ? and messages = ?'
    const known = this.#storage.get(sql, ...values)
    if (known) return String(known.id)
    const id = crypto.randomUUID()
    this.#storage.run('insert into sharedChat values (?, ?, ?, ?)', id, ...values)
    return id
  }

  get(id: string): { userId: string; botId: string; messages: SharedMessage[] } | null {
    const row = this.#storage.get('select userId, botId, messages from sharedChat where id = ?', id)
    return row && { userId: String(row.userId), botId: String(row.botId), messages: JSON.parse(String(row.messages)) }
  }
}
