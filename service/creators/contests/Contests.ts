import { CustomBotStatus } from '../../../src/models'
import type { Gems } from '../../accounts/Gems'
import type { Ties } from '../../accounts/Ties'
import type { Character, Characters } from '../../characters/Characters'
import type { Row, Storage } from '../../storage'
import { Store } from '../../storage/Store'
import { type Subject, subjects } from './subjects'

export interface Contest {
  id: string
  subject: Subject
  endsAt: number
  isOver: boolean
}

/** Somebody who takes part, or took part. */
export interface Entry {
  botId: string
  /** From 1. 0 for those who didn't win, or while the contest goes on. */
  place: number
}

/** In gems, from the first place on. */
export const prizes: readonly number[] = [300, 150, 75]

const length = 7 * 86_400_000

interface Others {
  characters: Characters
  ties: Ties
  gems: Gems
  /** Called within the same transaction. */
  tellWinner(userId: string, prize: { botId: string; about: string; gems: number }): void
}

/** Contests for characters that users make. They open one after another, and whoever is liked by most others wins. */
export class Contests extends Store {
  readonly #others: Others
  /** Until then, there is nothing to do. */
  #endsAt = 0

  constructor(storage: Storage, others: Others, clock: () => number) {
    super(storage, clock)
    this.#others = others
    storage.create(`
      create table contest (
        id integer primary key, subject text not null, endsAt integer not null,
        isOver integer not null default 0
      );
      create table contestEntry (
        id integer primary key, botId text not null unique, contestId integer not null references contest on delete cascade,
        userId text not null references user on delete cascade, likes integer not null default 0,
        place integer not null default 0
      );
      create index entriesOf on contestEntry (contestId);
    `)
  }

  /**
   * Ends a contest whose time is over, and opens the next one. This happens before each request is answered, so nobody
   * ever sees a contest that should have ended, and no like comes too late.
   */
  goOn() {
    const now = this.clock()
    if (now < this.#endsAt && now >= this.#endsAt - length) return
    // All or nothing, so that winners are paid once, whenever the service may end.
    this.#endsAt = this.storage.transaction(() => {
      const { open } = this
      if (open && now < open.endsAt) {
        // If the clock was far ahead when it opened, it would never end.
        const endsAt = Math.min(open.endsAt, now + length)
        this.storage.run('update contest set endsAt = ? where id = ?', endsAt, open.id)
        return endsAt
      }
      if (open) this.#end(open)
      const subject = JSON.stringify(this.#nextSubject())
      this.storage.run('insert into contest (subject, endsAt) values (?, ?)', subject, now + length)
      return now + length
    })
  }

  /** The contest that anybody can enter now. */
  get open(): Contest | null {
    const row = this.storage.get('select * from contest where not isOver')
    return row && contestOf(row)
  }

  find(id: string): Contest | null {
    const row = this.storage.get('select * from contest where id = ?', id)
    return row && contestOf(row)
  }

  /** Those that are over, the last one first. */
  past(page: { page: number; pageSize: number } = { page: 1, pageSize: 1 }): { list: Contest[]; total: number } {
    const rows = this.storage.all(
      'select *, count(*) over () as total from contest where isOver order by id desc limit ? offset ?',
      page.pageSize,
      (page.page - 1) * page.pageSize,
    )
    return { list: rows.map(contestOf), total: Number(rows[0]?.total ?? 0) }
  }

  /** A character takes part in the contest for which it was made, unless that is over. */
  enter({ userId: botId, creator, theme }: Character) {
    const { open } = this
    if (!open || open.id !== theme) return
    const sql = 'insert or ignore into contestEntry (botId, contestId, userId) values (?, ?, ?)'
    this.storage.run(sql, botId, open.id, creator)
  }

  /** Winners first, then those with the most likes when it ended. While it goes on, the newest first. */
  entries(contestId: string): Entry[] {
    const sql = `select botId, place from contestEntry where contestId = ?
      order by place = 0, place, likes desc, id desc`
    return this.storage.all(sql, contestId).map(row => ({ botId: String(row.botId), place: Number(row.place) }))
  }

  #end({ id }: Contest) {
    const { characters, ties, gems, tellWinner } = this.#others
    this.storage.run('update contest set isOver = 1 where id = ?', id)
    const ids = this.entries(id).map(({ botId }) => botId)
    const ranked = characters
      .named('', ids)
      .filter(({ visibility }) => visibility === CustomBotStatus.Public)
      .map(({ userId: botId, creator }) => {
        const fans = ties.with(botId, 'like')
        // Nobody votes for themselves.
        fans.delete(creator)
        return { botId, creator, likes: fans.size }
      })
      .sort((a, b) => b.likes - a.likes || ids.indexOf(b.botId) - ids.indexOf(a.botId))
    for (const { botId, likes } of ranked)
      this.storage.run('update contestEntry set likes = ? where botId = ?', likes, botId)
    // Whoever has made several is rewarded for the best.
    const isBest = ({ creator }: { creator: string }, i: number) => ranked.findIndex(e => e.creator === creator) === i
    const winners = ranked.filter(isBest).filter(({ likes }) => likes > 0)
    for (const [i, prize] of prizes.entries()) {
      const winner = winners[i]
      if (!winner) break
      const { botId, creator } = winner
      this.storage.run('update contestEntry set place = ? where botId = ?', i + 1, botId)
      gems.give(creator, `contest ${id}`, prize, 'contest', botId)
      tellWinner(creator, { botId, about: id, gems: prize })
    }
  }

  /** A new one, or else the one that was longest ago. */
  #nextSubject(): Subject {
    const rows = this.storage.all(`select subject ->> 'id' as name, max(id) as last from contest group by name`)
    const last = new Map(rows.map(row => [row.name, Number(row.last)]))
    return subjects.toSorted((a, b) => (last.get(a.id) ?? 0) - (last.get(b.id) ?? 0))[0]!
  }
}

/** Contests that have begun keep a copy of their subject, whose texts may have changed since. */
const asNow = (stored: Subject): Subject => subjects.find(({ id }) => id === stored.id) ?? stored

const contestOf = ({ id, subject, endsAt, isOver }: Row): Contest => ({
  id: String(id),
  subject: asNow(JSON.parse(String(subject))),
  endsAt: Number(endsAt),
  isOver: isOver === 1,
})
