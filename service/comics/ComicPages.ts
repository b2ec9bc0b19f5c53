import { en } from '../../src/i18n/en'
import { type ComicPanelModel, ComicRequestModel, type ComicSeriesPageModel } from '../../src/models'
import { Refusal, Refused } from '../requests/envelope'
import type { Row, Storage } from '../storage'
import { Store } from '../storage/Store'

/** A page of a comic. Until somebody has it drawn, it is a script. */
export interface ComicPage {
  /** Also that of its drawing. */
  id: string
  /** The id of the comic's first script. */
  comicId: string
  botId: string
  /** From 1. */
  number: number
  request: ComicRequestModel
  panels: ComicPanelModel[]
  /** The last message that it tells, or how many sentences of the plot are told. */
  toldUntil: string
  createdAt: number
}

export interface DrawnComic {
  pages: ComicSeriesPageModel[]
  last: ComicPage
}

/** The comics of all users, with their scripts. A new version of a page counts as soon as it is drawn. */
export class ComicPages extends Store {
  constructor(storage: Storage, clock: () => number) {
    super(storage, clock)
    storage.create(`
      create table comicPage (
        sequence integer primary key, id text not null unique, userId text not null references user on delete cascade, operationId text not null,
        botId text not null, comicId text not null, number integer not null, createdAt integer not null,
        request text not null, panels text not null, toldUntil text not null, unique (userId, operationId)
      );
      create index comicPageOfBot on comicPage (userId, botId);
    `)
  }

  /** The page that this operation has begun before. */
  ofOperation(userId: string, operationId: string): ComicPage | null {
    const row = this.storage.get('select * from comicPage where userId = ? and operationId = ?', userId, operationId)
    return row && pageFrom(row)
  }

  /** Once for each operation: it may come again before its page is drawn. Without `comicId`, it begins a comic. */
  add(
    userId: string,
    operationId: string,
    page: Omit<ComicPage, 'id' | 'comicId' | 'createdAt'> & { comicId?: string },
  ): ComicPage {
    const known = this.ofOperation(userId, operationId)
    if (known) return known
    const id = crypto.randomUUID()
    const { botId, comicId = id, number, request, panels, toldUntil } = page
    this.storage.run(
      'insert into comicPage values (null, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?)',
      ...[id, userId, operationId, botId, comicId, number, this.clock()],
      ...[JSON.stringify(request), JSON.stringify(panels), toldUntil],
    )
    return this.get(userId, id)
  }

  change(page: ComicPage, panels: ComicPanelModel[]): ComicPage {
    this.storage.run('update comicPage set panels = ? where id = ?', JSON.stringify(panels), page.id)
    return { ...page, panels }
  }

  get(userId: string, id: string): ComicPage {
    const row = this.storage.get('select * from comicPage where userId = ? and id = ?', userId, id)
    if (!row) throw new Refusal(Refused.notFound, en.noLongerThere)
    return pageFrom(row)
  }

  /** The versions of the next page, the latest first. */
  after(userId: string, { comicId, number }: ComicPage): ComicPage[] {
    const sql = 'select * from comicPage where userId = ? and comicId = ? and number = ? order by sequence desc'
    return this.storage.all(sql, userId, comicId, number + 1).map(pageFrom)
  }

  /** The comics with a character that have pages, the latest first. */
  with(userId: string, botId: string): DrawnComic[] {
    return this.#drawn('userId = ? and botId = ?', userId, botId)
  }

  /** Null until its first page is finished. The id may also be the address of a page. */
  comic(userId: string, comicId: string): DrawnComic | null {
    const sql = 'select comicId from comicPage join drawnPicture on drawingId = id where url = ?'
    const known = this.storage.get(sql, comicId)?.comicId ?? comicId
    return this.#drawn('userId = ? and comicId = ?', userId, String(known))[0] ?? null
  }

  /** Deletes the comic that a page is from. Returns `false` if there is none. */
  forget(userId: string, pageId: string): boolean {
    const sql = 'delete from comicPage where userId = ? and comicId = (select comicId from comicPage where id = ?)'
    return this.storage.run(sql, userId, pageId) > 0
  }

  #drawn(isMeant: string, ...values: string[]): DrawnComic[] {
    const sql = `select comicPage.*, url, thumbnailUrl from comicPage join drawnPicture on drawingId = comicPage.id
      where ${isMeant} and url is not null order by sequence`
    const comics = new Map<string, DrawnComic>()
    for (const row of this.storage.all(sql, ...values)) {
      const page = pageFrom(row)
      const { comicId, id: taskId, number } = page
      const { pages, last } = comics.get(comicId) ?? { pages: [], last: page }
      pages[number - 1] = { taskId, url: String(row.url), thumbnailUrl: String(row.thumbnailUrl) }
      // The comic with the latest page comes last.
      comics.delete(comicId)
      comics.set(comicId, { pages, last: number < last.number ? last : page })
    }
    return [...comics.values()].reverse()
  }
}

const pageFrom = ({ id, comicId, botId, number, request, panels, toldUntil, createdAt }: Row): ComicPage => ({
  id: String(id),
  comicId: String(comicId),
  botId: String(botId),
  number: Number(number),
  request: ComicRequestModel.read(JSON.parse(String(request))),
  panels: JSON.parse(String(panels)),
  toldUntil: String(toldUntil),
  createdAt: Number(createdAt),
})
