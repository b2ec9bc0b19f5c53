import { en } from '../../../src/i18n/en'
import { isWorldWhole, WorldTemplate, worldFrom } from '../../../src/models'
import { refuseForbidden } from '../../accounts/forbiddenWords'
import { Refusal, Refused } from '../../requests/envelope'
import type { Row, Storage } from '../../storage'

/** The worlds that users keep for their stories. */
export class Worlds {
  readonly #storage: Storage

  constructor(storage: Storage) {
    this.#storage = storage
    storage.create(`
      create table world (
        number integer primary key, userId text not null references user on delete cascade, operationId text not null,
        version integer not null, place integer not null, content text not null, unique (userId, operationId)
      );
    `)
  }

  /** The last changed first. `before` is the place of the last one on the page before. */
  page(userId: string, before: string, count: number): { list: WorldTemplate[]; nextCursor: string; hasMore: boolean } {
    const rows = this.#storage.all(
      'select * from world where userId = ? and place < ? order by place desc limit ?',
      userId,
      Number(before || Number.MAX_SAFE_INTEGER),
      count + 1,
    )
    const hasMore = rows.length > count
    return {
      list: rows.slice(0, count).map(worldIn),
      nextCursor: hasMore ? String(rows[count - 1]!.place) : '',
      hasMore,
    }
  }

  get(userId: string, templateId: string): WorldTemplate {
    return worldIn(this.#row(userId, templateId))
  }

  /** A repeated operation returns the same one, as it was written last. */
  create(userId: string, operationId: string, texts: WorldTexts): WorldTemplate {
    check(texts)
    this.#storage.run(
      `insert into world (userId, operationId, version, place, content) values (?, ?, 1, ${next}, ?)
      on conflict (userId, operationId) do update set content = excluded.content`,
      userId,
      operationId,
      JSON.stringify(texts),
    )
    const sql = 'select * from world where userId = ? and operationId = ?'
    return worldIn(this.#storage.get(sql, userId, operationId)!)
  }

  /** Refuses to change another version than the user has seen, unless that changes nothing. */
  change(userId: string, templateId: string, version: number, texts: WorldTexts): WorldTemplate {
    check(texts)
    const row = this.#row(userId, templateId)
    if (String(row.content) === JSON.stringify(texts)) return worldIn(row)
    this.#checkVersion(row, version)
    const sql = `update world set content = ?, version = version + 1, place = ${next} where number = ?`
    this.#storage.run(sql, JSON.stringify(texts), row.number!)
    return this.get(userId, templateId)
  }

  delete(userId: string, templateId: string, version: number) {
    const row = this.#row(userId, templateId)
    this.#checkVersion(row, version)
    this.#storage.run('delete from world where number = ?', row.number!)
  }

  #row(userId: string, templateId: string): Row {
    const row = this.#storage.get('select * from world where userId = ? and number = ?', userId, templateId)
    if (!row) throw new Refusal(Refused.notFound, en.noLongerThere)
    return row
  }

  #checkVersion(row: Row, version: number) {
    if (Number(row.version) !== version) throw new Refusal(Refused.changedElsewhere, en.worldChangedRefresh)
  }
}

type WorldTexts = Omit<WorldTemplate, 'templateId' | 'version'>

const next = '(select coalesce(max(place), 0) + 1 from world)'

const worldIn = ({ number, version, content }: Row): WorldTemplate =>
  WorldTemplate.read({ ...JSON.parse(String(content)), templateId: String(number), version })

function check(texts: WorldTexts) {
  if (!isWorldWhole(worldFrom({ ...texts, templateId: '', version: 1 })))
    throw new Refusal(Refused.unreadable, en.worldDetailsIncomplete)
  refuseForbidden(JSON.stringify(texts))
}
