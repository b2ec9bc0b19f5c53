/*
 * Loads the events that are over in numbered pages, starting with 1, and hands them to a paging
 * controller.
 */
import { ask } from '../../../api'
import { getPastEvents } from '../../../contract'
import type { EventCollectionModel } from '../../../models'
import { CustomPagingController } from '../../../ui'

declare module '../../../navigation' {
  interface Routes {
    '/pastEvents': undefined
  }
}

const pageSize = 20

/** The contests that are over. */
export class PastEventsLogic {
  readonly events: CustomPagingController<EventCollectionModel>

  constructor(_: undefined, gone: AbortSignal) {
    this.events = new CustomPagingController(
      async (page = 1, signal) => {
        const answer = await ask(getPastEvents, { page, pageSize }, { signal })
        if (!answer.result) return answer
        const { themeUgcConfigList: items, total } = answer.data
        // With a total of 45, page 2 covers 40 and leads to 3, while page 3 covers 60 and ends the
        // list. An empty page ends it too, whatever the total says.
        return { items, next: items.length && total > page * pageSize ? page + 1 : null }
      },
      gone,
      { id: event => event.id },
    )
  }
}
