import type { Storage } from '../storage'

/** What can be between a user and a character, or between a user and a creator. */
type Tie =
  | 'like'
  /** The user does not want to meet this character again. */
  | 'unwanted'
  | 'block'
  | 'follow'
  | 'blockCreator'

interface TiePage {
  ids: string[]
  hasMore: boolean
  nextCursor: number | null
}

export class Ties {
  readonly #storage: Storage

  constructor(storage: Storage) {
    this.#storage = storage
    storage.create(`
      create table tie (
        id integer primary key, userId text not null references user on delete cascade, tie text not null, otherId text not null,
        unique (userId, tie, otherId)
      );
      create index tieToOther on tie (tie, otherId);
      create trigger otherGone after delete on user begin delete from tie where otherId = old.userId; end;
    `)
  }

  /** What is there already stays as it is. */
  begin(userId: string, tie: Tie, otherId: string) {
    this.#storage.run('insert or ignore into tie (userId, tie, otherId) values (?, ?, ?)', userId, tie, otherId)
  }

  end(userId: string, tie: Tie, otherId: string) {
    this.#storage.run('delete from tie where userId = ? and tie = ? and otherId = ?', userId, tie, otherId)
  }

  /** With whom a user has it. */
  of(userId: string, tie: Tie): Set<string> {
    const rows = this.#storage.all('select otherId from tie where userId = ? and tie = ? order by id desc', userId, tie)
    return new Set(rows.map(row => String(row.otherId)))
  }

  /** The same, the latest first, from a cursor on; 0 is the first one. */
  page(userId: string, tie: Tie, cursor: number, size: number): TiePage {
    return this.#page('select id, otherId as who from tie where userId = ? and tie = ?', userId, tie, cursor, size)
  }

  /** Who has it with somebody. */
  pageOfOthers(otherId: string, tie: Tie, cursor: number, size: number): TiePage {
    return this.#page('select id, userId as who from tie where otherId = ? and tie = ?', otherId, tie, cursor, size)
  }

  /** How many users have it, with each. */
  counts(tie: Tie): Map<string, number> {
    const rows = this.#storage.all('select otherId, count(*) as count from tie where tie = ? group by otherId', tie)
    return new Map(rows.map(row => [String(row.otherId), Number(row.count)]))
  }

  /** The cursor is the last one shown, so that nobody is skipped when somebody before them goes. */
  #page(select: string, who: string, tie: Tie, cursor: number, size: number): TiePage {
    const sql = `${select} and (? <= 0 or id < ?) order by id desc limit ?`
    const rows = this.#storage.all(sql, who, tie, cursor, cursor, size + 1)
    const shown = rows.slice(0, size)
    const hasMore = rows.length > size
    return { ids: shown.map(row => String(row.who)), hasMore, nextCursor: hasMore ? Number(shown.at(-1)?.id) : null }
  }
}
