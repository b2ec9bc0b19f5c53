import { computedStruct, makeAutoObservable, reaction } from 'mobx'
import { conversations } from '../../messaging'
import { closePage } from '../../navigation'
import { inOrder } from './ConversationListLogic'

declare module '../../navigation' {
  interface Routes {
    '/archived': undefined
  }
}

/** The chats that the user has archived. */
export class ArchivedLogic {
  constructor(_: undefined, gone: AbortSignal) {
    makeAutoObservable(this, { shown: computedStruct })
    reaction(
      () => this.shown.length === 0,
      isEmpty => isEmpty && closePage(gone),
      { signal: gone },
    )
  }

  get shown(): string[] {
    return inOrder(conversations().archived)
  }
}
