import { makeAutoObservable, observableRef, reaction } from 'mobx'
import { characters, openBot, reportPicture } from '../../characters'
import { trackWith } from '../../common/track'
import {
  type ComicPageWish,
  type ComicSeries,
  comicLists,
  comicPage,
  comicSeries,
  DrawingOrder,
  generations,
  saveComic,
} from '../../generation'
import { t } from '../../i18n'
import { chosenPictures } from '../../messaging'
import { botEventParams, ComicRequestModel, chatIdOf, cleanPanels, pictureAt, type UserModel } from '../../models'
import { beforeBack, closePage } from '../../navigation'
import { hasShareSheet } from '../../platform/files'
import { busy, confirm, showMoreOptions } from '../../ui'
import { ComicScript } from './script/ComicScript'
import { ComicWish } from './wish/ComicWish'

interface ComicPageArgs {
  bot: UserModel
  /** The place from which it is opened, by its name in events. */
  from: string
  /** Shows this comic instead of asking for a new one. */
  seriesId?: string
}
declare module '../../navigation' {
  interface Routes {
    '/comic': ComicPageArgs
  }
}

/** Makes a comic with a character: first what it is about, then its script, then its pages. */
export class ComicLogic {
  readonly wish: ComicWish
  readonly script: ComicScript
  readonly from: string
  /** The comic that was opened, or that is being drawn. */
  series: ComicSeries | null = null
  /** The page that the script becomes. `null` unless the user reads the script. */
  order: DrawingOrder<ComicPageWish> | null = null
  readonly #bot: UserModel
  readonly #gone: AbortSignal
  readonly #track

  constructor({ bot, from, seriesId }: ComicPageArgs, gone: AbortSignal) {
    this.#bot = bot
    this.from = from
    this.#gone = gone
    this.#track = trackWith(() => botEventParams(this.bot))
    this.wish = new ComicWish(bot)
    this.script = new ComicScript(bot, gone)
    makeAutoObservable(
      this,
      { wish: false, script: false, from: false, series: observableRef, order: observableRef },
      { autoBind: true },
    )
    const running = generations().all.findLast(task => task.type === comicPage.type && task.botId === bot.userId)
    if (seriesId || running) this.#show(comicSeries().get(bot.userId, seriesId || running!.subject))
    else if (this.script.panels.length) this.#read()
    if (seriesId) void this.series?.load()
    beforeBack(gone, this.goBack)
    reaction(
      () => this.order?.task,
      task => task && this.#show(comicSeries().get(bot.userId, task.subject)),
      { signal: gone },
    )
    reaction(
      () => this.series?.isGone,
      isGone => isGone && void this.#lookAgain(),
      { signal: gone },
    )
  }

  get bot(): UserModel {
    return characters().get(this.#bot.userId) ?? this.#bot
  }

  /** Shows the script of what the user wishes for. */
  async readScript() {
    const wanted = ComicRequestModel.make({ ...this.wish.request!, from: this.from })
    if (this.script.isFor(wanted) || (await this.script.write(wanted))) this.#read()
  }

  /** Shows that of the last page, which the user isn't happy with. */
  async changeScript() {
    const { last, id } = this.series!
    if (await busy(this.script.open(last!.taskId, id))) this.#read()
  }

  showMore() {
    const save = () => saveComic(this.series!, this.bot, this.from)
    return showMoreOptions({
      changeScript: this.changeScript,
      [hasShareSheet() ? 'share' : 'save']: save,
      delete: this.delete,
      report: () => reportPicture(this.bot, pictureAt(this.series!.last!.url), 'comic'),
    })
  }

  async delete() {
    const isSure = await confirm({ title: t('deleteComicQuestion'), confirm: t('delete'), danger: true })
    if (isSure && (await busy(comicLists().delete(this.series!)))) closePage(this.#gone)
  }

  /** Puts the comic into the chat. */
  async send() {
    const { bot } = this
    const about = { botId: bot.userId, chatId: chatIdOf(bot), source: 'comic' }
    for (const { taskId, url } of this.series!.pages)
      if (!(await busy(chosenPictures().send({ ...about, taskId, urls: [url] })))) return
    closePage(this.#gone)
    await openBot(bot, 'comic')
  }

  /** From the script to where the user came from. Returns `true` if the page may close. */
  goBack(): boolean {
    const mayClose = !this.order
    this.order = null
    return mayClose
  }

  #read() {
    const { taskId: sourceId, comicSeriesId } = this.script.draft
    const seriesId = comicSeriesId || sourceId
    const wish = () => {
      const panels = cleanPanels(this.script.panels)
      const about = { botId: this.bot.userId, from: this.from, seriesId, sourceId }
      return panels.length ? comicPage.wish.make({ ...about, panels }) : null
    }
    const before = () => this.#track('ComicScriptConfirmClick')
    this.order = new DrawingOrder({ kind: comicPage, subject: seriesId, wish, before }, this.#gone)
  }

  /** If its first page has failed, the script is still there. It may also have been drawn in the meantime. */
  async #lookAgain() {
    await this.series!.load()
    if (this.series?.pages.length) return
    this.#show(null)
    if (this.script.panels.length) this.#read()
  }

  #show(series: ComicSeries | null) {
    this.series = series
    this.order = null
  }
}
