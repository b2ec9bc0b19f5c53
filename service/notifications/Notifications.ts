import { event } from '../../src/common/event'
import type { Row, Storage } from '../storage'
import { Store } from '../storage/Store'

/** The first five are what others did. */
export type NoticeKind =
  | 'bot_like'
  | 'pic_comment_reply'
  | 'pic_comment_like'
  | 'user_follow'
  | 'followee_feature_notify'
  | 'bot_featured'
  | 'reward'
  | 'contest_won'

/** What happened. The same is told only once. */
interface News {
  kind: NoticeKind
  /** Who did it, if it was a user. */
  by?: string
  botId?: string
  /** The id of a comment, payment or contest. */
  about?: string
  gems?: number
}

export interface Notice extends Required<News> {
  id: number
  sentAt: number
}

/** What users are told about. How it is worded is decided when they read it. */
export class Notifications extends Store {
  /** Somebody has got one that is new. */
  readonly told = event<{ userId: string; id: number }>()

  constructor(storage: Storage, clock: () => number) {
    super(storage, clock)
    storage.create(`
      create table notice (
        id integer primary key, userId text not null references user on delete cascade, kind text not null, actor text not null,
        botId text not null, about text not null, gems integer not null, sentAt integer not null, isTakenBack integer not null,
        unique (userId, kind, actor, botId, about)
      );
    `)
  }

  /** Authors of the cast have no account, and nobody is told what they did themselves. */
  tell(userId: string, { kind, by = '', botId = '', about = '', gems = 0 }: News) {
    if (userId === by) return
    const find = () =>
      this.storage.get(
        'select id from notice where userId = ? and kind = ? and actor = ? and botId = ? and about = ?',
        ...[userId, kind, by, botId, about],
      )
    const isNew = !find()
    this.storage.run(
      `insert into notice (userId, kind, actor, botId, about, gems, sentAt, isTakenBack)
      select userId, ?2, ?3, ?4, ?5, ?6, ?7, 0 from user where userId = ?1
      on conflict do update set isTakenBack = 0`,
      userId,
      kind,
      by,
      botId,
      about,
      gems,
      this.clock(),
    )
    const row = isNew && find()
    if (row) this.told.emit({ userId, id: Number(row.id) })
  }

  /** For a like, for example. If it returns, the notice does, with its old time. */
  takeBack(userId: string, { kind, by = '', botId = '', about = '' }: News) {
    const sql =
      'update notice set isTakenBack = 1 where userId = ? and kind = ? and actor = ? and botId = ? and about = ?'
    this.storage.run(sql, userId, kind, by, botId, about)
  }

  /** The newest first. `before` is the id of the last one on the page before, or -1. */
  page(userId: string, kinds: readonly NoticeKind[], before: number, size: number): { list: Notice[]; last: number } {
    const rows = this.storage.all(
      `select * from notice where userId = ? and isTakenBack = 0 and (? < 0 or id < ?)
        and kind in (${kinds.map(() => '?').join()}) order by id desc limit ?`,
      userId,
      before,
      before,
      ...kinds,
      size + 1,
    )
    const list = rows.slice(0, size).map(notice)
    return { list, last: rows.length > size ? list.at(-1)!.id : 0 }
  }
}

const notice = (row: Row): Notice => ({
  id: Number(row.id),
  kind: String(row.kind) as NoticeKind,
  by: String(row.actor),
  botId: String(row.botId),
  about: String(row.about),
  gems: Number(row.gems),
  sentAt: Number(row.sentAt),
})
