import { makeAutoObservable, observableRef } from 'mobx'
import { ask } from '../../api'
import { type Account, perAccount } from '../../common/account'
import { track } from '../../common/track'
import { getComicSeries } from '../../contract'
import type { ComicSeriesPageModel } from '../../models'
import { appConfig } from '../../session'
import { finishedResults, type GenerateTask } from '../GenerateTask'
import { generations } from '../GenerateTaskManager'
import { type ComicPageWish, comicPage, comicPageDrawn } from '../kinds/comicPage'
import { botOfTask } from '../kinds/trackTasks'

/** The service's code for a comic without pages. */
const notFound = 404

/** A comic: its pages in their order, and the one that is being drawn. Whatever shows it shows the same one. */
export class ComicSeries {
  pages: readonly ComicSeriesPageModel[] = []
  /** There is more to tell. Otherwise, the user says what happens next. */
  goesOn = true
  isLoading = false
  hasFailed = false
  readonly botId: string
  /** That of its first script. */
  readonly id: string
  readonly #gone: AbortSignal

  constructor(botId: string, id: string, { gone }: Account) {
    this.botId = botId
    this.id = id
    this.#gone = gone
    makeAutoObservable(this, { botId: false, id: false, pages: observableRef }, { autoBind: true })
  }

  /** The page that is being drawn, until it has its place. */
  get task(): GenerateTask | undefined {
    return generations().of(comicPage, this.id)
  }

  /** Where that will stand, from 0. There may be a page, which it replaces. */
  get place(): number | undefined {
    return this.task && this.#placeOf(this.task)
  }

  /** Its first page is no longer drawn, and nobody knows yet whether it is there. */
  get isGone(): boolean {
    return !this.task && !this.pages.length && !this.isLoading && !this.hasFailed
  }

  get last(): ComicSeriesPageModel | undefined {
    return this.pages.at(-1)
  }

  /** Of a page, in gems. */
  get price(): number {
    return appConfig().comicGeneratePrice
  }

  async load() {
    this.#set({ isLoading: true, hasFailed: false })
    const pages: ComicSeriesPageModel[] = []
    for (let cursor = 0; ; ) {
      const request = { botId: this.botId, comicSeriesId: this.id, cursor, pageSize: 20 }
      const { result, data, errorCode } = await ask(getComicSeries, request, { signal: this.#gone })
      // Until its first page is finished, the service knows none.
      if (!result) return this.#set({ isLoading: false, hasFailed: errorCode !== notFound })
      pages.push(...data.pages.filter(({ url }) => url))
      if (!data.cursor || data.cursor === cursor) return this.#set({ pages, goesOn: data.goesOn, isLoading: false })
      cursor = data.cursor
    }
  }

  /** Draws a page anew, with other views. */
  drawAgain(from: string, { taskId: sourceId }: ComicSeriesPageModel): Promise<boolean> {
    return this.#draw({ step: 'again', sourceId, from })
  }

  /** `prompt` is what happens next, unless there is more to tell. */
  drawNext(from: string, prompt = ''): Promise<boolean> {
    return this.#draw({ step: 'next', sourceId: this.last!.taskId, prompt, from })
  }

  /** A page is finished. */
  receive(task: GenerateTask) {
    const { step } = this.#wishOf(task)
    const { url, thumbnailUrl } = finishedResults(task)[0]!
    const page = { taskId: task.taskId, url, thumbnailUrl }
    this.#set({ pages: this.pages.toSpliced(this.#placeOf(task), 1, page) })
    track('ComicGenerateSuccess', { ...botOfTask(task), task_id: task.taskId, is_nextpage: step === 'next' })
    // The service knows whether there is more to tell.
    void this.load()
  }

  #draw(step: Partial<ComicPageWish>): Promise<boolean> {
    const { botId, id: seriesId } = this
    return generations().start(comicPage, comicPage.wish.make({ botId, seriesId, ...step }))
  }

  #placeOf(task: GenerateTask): number {
    const { step, sourceId } = this.#wishOf(task)
    if (step === 'next') return this.pages.length
    const at = this.pages.findIndex(({ taskId }) => taskId === sourceId)
    // Another device has replaced it.
    return at < 0 ? Math.max(0, this.pages.length - 1) : at
  }

  #wishOf({ wish }: GenerateTask): ComicPageWish {
    return comicPage.wish.read(wish)
  }

  #set(values: Partial<Pick<ComicSeries, 'pages' | 'goesOn' | 'isLoading' | 'hasFailed'>>) {
    Object.assign(this, values)
  }
}

/** `comicSeries().get(botId, id)` */
export const comicSeries = perAccount(account => {
  const known = new Map<string, ComicSeries>()
  comicPageDrawn.on(task => known.get(task.subject)?.receive(task), account.gone)
  return {
    get(botId: string, id: string): ComicSeries {
      const series = known.get(id) ?? new ComicSeries(botId, id, account)
      known.set(id, series)
      return series
    },
  }
})
