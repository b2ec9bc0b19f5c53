/*
 * Provides the creators of the last level page by page and opens the characters of the one tapped.
 * The paging itself is left to CustomPagingController, which gets a function that fetches one page
 * and says which comes next.
 */
import { makeAutoObservable } from 'mobx'
import { ask } from '../../../api'
import { getMaxLevelCreators, type MaxLevelCreatorModel } from '../../../contract'
import { open } from '../../../navigation'
import { CustomPagingController } from '../../../ui'

declare module '../../../navigation' {
  interface Routes {
    '/maxCreatorList': undefined
  }
}

const pageSize = 10

/** The creators who have reached the last level. */
export class MaxCreatorListLogic {
  readonly list: CustomPagingController<MaxLevelCreatorModel>

  constructor(_: undefined, gone: AbortSignal) {
    this.list = new CustomPagingController<MaxLevelCreatorModel>(
      async (page = 1, signal) => {
        // A failed answer is handed back as it is, so the controller can tell it from a page of
        // items.
        const answer = await ask(getMaxLevelCreators, { page, pageSize }, { signal })
        if (!answer.result) return answer
        const items = answer.data.maxLevelCreatorList
        // A page that isn't full is the last: 7 items end the list, 10 lead to page + 1. If the
        // total is a multiple of 10, one more request brings an empty page and ends it.
        return { items, next: items.length < pageSize ? null : page + 1 }
      },
      gone,
      { id: creator => creator.userId },
    )
    // Comes after list is assigned, and binds openCreator, which the page takes out of the logic.
    makeAutoObservable(this, {}, { autoBind: true })
  }

  openCreator({ userId: creatorId, name: creatorName }: MaxLevelCreatorModel) {
    void open('/allBotByCreator', { from: 'lv10_creators', creatorId, creatorName })
  }
}
