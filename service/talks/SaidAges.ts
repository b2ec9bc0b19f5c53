import { messageText } from '../../src/models'
import { isYoung } from '../chats/listening/hearing/youth'
import type { Messages } from '../messages/Messages'
import type { Storage } from '../storage'

/** Where a user has said in a chat that they are under 18, since only the newest part of it is read for an answer. */
export class SaidAges {
  readonly #storage: Storage
  readonly #messages: Messages

  constructor(storage: Storage, messages: Messages) {
    this.#storage = storage
    this.#messages = messages
    storage.create(`
      create table saidAge (
        userId text not null references user on delete cascade, botId text not null, messageId text not null,
        primary key (userId, botId)
      ) without rowid
    `)
  }

  /** Called for each message of the user. */
  note(userId: string, botId: string, messageId: string, text: string) {
    if (isYoung(text)) this.#storage.run('insert or replace into saidAge values (?, ?, ?)', userId, botId, messageId)
  }

  /** Their words, unless they have been deleted. */
  in(userId: string, botId: string): string[] {
    const said = this.#storage.get('select messageId from saidAge where userId = ? and botId = ?', userId, botId)
    const message = said && this.#messages.get(userId, String(said.messageId))
    return message ? [messageText(message)] : []
  }
}
