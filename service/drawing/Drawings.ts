import { en } from '../../src/i18n/en'
import { Gender, type GenerateResult, type GenerateResultModel, TaskStatus } from '../../src/models'
import type { Gems } from '../accounts/Gems'
import { Refusal, Refused } from '../requests/envelope'
import type { Row, Storage } from '../storage'
import { Store } from '../storage/Store'
import type { Uploads } from '../uploads/Uploads'
import { urlOf } from '../uploads/uploadPaths'
import type { Order, Stage } from './Studio'

interface Commission<Work> {
  /** A repeated request with the same id starts and costs nothing. */
  operationId: string
  /** In gems. */
  price: number
  orders: Work[]
  /** The character whom it is about, if any. */
  botId?: string
}

interface Progress {
  startedAt: number
  done: number
}

/**
 * Pictures that users have ordered. They are paid in advance, and whatever fails is paid back. `Other` are those that
 * aren't of a single person.
 */
export class Drawings<Other extends object = never> extends Store {
  readonly #gems: Gems
  readonly #uploads: Uploads
  readonly #begin: (work: Order | Other) => AsyncGenerator<Stage>
  /** Of the pictures that are being drawn. */
  readonly #progress = new Map<string, Progress>()

  constructor(
    storage: Storage,
    clock: () => number,
    gems: Gems,
    uploads: Uploads,
    draw: (work: Order | Other) => AsyncGenerator<Stage>,
  ) {
    super(storage, clock)
    this.#gems = gems
    this.#uploads = uploads
    this.#begin = draw
    storage.create(`
      create table drawing (
        id text primary key, userId text not null references user on delete cascade, operationId text not null,
        price integer not null, refund integer not null default 0, createdAt integer not null, unique (userId, operationId)
      ) without rowid;
      create table drawnPicture (
        drawingId text not null references drawing on delete cascade, number integer not null, work text not null,
        url text, thumbnailUrl text, hasFailed integer not null default 0, primary key (drawingId, number)
      ) without rowid;
      create index drawnPictureAt on drawnPicture (url);
    `)
    // The service ended in the middle of these.
    const begun = `select distinct drawingId from drawnPicture join drawing on id = drawingId
      where (url is null and not hasFailed) or (hasFailed and price > 0 and refund = 0)`
    for (const { drawingId } of storage.all(begun)) this.#run(String(drawingId))
  }

  /** Returns the id of the drawing. With `drawingId`, draws its pictures anew, unless they are somebody else's. */
  start(
    userId: string,
    { operationId, price, orders, botId }: Commission<Order | Other>,
    drawingId: string = crypto.randomUUID(),
  ): string {
    const known = this.ofOperation(userId, operationId)
    if (known) return known
    if (this.has(drawingId)) this.resultOf(userId, drawingId)
    this.storage.transaction(() => {
      this.#gems.pay(userId, operationId, price, 'picture', botId)
      this.storage.run(
        `insert into drawing (id, userId, operationId, price, createdAt) values (?, ?, ?, ?, ?)
         on conflict (id) do update set operationId = excluded.operationId, price = excluded.price, refund = 0`,
        drawingId,
        userId,
        operationId,
        price,
        this.clock(),
      )
      this.storage.run('delete from drawnPicture where drawingId = ?', drawingId)
      for (const [number, order] of orders.entries())
        this.storage.run(
          'insert into drawnPicture (drawingId, number, work) values (?, ?, ?)',
          drawingId,
          number,
          JSON.stringify(order),
        )
    })
    this.#run(drawingId)
    return drawingId
  }

  /** Notes how a free picture was drawn, so that the same person can be drawn again. */
  remember(userId: string, order: Order, { url, thumbnailUrl }: Pick<GenerateResultModel, 'url' | 'thumbnailUrl'>) {
    const id = crypto.randomUUID()
    this.storage.transaction(() => {
      const drawing = 'insert into drawing (id, userId, operationId, price, createdAt) values (?, ?, ?, 0, ?)'
      this.storage.run(drawing, id, userId, id, this.clock())
      const picture = 'insert into drawnPicture (drawingId, number, work, url, thumbnailUrl) values (?, 0, ?, ?, ?)'
      this.storage.run(picture, id, JSON.stringify(order), url, thumbnailUrl)
    })
  }

  /** The id of what this operation has begun before. Undefined if it is new. */
  ofOperation(userId: string, operationId: string): string | undefined {
    const known = this.storage.get('select id from drawing where userId = ? and operationId = ?', userId, operationId)
    return known ? String(known.id) : undefined
  }

  has(drawingId: string): boolean {
    return this.storage.get('select 1 from drawing where id = ?', drawingId) !== null
  }

  countOf(drawingId: string): number {
    return this.#picturesOf(drawingId).length
  }

