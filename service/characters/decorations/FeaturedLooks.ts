import { DecorationConfigModel } from '../../../src/models'
import type { Storage } from '../../storage'

/** What creators have all their featured characters wear, in everybody's chats. */
export class FeaturedLooks {
  readonly #storage: Storage

  constructor(storage: Storage) {
    this.#storage = storage
    storage.create(`
      create table featuredLook (
        creator text primary key references user on delete cascade, avatarFrame text not null, chatBubble text not null
      ) without rowid;
    `)
  }

  /** By creator. */
  all(): Map<string, DecorationConfigModel> {
    const rows = this.#storage.all('select * from featuredLook')
    return new Map(rows.map(row => [String(row.creator), DecorationConfigModel.read(row)]))
  }

  of(creator: string): DecorationConfigModel {
    return DecorationConfigModel.read(this.#storage.get('select * from featuredLook where creator = ?', creator))
  }

  /** An empty id takes it off. */
  wear(creator: string, changes: Partial<DecorationConfigModel>) {
    const { avatarFrame, chatBubble } = { ...this.of(creator), ...changes }
    this.#storage.run('insert or replace into featuredLook values (?, ?, ?)', creator, avatarFrame, chatBubble)
  }
}
