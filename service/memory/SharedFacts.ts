import { type JsonObject, json, list, type RecordOf, record, text, whole } from '../../src/common/record'
import type { Storage } from '../storage'

/** `since`: the number up to which a device has read the changes of the others. */
export const Exchange = record({ since: whole(), changes: list(json()) })
const Change = record({ agentId: text(), hash: text() })

/** The most changes in one answer. */
const pageSize = 200

/** What characters remember on the user's devices, which exchange it here. Changes are numbered per user. */
export class SharedFacts {
  readonly #storage: Storage

  constructor(storage: Storage) {
    this.#storage = storage
    storage.create(`
      create table sharedFact (
        userId text not null references user on delete cascade, botId text not null, hash text not null,
        seq integer not null, fact text not null, primary key (userId, botId, hash)
      ) without rowid;
      create unique index sharedFactChange on sharedFact (userId, seq);
    `)
  }

  /** The number of the last change. */
  last(userId: string): number {
    return Number(this.#storage.get('select max(seq) as seq from sharedFact where userId = ?', userId)?.seq ?? 0)
  }

  /** Returns the changes of other devices, or if there are none, stores those of this one. */
  exchange(userId: string, { since, changes }: RecordOf<typeof Exchange>): { changes: unknown[]; seq: number } {
    return this.#storage.transaction(() => {
      const news = 'select seq, fact from sharedFact where userId = ? and seq > ? order by seq limit ?'
      const others = this.#storage.all(news, userId, since, pageSize)
      if (others.length > 0)
        return { changes: others.map(({ fact }) => JSON.parse(String(fact))), seq: Number(others.at(-1)!.seq) }
      let seq = this.last(userId)
      for (const change of changes as JsonObject[]) {
        const { agentId, hash } = Change.read(change)
        const values = [userId, agentId, hash, ++seq, JSON.stringify(change)]
        this.#storage.run('insert or replace into sharedFact values (?, ?, ?, ?, ?)', ...values)
      }
      return { changes: [], seq }
    })
  }
}
