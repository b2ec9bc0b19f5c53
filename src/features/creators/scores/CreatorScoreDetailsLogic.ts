/*
 * Loads the records behind the user's score page by page and tells the wallet that they have been
 * seen. Opening the page also reports an event.
 */
import { makeAutoObservable } from 'mobx'
import { ask } from '../../../api'
import { track } from '../../../common/track'
import { type CreatorScoreDetailModel, getScoreRecords } from '../../../contract'
import { CustomPagingController } from '../../../ui'
import { sawScores } from '../../../wallet'

declare module '../../../navigation' {
  interface Routes {
    '/creatorScoreDetails': undefined
  }
}

const pageSize = 20

/** What the user's score is made of. */
export class CreatorScoreDetailsLogic {
  readonly list: CustomPagingController<CreatorScoreDetailModel>

  constructor(_: undefined, gone: AbortSignal) {
    this.list = new CustomPagingController<CreatorScoreDetailModel>(async (page = 1, signal) => {
      const answer = await ask(getScoreRecords, { page, pageSize }, { signal })
      if (!answer.result) return answer
      const items = answer.data.scoreRecordList
      // Only the first page counts as seeing the scores. The time of its first record is passed
      // on, or 0 if there are no records, and the list doesn't wait for this to finish.
      if (page === 1) void sawScores(items[0]?.createdAt ?? 0)
      // Fewer than 20 records mean the end; a full page leads to the next, even if that turns out
      // to be empty.
      return { items, next: items.length < pageSize ? null : page + 1 }
    }, gone)
    makeAutoObservable(this, {}, { autoBind: true })
    track('CreatorScoreDetailShow')
  }
}
