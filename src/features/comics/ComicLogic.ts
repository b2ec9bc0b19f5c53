import { makeAutoObservable, observableRef, reaction } from 'mobx'
import { characters } from '../../characters'
import { trackWith } from '../../common/track'
import { type ComicPageWish, comicPage, DrawingOrder, isCloseEnough } from '../../generation'
import { botEventParams, ComicRequestModel, cleanPanels, type UserModel } from '../../models'
import { beforeBack, closeCovered, navigation, open, transitionTime } from '../../navigation'
import { ComicScript } from './script/ComicScript'
import { ComicWish, nameOfColour } from './wish/ComicWish'

interface ComicPageArgs {
  bot: UserModel
  /** The place from which it is opened, by its name in events. */
  from: string
  /** Changes the script of a page of this comic, which `comicDraft` has. */
  seriesId?: string
}
declare module '../../navigation' {
  interface Routes {
    '/comic': ComicPageArgs
  }
}

/** Has a page of a comic drawn: first the user says what it is about, then they read and change its script. */
export class ComicLogic {
  readonly wish: ComicWish
  readonly script: ComicScript
  /** The page that the script becomes. `null` unless the user reads the script. */
  order: DrawingOrder<ComicPageWish> | null = null
  readonly #bot: UserModel
  readonly #from: string
  readonly #gone: AbortSignal
  readonly #isChange: boolean
  readonly #track

  constructor({ bot, from, seriesId = '' }: ComicPageArgs, gone: AbortSignal) {
    this.#bot = bot
    this.#from = from
    this.#gone = gone
    this.#isChange = seriesId !== ''
    this.#track = trackWith(() => botEventParams(this.bot))
    this.wish = new ComicWish(bot, gone)
    this.script = new ComicScript(bot, seriesId, gone)
    makeAutoObservable(this, { wish: false, script: false, order: observableRef }, { autoBind: true })
    if (this.script.panels.length && this.script.draft.comicSeriesId === seriesId) this.#read({ isKept: true })
    else this.#track('ComicPageShow', { type: this.wish.mode })
    beforeBack(gone, this.goBack)
    reaction(
      // Until the service has accepted it, it may still refuse.
      () => this.order?.task?.taskId && this.order.task.subject,
      seriesId => seriesId && this.#show(seriesId),
      { signal: gone },
    )
  }

  get bot(): UserModel {
    return characters().get(this.#bot.userId) ?? this.#bot
  }

  /** Shows the script of what the user wishes for. */
  async readScript() {
    if (!(await isCloseEnough(this.bot, 'comic'))) return
    const wanted = ComicRequestModel.make({ ...this.wish.request!, from: this.#from })
    if (!this.script.isFor(wanted)) {
      const { color, lang: language, mode: type, styleId: style } = wanted
      this.#track('ComicGenerateStart', { style, color: nameOfColour(color), language, type })
      if (!(await this.script.write(wanted))) return
    }
    this.#read()
  }

  /** From the script to where the user came from. Returns `true` if the page may close. */
  goBack(): boolean {
    const mayClose = !this.order || this.#isChange
    this.order = null
    return mayClose
  }

  #read({ isKept = false } = {}) {
    const { taskId: sourceId, comicSeriesId } = this.script.draft
    const seriesId = comicSeriesId || sourceId
    const wish = () => {
      const panels = cleanPanels(this.script.panels)
      const about = { botId: this.bot.userId, from: this.#from, seriesId, sourceId }
      return panels.length ? comicPage.wish.make({ ...about, panels }) : null
    }
    const before = () => {
      this.script.tellEdits()
      this.#track('ComicScriptConfirmClick')
    }
    this.#track('ComicScriptPageShow', { panel_count: this.script.panels.length, restored: isKept })
    this.order = new DrawingOrder({ kind: comicPage, subject: seriesId, wish, before }, this.#gone)
  }

  /** Shows the comic with the page that is being drawn, wherever the user came from. */
  #show(seriesId: string) {
    if (navigation.returnTo('/comicPreviewer', comic => comic.seriesId === seriesId)) return
    void open('/comicPreviewer', { bot: this.bot, from: this.#from, seriesId })
    setTimeout(closeCovered, transitionTime, this.#gone)
  }
}
