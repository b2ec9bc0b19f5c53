import { computedStruct, makeAutoObservable } from 'mobx'
import { conversations } from '../../messaging'
import { inOrder } from './ConversationListLogic'

declare module '../../navigation' {
  interface Routes {
    '/newChatHistory': undefined
  }
}

/** Characters that the user has viewed but not written to. */
export class NewChatHistoryLogic {
  constructor() {
    makeAutoObservable(this, { shown: computedStruct })
  }

  get shown(): string[] {
    return inOrder(conversations().recentlyViewed)
  }
}
