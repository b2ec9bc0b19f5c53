/*
 * Holds an account's comics by character and keeps them current. `load` gathers a character's
 * whole list before it shows it, `delete` takes a comic out once the service has agreed, and both
 * end in `show`. A newly drawn page loads its character's list again. Requests carry the account's
 * `gone` signal, so they end with the account.
 */
import { makeAutoObservable, observableRef } from 'mobx'
import { ask } from '../../api'
import { type Account, perAccount } from '../../common/account'
import { deleteSelfie, listComics } from '../../contract'
import type { ComicSeriesModel } from '../../models'
import { toast } from '../../ui'
import { comicPageDrawn } from '../kinds/comicPage'
import type { ComicSeries } from './ComicSeries'

/** The user's comics with each character, the latest first. */
class ComicLists {
  readonly #account: Account
  /** By character. */
  lists: Readonly<Record<string, readonly ComicSeriesModel[]>> = {}

  constructor(account: Account) {
    this.#account = account
    makeAutoObservable(this, { lists: observableRef })
    comicPageDrawn.on(({ botId }) => void this.load(botId), account.gone)
  }

  async load(botId: string) {
    const all: ComicSeriesModel[] = []
    for (let cursors = { imgCursor: 0, comicCursor: 0 }; ; ) {
      const request = { botId, source: 'comic', ...cursors }
      const { result, data } = await ask(listComics, request, { signal: this.#account.gone })
      // What was gathered so far is dropped, and the list shown before stays.
      if (!result) return
      all.push(...data.comicSeries)
      const { imgCursor, comicCursor } = data
      // Cursors that don't move would make the loop ask for the same part forever. After 0/0, an
      // answer of 20/5 asks again, and 0/0 or another 20/5 ends it.
      const isSame = imgCursor === cursors.imgCursor && comicCursor === cursors.comicCursor
      if (isSame || (!imgCursor && !comicCursor)) return this.show(botId, all)
      cursors = { imgCursor, comicCursor }
    }
  }

  /** Returns `false` if the comic is still there. The user then knows why. */
  async delete({ botId, id, last }: ComicSeries): Promise<boolean> {
    // A comic is deleted by way of its last page, so it must have one when this is called.
    const { taskId, url } = last!
    const { result, errorMsg } = await ask(deleteSelfie, { botId, taskId, url }, { signal: this.#account.gone })
    if (result)
      this.show(
        botId,
        (this.lists[botId] ?? []).filter(({ comicSeriesId }) => comicSeriesId !== id),
      )
    else toast.refused(errorMsg)
    return result
  }

  show(botId: string, list: readonly ComicSeriesModel[]) {
    // `lists` is observed by reference, so it takes a new object to make observers redraw. A
    // change in place would go unnoticed.
    this.lists = { ...this.lists, [botId]: list }
  }
}

export const comicLists = perAccount(account => new ComicLists(account))
