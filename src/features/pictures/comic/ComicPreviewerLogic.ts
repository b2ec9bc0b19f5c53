/*
 * Holds the state of an opened comic and carries out what can be done with it: drawing pages,
 * sending, saving, editing the script, deleting. The pages and the running task live in the shared
 * `series`; this class adds the page in view and whether the controls are shown. The constructor
 * loads the series and sets up watchers that end with the `gone` signal. Methods that finish with
 * the comic close the page through that same signal.
 */
import { makeAutoObservable, reaction, when } from 'mobx'
import type { ReactNode } from 'react'
import { ask } from '../../../api'
import { characters, openBot, reportPicture } from '../../../characters'
import { flag } from '../../../common/record'
import { track } from '../../../common/track'
import { getComicScript } from '../../../contract'
import {
  ComicScriptLocalDraftModel,
  type ComicSeries,
  comicDraft,
  comicLists,
  comicPage,
  comicSeries,
  generations,
  saveComic,
  unseenComic,
} from '../../../generation'
import { t } from '../../../i18n'
import { chosenPictures } from '../../../messaging'
import {
  botEventParams,
  type ComicSeriesPageModel,
  chatIdOf,
  comicLimits,
  pictureAt,
  type UserModel,
} from '../../../models'
import { closeCovered, closePage, open, transitionTime } from '../../../navigation'
import { hasShareSheet } from '../../../platform/files'
import { storedPerUser } from '../../../storage'
import { askForText, busy, confirm, showMoreOptions, toast } from '../../../ui'
import { maySaveUnmarked } from '../../../wallet'

interface ComicPreviewerArgs {
  bot: UserModel
  /** The place from which it is opened, by its name in events. */
  from: string
  seriesId: string
}
declare module '../../../navigation' {
  interface Routes {
    '/comicPreviewer': ComicPreviewerArgs
  }
}

/**
 * Stored per user and handed to `confirm` as `skip`, so the question before drawing a page again
 * can be turned off.
 */
const asksNoMore = storedPerUser('COMIC_REGENERATE_REMINDER_DISABLED', flag())

/** Shows a comic with all its pages, and goes on with it. */
export class ComicPreviewerLogic {
  readonly series: ComicSeries
  readonly gone: AbortSignal
  /** The page in view, from 1. */
  number = 1
  areControlsShown = true
  readonly #bot: UserModel
  readonly #from: string

  constructor({ bot, from, seriesId }: ComicPreviewerArgs, gone: AbortSignal) {
    this.#bot = bot
    this.#from = from
    this.gone = gone
    this.series = comicSeries().get(bot.userId, seriesId)
    // `series` and `gone` are left out of the observable fields, as they aren't replaced. Bound
    // methods can be passed straight to buttons and menus.
    makeAutoObservable(this, { series: false, gone: false }, { autoBind: true })
    generations().shownBy(comicPage, seriesId, gone)
    void this.series.load()
    // Once: it asks again whether the comic is there, and would hear the same.
    when(
      () => this.series.isGone,
      () => void this.#startOver(),
      { signal: gone },
    )
    // Fires at once for a comic that was already marked as unseen, and again if it gets the mark
    // while it is open, since the user is looking at it.
    reaction(
      () => unseenComic(bot.userId).get() === seriesId,
      isUnseen => isUnseen && void unseenComic(bot.userId).remove(),
      { fireImmediately: true, signal: gone },
    )
    // Runs both when drawing starts and when it ends, so controls hidden by a tap or by scrolling
    // come back at either moment.
    reaction(
      () => this.isIdle,
      () => this.showControls(true),
      { signal: gone },
    )
  }

