/*
 * Holds the search field's text and the paged list of collections found for it. Typing changes the
 * text alone; submitting copies it into the keyword and restarts the list, whose loader reads the
 * keyword. Changes made to collections elsewhere are worked into the loaded list without a new
 * request.
 */
import { makeAutoObservable } from 'mobx'
import { ask } from '../../../api'
import { changedIn, collectionChanged } from '../../../characters'
import { getCollections } from '../../../contract'
import type { CreatorCollectionModel } from '../../../models'
import { CustomPagingController } from '../../../ui'

declare module '../../../navigation' {
  interface Routes {
    '/collectionSearch': undefined
  }
}

const pageSize = 20
const longestSearch = 30

/** Finds the user's own collections by name. */
export class CollectionSearchLogic {
  text = ''
  /** What was searched for. Empty before the first search. */
  keyword = ''
  readonly list: CustomPagingController<CreatorCollectionModel>

  constructor(_: undefined, gone: AbortSignal) {
    this.list = new CustomPagingController(
      async (page = 1, signal) => {
        // Uses the keyword, not the text, so later pages still belong to the same search while the
        // user types on.
        const answer = await ask(getCollections, { page, pageSize, keyword: this.keyword }, { signal })
        if (!answer.result) return answer
        const { list } = answer.data
        return { items: list, next: list.length < pageSize ? null : page + 1 }
      },
      gone,
      { id: collection => collection.collectionId },
    )
    makeAutoObservable(this, { list: false }, { autoBind: true })
    collectionChanged.on(change => this.list.change(collections => changedIn(collections, change)), gone)
  }

  type(text: string) {
    // Spreading cuts by code points, so an emoji made of a surrogate pair isn't split at the
    // limit.
    this.text = [...text].slice(0, longestSearch).join('')
    // An emptied field leaves the results at once, while any other edit keeps them until the next
    // search.
    if (!this.text) this.keyword = ''
  }

  search() {
    const keyword = this.text.trim()
    if (!keyword) return
    this.text = keyword
    // Must be set before the restart, because the loader reads it when it asks.
    this.keyword = keyword
    void this.list.restart()
  }
}
