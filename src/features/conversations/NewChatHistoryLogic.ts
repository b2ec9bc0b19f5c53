import { computedStruct, makeAutoObservable } from 'mobx'
import { conversations } from '../../messaging'
import { inOrder } from './ConversationListLogic'

declare module '../../navigation' {
  interface Routes {
    '/newChatHistory': undefined
  }
}

/** Characters whom the user has looked at and not talked with. */
export class NewChatHistoryLogic {
  constructor() {
    makeAutoObservable(this, { shown: computedStruct })
  }

  get shown(): string[] {
    return inOrder(conversations().recentlyViewed)
  }
}
