/*
 * Lists the archived ids for their page and closes that page once none are left.
 */
import { computedStruct, makeAutoObservable, reaction } from 'mobx'
import { closePage } from '../../navigation'
import { archivedIds } from './ConversationListLogic'

declare module '../../navigation' {
  interface Routes {
    '/archived': undefined
  }
}

/** What the user has archived. */
export class ArchivedLogic {
  constructor(_: undefined, gone: AbortSignal) {
    makeAutoObservable(this, { shown: computedStruct })
    // Runs on changes only: a page that opens with nothing archived isn't closed by this.
    reaction(
      () => this.shown.length === 0,
      isEmpty => isEmpty && closePage(gone),
      { signal: gone },
    )
  }

  get shown(): string[] {
    return archivedIds()
  }
}
