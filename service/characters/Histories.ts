import { en } from '../../src/i18n/en'
import type { BotHistoryModel } from '../../src/models'
import type { Personas } from '../accounts/Personas'
import { Refusal, Refused } from '../requests/envelope'
import type { Storage } from '../storage'

/** Including the first one, which has no id of its own. */
const mostHistories = 2

interface HistoryState {
  /** The current history; empty for the first one. */
  currentHistoryBotId: string
  /** The user's persona in this history. */
  personaId: string
  historyList: BotHistoryModel[]
}

/** Additional chats that a user has started with a character. Each of them has an id of its own. */
export class Histories {
  readonly #storage: Storage
  readonly #personas: Personas

  constructor(storage: Storage, personas: Personas) {
    this.#storage = storage
    this.#personas = personas
    storage.create(`
      create table history (
        number integer primary key, id text not null unique, userId text not null references user on delete cascade,
        botId text not null, title text not null, isOpen integer not null
      );
      create index historyOfUser on history (userId, botId);
    `)
  }

  /** The character of a chat, whose id is that of the character or of a history. */
  characterOf(userId: string, chatId: string): string {
    const row = this.#storage.get('select botId from history where userId = ? and id = ?', userId, chatId)
    return row ? String(row.botId) : chatId
  }

  /** Looks up a user's histories with each character. */
  of(userId: string): (botId: string) => HistoryState {
    const all = this.#storage.all(
      'select id, botId, title, isOpen from history where userId = ? order by number',
      userId,
    )
    const personaIn = this.#personas.chosenBy(userId)
    return botId => {
      const rows = all.filter(row => row.botId === botId)
      const currentHistoryBotId = String(rows.find(row => row.isOpen)?.id ?? '')
      return {
        currentHistoryBotId,
        personaId: personaIn(currentHistoryBotId || botId),
        historyList: rows.map(({ id, title }) => ({
          historyBotId: String(id),
          title: String(title),
          personaId: personaIn(String(id)),
        })),
      }
    }
  }

  begin(userId: string, botId: string, title: string) {
    if (this.of(userId)(botId).historyList.length + 1 >= mostHistories)
      throw new Refusal(Refused.unreadable, "You can't start another chat with this character.")
    const id = crypto.randomUUID()
    this.#storage.run(
      'insert into history (id, userId, botId, title, isOpen) values (?, ?, ?, ?, 0)',
      id,
      userId,
      botId,
      title,
    )
    this.open(userId, botId, id)
  }

  /** An empty id selects the first one. */
  open(userId: string, botId: string, id: string) {
    if (id) this.#check(userId, botId, id)
    this.#storage.run('update history set isOpen = (id = ?) where userId = ? and botId = ?', id, userId, botId)
  }

  rename(userId: string, botId: string, id: string, title: string) {
    this.#check(userId, botId, id)
    this.#storage.run('update history set title = ? where id = ?', title, id)
  }

  delete(userId: string, botId: string, id: string) {
    this.#check(userId, botId, id)
    this.#storage.run('delete from history where id = ?', id)
    this.#personas.choose(userId, id)
  }

  #check(userId: string, botId: string, id: string) {
    if (!this.of(userId)(botId).historyList.some(({ historyBotId }) => historyBotId === id))
      throw new Refusal(Refused.notFound, en.noLongerThere)
  }
}
