import type { Storage } from '../storage'
import { Store } from '../storage/Store'

/** A relation of a user to a character or creator. */
type Tie =
  | 'like'
  /** By the address of the picture. */
  | 'likePhoto'
  | 'dislikePhoto'
  /** The user doesn't want to see this character again. */
  | 'unwanted'
  | 'block'
  | 'follow'
  | 'blockCreator'

interface TiePage {
  ids: string[]
  hasMore: boolean
  nextCursor: number | null
}

export class Ties extends Store {
  constructor(storage: Storage, clock: () => number) {
    super(storage, clock)
    storage.create(`
      create table tie (
        id integer primary key, userId text not null references user on delete cascade, tie text not null, otherId text not null,
        time integer not null default 0, unique (userId, tie, otherId)
      );
      create index tieToOther on tie (tie, otherId);
      create trigger otherGone after delete on user begin delete from tie where otherId = old.userId; end;
    `)
  }

  /** An existing tie stays as it is. */
  begin(userId: string, tie: Tie, otherId: string) {
    const sql = 'insert or ignore into tie (userId, tie, otherId, time) values (?, ?, ?, ?)'
    this.storage.run(sql, userId, tie, otherId, this.clock())
  }

  end(userId: string, tie: Tie, otherId: string) {
    this.storage.run('delete from tie where userId = ? and tie = ? and otherId = ?', userId, tie, otherId)
  }

  /** The ids that a user has this tie with. */
  of(userId: string, tie: Tie): Set<string> {
    const rows = this.storage.all('select otherId from tie where userId = ? and tie = ? order by id desc', userId, tie)
    return new Set(rows.map(row => String(row.otherId)))
  }

  /** The users who have this tie with somebody. */
  with(otherId: string, tie: Tie): Set<string> {
    const rows = this.storage.all('select userId from tie where tie = ? and otherId = ?', tie, otherId)
    return new Set(rows.map(row => String(row.userId)))
  }

  /** Like `of`, newest first and page by page. The first cursor is 0. */
  page(userId: string, tie: Tie, cursor: number, size: number): TiePage {
    return this.#page('select id, otherId as who from tie where userId = ? and tie = ?', userId, tie, cursor, size)
  }

  /** Like `with`, newest first and page by page. */
  pageOfOthers(otherId: string, tie: Tie, cursor: number, size: number): TiePage {
    return this.#page('select id, userId as who from tie where otherId = ? and tie = ?', otherId, tie, cursor, size)
  }

  /** The number of users who have this tie, by id. */
  counts(tie: Tie): Map<string, number> {
    const rows = this.storage.all('select otherId, count(*) as count from tie where tie = ? group by otherId', tie)
    return new Map(rows.map(row => [String(row.otherId), Number(row.count)]))
  }

  count(tie: Tie, otherId: string): number {
    const sql = 'select count(*) as count from tie where tie = ? and otherId = ?'
    return Number(this.storage.get(sql, tie, otherId)?.count)
  }

  /** The cursor is the last entry shown, so that nobody is skipped when an earlier one is removed. */
  #page(select: string, who: string, tie: Tie, cursor: number, size: number): TiePage {
    const sql = `${select} and (? <= 0 or id < ?) order by id desc limit ?`
    const rows = this.storage.all(sql, who, tie, cursor, cursor, size + 1)
    const shown = rows.slice(0, size)
    const hasMore = rows.length > size
    return { ids: shown.map(row => String(row.who)), hasMore, nextCursor: hasMore ? Number(shown.at(-1)?.id) : null }
  }
}
