import { type ChatStarter, type StarterType, starterLengths } from '../../src/contract'
import { en } from '../../src/i18n/en'
import { refuseForbidden } from '../accounts/forbiddenWords'
import { Refusal, Refused } from '../requests/envelope'
import { checkLength } from '../requests/lengths'
import type { Storage } from '../storage'
import { Store } from '../storage/Store'

const types = Object.keys(starterLengths) as StarterType[]

/** Lines that users keep for chats. */
export class ChatStarters extends Store {
  constructor(storage: Storage, clock: () => number) {
    super(storage, clock)
    storage.create(`
      create table chatStarter (
        number integer primary key, userId text not null references user on delete cascade, contentId text not null unique,
        operationId text not null, type text not null, content text not null, changedAt integer not null,
        unique (userId, operationId)
      )
    `)
  }

  of(userId: string): { type: StarterType; list: ChatStarter[] }[] {
    const sql = 'select * from chatStarter where userId = ? order by changedAt desc, number desc'
    const rows = this.storage.all(sql, userId)
    return types.map(type => ({
      type,
      list: rows
        .filter(row => row.type === type)
        .map(row => ({ contentId: String(row.contentId), content: String(row.content) })),
    }))
  }

  /** Returns the id of the new line. A repeated operation returns the same one. */
  add(userId: string, operationId: string, type: string, content: string): string {
    if (!operationId || !types.includes(type as StarterType))
      throw new Refusal(Refused.unreadable, 'This line has no place.')
    const sql = 'select contentId from chatStarter where userId = ? and operationId = ?'
    const known = this.storage.get(sql, userId, operationId)
    const contentId = known ? String(known.contentId) : crypto.randomUUID()
    this.storage.transaction(() => {
      if (!known) {
        const sql = `insert into chatStarter (userId, contentId, operationId, type, content, changedAt) values (?, ?, ?, ?, '', 0)`
        this.storage.run(sql, userId, contentId, operationId, type)
      }
      this.change(userId, contentId, content)
    })
    return contentId
  }

  change(userId: string, contentId: string, content: string) {
    const isMeant = 'userId = ? and contentId = ?'
    const row = this.storage.get(`select type from chatStarter where ${isMeant}`, userId, contentId)
    if (!row) throw new Refusal(Refused.unreadable, en.noLongerThere)
    if (!content.trim()) throw new Refusal(Refused.unreadable, en.completeThisField)
    checkLength(content, starterLengths[row.type as StarterType])
    refuseForbidden(content)
    const sql = `update chatStarter set content = ?, changedAt = ? where ${isMeant}`
    this.storage.run(sql, content, this.clock(), userId, contentId)
  }

  delete(userId: string, contentId: string) {
    this.storage.run('delete from chatStarter where userId = ? and contentId = ?', userId, contentId)
  }
}
