import { computedStruct, makeAutoObservable } from 'mobx'
import { conversations } from '../../messaging'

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
    return conversations().recentlyViewed.map(({ conversationId }) => conversationId)
  }
}
