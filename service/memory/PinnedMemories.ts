/*
 * Stores one text for each pair of user and bot in a table and connects it to two requests. Reads
 * and writes go straight to the storage, so no copy is kept here that could go stale. The handlers
 * get the user id apart from the input, so a request only names the bot.
 */
import { getPinnedMemory, setPinnedMemory } from '../../src/contract'
import type { Parts } from '../parts'
import type { Api } from '../requests/Api'
import type { Storage } from '../storage'

/** The pinned memory of each chat. */
export class PinnedMemories {
  readonly #storage: Storage

  constructor(storage: Storage) {
    this.#storage = storage
    storage.create(`
      create table pinnedMemory (
        userId text not null references user on delete cascade, botId text not null, memory text not null,
        primary key (userId, botId)
      ) without rowid
    `)
  }

  get(userId: string, botId: string): string {
    const sql = 'select memory from pinnedMemory where userId = ? and botId = ?'
    // Without a row the result is an empty string, so a bot that never had a memory looks the same
    // as one whose memory was emptied.
    return String(this.#storage.get(sql, userId, botId)?.memory ?? '')
  }

  set(userId: string, botId: string, memory: string) {
    // The primary key of user and bot makes a second write replace the first.
    this.#storage.run('insert or replace into pinnedMemory values (?, ?, ?)', userId, botId, memory)
  }

  delete(userId: string, botId: string) {
    this.#storage.run('delete from pinnedMemory where userId = ? and botId = ?', userId, botId)
  }
}

export function pinnedMemoryPaths(api: Api, { pinnedMemories }: Parts) {
  api.own(getPinnedMemory, ({ userId, input: { botId } }) => ({ memory: pinnedMemories.get(userId, botId) }))
  api.own(setPinnedMemory, ({ userId, input: { botId, memory } }) => pinnedMemories.set(userId, botId, memory))
}
