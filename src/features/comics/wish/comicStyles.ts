/*
 * Keeps the comic styles that `ComicWishView` offers; `load` fetches them unless some are there
 * already, and `gone` aborts the request.
 */
import { makeAutoObservable, observableRef } from 'mobx'
import { ask } from '../../../api'
import { perAccount } from '../../../common/account'
import { listComicStyles } from '../../../contract'
import { BotStyle, type ComicStyleModel } from '../../../models'

/** The ways in which comics can be drawn. */
class ComicStyles {
  all: readonly ComicStyleModel[] = []
  readonly #gone: AbortSignal

  constructor(gone: AbortSignal) {
    this.#gone = gone
    makeAutoObservable(this, { all: observableRef })
  }

  /**
   * A failed or empty answer leaves the list empty, so the next call asks again.
   */
  async load() {
    if (this.all.length) return
    const { result, data } = await ask(listComicStyles, { style: BotStyle.unknown }, { signal: this.#gone })
    if (result) this.show(data)
  }

  /**
   * An action of its own, because code after an `await` no longer runs inside the action that
   * started it.
   */
  show(styles: readonly ComicStyleModel[]) {
    this.all = styles
  }
}

export const comicStyles = perAccount(({ gone }) => new ComicStyles(gone))
