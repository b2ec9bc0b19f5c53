import { MessageFrom } from '../../src/models'
import type { Storage } from '../storage'

/** With each character, people may have several chats. `cross join` looks for them one by one, not through everything. */
const chats = `chat as (
  select value as id, value as botId from json_each(?1)
  union all select id, botId from history where botId in (select value from json_each(?1))
)`

/** Each counts by character. ?1 are the characters, ?2 their creator, and ?3 is the time since when. */
const counts = {
  messages: `with ${chats} select chat.botId, count(*) as count from chat cross join message on message.botId = chat.id
    where sender = ${MessageFrom.userMsgType} and message.userId <> ?2 and sentAt >= ?3 * 1000 group by 1`,
  newChats: `select what as botId, count(*) as count from deed
    where kind = 'meet' and what in (select value from json_each(?1)) and userId <> ?2 and time >= ?3 group by 1`,
  likes: `select otherId as botId, count(*) as count from tie
    where tie = 'like' and otherId in (select value from json_each(?1)) and userId <> ?2 and time >= ?3 group by 1`,
  comments: `select botId, count(*) as count from comment
    where botId in (select value from json_each(?1)) and author <> ?2 and author in (select userId from user)
      and createdAt >= ?3 group by 1`,
  gems: `with ${chats} select chat.botId, -sum(amount) as count from chat cross join gemBooking on gemBooking.botId = chat.id
    where userId <> ?2 and time >= ?3 group by 1 having count > 0`,
}
export type Deed = keyof typeof counts

/** What people do with a creator's characters. Whatever creators do with their own doesn't count. */
export class Reception {
  readonly #storage: Storage

  constructor(storage: Storage) {
    this.#storage = storage
  }

  /** How often it was done with each character. */
  count(deed: Deed, creator: string, botIds: readonly string[], since = 0): Map<string, number> {
    if (!botIds.length) return new Map()
    const rows = this.#storage.all(counts[deed], JSON.stringify(botIds), creator, since)
    return new Map(rows.map(({ botId, count }) => [String(botId), Number(count)]))
  }
}
