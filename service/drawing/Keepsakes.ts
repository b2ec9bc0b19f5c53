import type { GenerateResultModel } from '../../src/models'
import type { Storage } from '../storage'
import { Store } from '../storage/Store'
import type { Drawings } from './Drawings'

type Kind = 'selfie' | 'film'

interface Keepsake extends Pick<GenerateResultModel, 'url' | 'thumbnailUrl'> {
  /** That of the drawing. */
  taskId: string
  /** In milliseconds. */
  createdAt: number
}

/** The photos and films that users have had made of characters, and want to keep. */
export class Keepsakes extends Store {
  readonly #drawings: Pick<Drawings, 'resultOf'>

  constructor(storage: Storage, clock: () => number, drawings: Pick<Drawings, 'resultOf'>) {
    super(storage, clock)
    this.#drawings = drawings
    storage.create(`
      create table keepsake (
        userId text not null references user on delete cascade, botId text not null, kind text not null,
        taskId text not null references drawing on delete cascade, url text not null, createdAt integer not null,
        primary key (userId, taskId, url)
      ) without rowid;
      create index keepsakeOf on keepsake (userId, botId, kind, createdAt);
    `)
  }

  /** Keeps a picture of a drawing, or all of them. Does nothing if it was kept before. */
  keep(userId: string, botId: string, kind: Kind, taskId: string, url = '') {
    const values = [userId, botId, kind, taskId, url, this.clock()]
    this.storage.run('insert or ignore into keepsake values (?, ?, ?, ?, ?, ?)', ...values)
  }

  /** Those that are finished, the newest first. */
  of(userId: string, botId: string, kind: Kind): Keepsake[] {
    const isMeant = 'userId = ? and botId = ? and kind = ?'
    return this.storage
      .all(`select * from keepsake where ${isMeant} order by createdAt desc, url`, userId, botId, kind)
      .flatMap(({ taskId, url: kept, createdAt }) => {
        const { images = [] } = this.#drawings.resultOf(userId, String(taskId))
        return images
          .filter(({ url }) => url && (!kept || url === kept))
          .map(({ url, thumbnailUrl }) => ({ url, thumbnailUrl, taskId: String(taskId), createdAt: Number(createdAt) }))
      })
  }

  /** Returns `false` if the user has no such thing. */
  forget(userId: string, taskId: string, url = ''): boolean {
    return this.storage.run('delete from keepsake where userId = ? and taskId = ? and url = ?', userId, taskId, url) > 0
  }
}