  get bot(): UserModel {
    // Prefers the character from the shared collection, which may have changed since the page
    // opened, and falls back to the one it was opened with.
    return characters().get(this.#bot.userId) ?? this.#bot
  }

  get page(): ComicSeriesPageModel | undefined {
    // While a fourth page is drawn after three, `number` can be 4 with nothing at index 3; then
    // the last page stands in. It is undefined for a comic without pages.
    return this.series.pages[this.number - 1] ?? this.series.last
  }

  /** Something can be done with it: it has pages, and none is being drawn. */
  get isIdle(): boolean {
    return this.page !== undefined && !this.series.task
  }

  turnTo(number: number) {
    this.number = number
  }

  showControls(areShown: boolean) {
    this.areControlsShown = areShown
  }

  toggleControls() {
    // During drawing a tap can show the controls but not hide them.
    this.showControls(!this.areControlsShown || this.series.task !== undefined)
  }

  /** Draws the page in view again. `price` stands on the button that confirms it. */
  async drawAgain(price: ReactNode) {
    // Taken before the question, so a change of the page in view while it is open doesn't change
    // which page is redrawn. There must be a page: the button for this appears only when `isIdle`.
    const page = this.page!
    const question = { name: 'ComicDirectRegenerateDialog', title: t('regenerateComicQuestion') }
    if (await confirm({ ...question, text: t('regenerateComicHint'), confirm: price, skip: asksNoMore }))
      await this.series.drawAgain(this.#from, page)
  }

  async drawNext() {
    const { series } = this
    track('ComicNextpageButtonClick', botEventParams(this.bot))
    // A series that goes on by itself needs no plot from the user; otherwise the text they enter
    // becomes the prompt.
    if (series.goesOn) return series.drawNext(this.#from)
    const question = { title: t('whatHappensNext'), label: t('whatHappensNext'), placeholder: t('comicPlotHint') }
    const limits = { value: '', maxLength: comicLimits.plot, lines: 6, required: true, action: t('generate') }
    return askForText('ComicNextPage', { ...question, ...limits }, prompt => series.drawNext(this.#from, prompt))
  }

  /** Puts the comic into the chat. */
  async send() {
    const { bot } = this
    const about = { botId: bot.userId, chatId: chatIdOf(bot), source: 'comic' }
    let areThere = true
    // Pages go out one after another, which keeps their order in the chat. The `await` stands
    // before `&&`, so a failed page doesn't stop the later ones: true, false, true still sends
    // three times but ends as false, and the comic stays open.
    for (const { taskId, url } of this.series.pages)
      areThere = (await busy(chosenPictures().send({ ...about, taskId, urls: [url] }))) && areThere
    if (!areThere) return
    closePage(this.gone)
    await openBot(bot, 'comic')
  }

  showMore() {
    const { bot, series } = this
    return showMoreOptions({
      changeScript: this.changeScript,
      [hasShareSheet() ? 'share' : 'save']: () => saveComic(series, bot, this.#from),
      saveNoWatermark: async () => (await maySaveUnmarked()) && saveComic(series, bot, this.#from, { isMarked: false }),
      delete: this.delete,
      report: () => reportPicture(bot, pictureAt(this.page!.url), 'comic'),
    })
  }

  /** Opens the script of the page in view. What is drawn from it takes the place of that page. */
  async changeScript() {
    const { taskId } = this.page!
    const { bot, series } = this
    const draft = comicDraft(bot.userId, series.id)
    // A draft that belongs to this page is opened as it is, without fetching the script, which
    // would replace what the user has changed in it. A draft for another page is overwritten.
    if (draft.get().taskId !== taskId) {
      const { result, data, errorMsg } = await busy(ask(getComicScript, { taskId }, { signal: this.gone }))
      if (!result) return toast.refused(errorMsg)
      await draft.set(ComicScriptLocalDraftModel.make({ taskId, panels: data.panels, comicSeriesId: series.id }))
    }
    await open('/comic', { bot, from: this.#from, seriesId: series.id })
  }

  async delete() {
    const isSure = await confirm({ title: t('deleteComicQuestion'), confirm: t('delete'), danger: true })
    // The page closes only after the deletion has succeeded; a failure leaves the comic open.
    if (isSure && (await busy(comicLists().delete(this.series)))) closePage(this.gone)
  }

  /** If its first page isn't there, after all, the script still is. */
  async #startOver() {
    await this.series.load()
    // Loaded once more before giving up: if pages have turned up, or the user has left in the
    // meantime, nothing opens.
    if (this.series.pages.length || this.gone.aborted) return
    void open('/comic', { bot: this.bot, from: this.#from })
    // Waits for the transition, so that this page doesn't vanish while the new one is still moving
    // over it.
    setTimeout(closeCovered, transitionTime, this.gone)
  }
}