  /** Refuses if the user has no such drawing. */
  resultOf(userId: string, drawingId: string): Partial<GenerateResult> {
    const drawing = this.storage.get('select refund from drawing where id = ? and userId = ?', drawingId, userId)
    if (!drawing) throw new Refusal(Refused.notFound, en.noLongerThere)
    const pictures = this.#picturesOf(drawingId)
    const failed = pictures.filter(({ hasFailed }) => hasFailed)
    const isOver = pictures.every(({ url, hasFailed }) => url || hasFailed)
    const parts = pictures.map(picture => (picture.url || picture.hasFailed ? 1 : this.#partOf(picture)))
    return {
      taskStatus: !isOver
        ? TaskStatus.running
        : failed.length === pictures.length
          ? TaskStatus.failed
          : TaskStatus.successful,
      progress: parts.reduce((sum, part) => sum + part, 0) / pictures.length,
      etaRelative: isOver ? 0 : this.#secondsLeft(pictures),
      images: pictures
        .filter(({ thumbnailUrl }) => thumbnailUrl)
        .map(({ url, thumbnailUrl, work }) => ({
          url: String(url ?? ''),
          thumbnailUrl: String(thumbnailUrl),
          isSafe: true,
          blurUrl: '',
          gender: genderIn(JSON.parse(String(work))),
        })),
      failedNum: failed.length,
      refundGems: Number(drawing.refund),
    }
  }

  /** How the picture at an address was drawn, so that the same person can be drawn again. */
  orderOf(url: string): Order | null {
    const row = this.storage.get('select work from drawnPicture where url = ?', url)
    const work: Order | Other | null = row && JSON.parse(String(row.work))
    return work && 'seed' in work ? work : null
  }

  /** The address of the picture that came alive in a film. */
  sourceOf(filmUrl: string): string {
    const row = this.storage.get('select work from drawnPicture where url = ?', filmUrl)
    const { of = '' }: { of?: string } = row ? JSON.parse(String(row.work)) : {}
    return of
  }

  /** The words that a user has had a picture drawn from. Nobody else learns them. */
  wordsFor(userId: string, url: string): string {
    const sql = 'select work from drawnPicture join drawing on id = drawingId where url = ? and userId = ?'
    const row = this.storage.get(sql, url, userId)
    const { wish, prompt = '' }: Partial<Order> = row ? JSON.parse(String(row.work)) : {}
    return wish ?? prompt
  }

  /** The finished pictures of a user, the latest first. */
  finishedOf(userId: string, start: number, count: number): { url: string; thumbnailUrl: string; createdAt: number }[] {
    return this.storage
      .all(
        `select url, thumbnailUrl, createdAt from drawnPicture join drawing on id = drawingId
         where userId = ? and url is not null order by createdAt desc, id, number limit ? offset ?`,
        userId,
        count,
        start,
      )
      .map(({ url, thumbnailUrl, createdAt }) => ({
        url: String(url),
        thumbnailUrl: String(thumbnailUrl),
        createdAt: Number(createdAt),
      }))
  }

  #run(drawingId: string) {
    this.#settle(drawingId)
    for (const picture of this.#picturesOf(drawingId)) {
      if (picture.url || picture.hasFailed) continue
      // The storage may be closed by now. The next start of the service goes on.
      this.#draw(picture).catch(error => console.error('A drawing was interrupted:', error))
    }
  }

  async #draw(picture: Row) {
    const { drawingId, number, work } = picture
    const set = (values: string, ...given: (string | number | null)[]) =>
      this.storage.run(
        // It may be drawn anew by now.
        `update drawnPicture set ${values} where drawingId = ? and number = ? and work = ?`,
        ...given,
        drawingId!,
        number!,
        work!,
      )
    const owner = this.storage.get('select userId from drawing where id = ?', drawingId!)
    if (!owner) return
    const keep = (picture: Uint8Array) => urlOf(this.#uploads.add(String(owner.userId), picture))
    const key = keyOf(picture)
    const startedAt = this.clock()
    try {
      for await (const { done, thumbnail, picture: finished } of this.#begin(JSON.parse(String(work)))) {
        this.#progress.set(key, { startedAt, done })
        if (finished && thumbnail) {
          set('url = ?, thumbnailUrl = ?', keep(finished), keep(thumbnail))
          this.#settle(String(drawingId))
        } else if (thumbnail) set('thumbnailUrl = ?', keep(thumbnail))
      }
    } catch (error) {
      console.error('A picture could not be drawn:', error)
      set('hasFailed = 1')
      this.#settle(String(drawingId))
    } finally {
      this.#progress.delete(key)
    }
  }

  /** Pays back what has failed, as soon as nothing more will come. */
  #settle(drawingId: string) {
    this.storage.transaction(() => {
      const drawing = this.storage.get('select * from drawing where id = ?', drawingId)
      const pictures = this.#picturesOf(drawingId)
      const failed = pictures.filter(({ hasFailed }) => hasFailed).length
      const isOver = pictures.every(({ url, hasFailed }) => url || hasFailed)
      if (!drawing || !failed || !isOver || drawing.refund) return
      const amount = Math.ceil((Number(drawing.price) * failed) / pictures.length)
      this.#gems.giveBack(String(drawing.userId), String(drawing.operationId), amount)
      this.storage.run('update drawing set refund = ? where id = ?', amount, drawingId)
    })
  }

  #picturesOf(drawingId: string): Row[] {
    return this.storage.all('select * from drawnPicture where drawingId = ? order by number', drawingId)
  }

  #partOf(picture: Row): number {
    return this.#progress.get(keyOf(picture))?.done ?? 0
  }

  /** Until there is something new to see. */
  #secondsLeft(pictures: Row[]): number {
    const left = pictures
      .filter(({ url, hasFailed }) => !url && !hasFailed)
      .map(picture => {
        const { startedAt, done } = this.#progress.get(keyOf(picture)) ?? { startedAt: 0, done: 0 }
        const isSketched = picture.thumbnailUrl !== null
        return isSketched && done ? ((this.clock() - startedAt) / 1000) * (1 / done - 1) : usualSketch
      })
    return Math.max(1, Math.min(...left))
  }
}

/** In seconds. */
const usualSketch = 1

const keyOf = ({ drawingId, number }: Row) => `${drawingId} ${number}`

/** An image model draws whom it likes, and on a page of a comic are several. */
const genderIn = ({ traits, byModel }: Partial<Order>): Gender =>
  !traits?.sex || byModel ? Gender.unknown : traits.sex === 'woman' ? Gender.female : Gender.male
