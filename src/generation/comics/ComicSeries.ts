import { makeAutoObservable, observableRef } from 'mobx'
import { ask } from '../../api'
import { characters } from '../../characters'
import { type Account, perAccount } from '../../common/account'
import { track } from '../../common/track'
import { getComicSeries } from '../../contract'
import { botEventParams, type ComicSeriesPageModel, UserModel } from '../../models'
import { appConfig } from '../../session'
import { finishedResults, type GenerateTask, isTaskFinished } from '../GenerateTask'
import { generations } from '../GenerateTaskManager'
import { type ComicPageWish, comicPage, comicPageDrawn } from '../kinds/comicPage'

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

  /** The page that is being drawn. */
  get task(): GenerateTask | undefined {
    const task = generations().of(comicPage, this.id)
    return task && !isTaskFinished(task) ? task : undefined
  }

  /** It will take the place of the last page. */
  get isReplacing(): boolean {
    return this.task !== undefined && this.pages.length > 0 && this.#wishOf(this.task).step !== 'next'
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
      const { result, data } = await ask(getComicSeries, request, { signal: this.#gone })
      if (!result) return this.#set({ isLoading: false, hasFailed: true })
      pages.push(...data.pages.filter(({ url }) => url))
      if (!data.cursor || data.cursor === cursor) return this.#set({ pages, goesOn: data.goesOn, isLoading: false })
      cursor = data.cursor
    }
  }

  /** Draws the last page anew, with other views. */
  drawAgain(from: string): Promise<boolean> {
    return this.#draw({ step: 'again', sourceId: this.last!.taskId, from })
  }

  /** `prompt` is what happens next, unless there is more to tell. */
  drawNext(from: string, prompt = ''): Promise<boolean> {
    return this.#draw({ step: 'next', sourceId: this.last!.taskId, prompt, from })
  }

  /** A page is finished. */
  receive(task: GenerateTask) {
    const { step } = this.#wishOf(task)
    const { url, thumbnailUrl } = finishedResults(task)[0]!
    const before = step === 'next' ? this.pages : this.pages.slice(0, -1)
    this.#set({ pages: [...before, { taskId: task.taskId, url, thumbnailUrl }] })
    const bot = botEventParams(characters().get(this.botId) ?? UserModel.make({ userId: this.botId }))
    track('ComicGenerateSuccess', { ...bot, task_id: task.taskId, is_nextpage: step === 'next' })
    // The service knows whether there is more to tell.
    void this.load()
  }

  #draw(step: Partial<ComicPageWish>): Promise<boolean> {
    const { botId, id: seriesId } = this
    return generations().start(comicPage, comicPage.wish.make({ botId, seriesId, ...step }))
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
