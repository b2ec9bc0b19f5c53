/*
 * Lists the user's transactions page by page, all of them or just one direction. Each filter gets
 * a controller of its own, so pages of different filters never mix in one list.
 */
import { makeAutoObservable, observableRef } from 'mobx'
import { ask } from '../../api'
import { getTransactions, type TransactionModel } from '../../contract'
import { CustomPagingController } from '../../ui'

declare module '../../navigation' {
  interface Routes {
    '/transactions': undefined
  }
}

export type TransactionFilter = 'all' | 'added' | 'used'

const pageSize = 50

/** Where the user's gems came from, and where they went. */
export class TransactionsLogic {
  filter: TransactionFilter = 'all'
  list: CustomPagingController<TransactionModel>
  readonly #gone: AbortSignal

  constructor(_: undefined, gone: AbortSignal) {
    this.#gone = gone
    // `#listOf` hands `#gone` to the controller, so that has to be set before.
    this.list = this.#listOf('all')
    makeAutoObservable(this, { list: observableRef }, { autoBind: true })
  }

  onTapFilter(filter: TransactionFilter) {
    if (filter === this.filter) return
    this.filter = filter
    this.list = this.#listOf(filter)
  }

  #listOf(shown: TransactionFilter) {
    const filter = shown === 'all' ? '' : shown
    return new CustomPagingController<TransactionModel>(async (page = 1, signal) => {
      const answer = await ask(getTransactions, { page, pageSize, filter }, { signal })
      const { list: items } = answer.data
      // A page that isn't full is the last: 50 items lead to the next page, 37 end the list. If
      // the last page happens to be full, an empty one follows.
      return answer.result ? { items, next: items.length < pageSize ? null : page + 1 } : answer
    }, this.#gone)
  }
}
