/*
 * Holds a past event handed over by the page that opened it and loads its characters page by page.
 * It also finds a contest that is still open, to offer to those who look at an event without
 * entries.
 */
import { makeAutoObservable, observableRef } from 'mobx'
import { ask } from '../../../api'
import { characters, contests, isOpen } from '../../../characters'
import { getEventCharacters } from '../../../contract'
import type { EventCollectionModel, ThemeCreationConfigModel, UserModel } from '../../../models'
import { CustomPagingController } from '../../../ui'

interface PastEventDetailArgs {
  event: EventCollectionModel
}
declare module '../../../navigation' {
  interface Routes {
    '/pastEventDetail': PastEventDetailArgs
  }
}

/** A contest that is over, with everybody who took part. */
export class PastEventDetailLogic {
  readonly event: EventCollectionModel
  readonly list: CustomPagingController<UserModel>

  constructor({ event }: PastEventDetailArgs, gone: AbortSignal) {
    this.event = event
    this.list = new CustomPagingController(
      async (cursor = 1, signal) => {
        // The first page is asked for with cursor 1, the default above. A failed answer is handed
        // on as it is.
        const answer = await ask(getEventCharacters, { configId: event.id, cursor, pageSize: 20 }, { signal })
        if (!answer.result) return answer
        const { list, hasMore, nextCursor } = answer.data
        // A cursor that doesn't move ends the list: if page 3 names 3 as the next, going on would
        // load the same characters again and again.
        return { items: characters().receive(list), next: hasMore && nextCursor !== cursor ? nextCursor : null }
      },
      gone,
      { id: bot => bot.userId },
    )
    makeAutoObservable(this, { event: observableRef, list: false })
  }

  /** The one that can be entered now. */
  get next(): ThemeCreationConfigModel | undefined {
    // With several open contests, the first in the list is taken.
    return contests().all.find(isOpen)
  }
}
