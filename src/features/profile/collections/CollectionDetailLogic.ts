/*
 * Holds the state of the page for one collection: the collection itself and a paged list of its
 * characters. The list asks the service page by page, while collectionChanged events from other
 * pages replace the collection, refresh the list or close the page. Whether the user owns the
 * collection decides which actions the menu offers. Editing, adding and managing happen on pages
 * opened from here, and their results come back through those events.
 */
import { makeAutoObservable, observableRef } from 'mobx'
import { ask } from '../../../api'
import { characters, collectionChanged } from '../../../characters'
import { track } from '../../../common/track'
import { getCollectionCharacterIds, getCollectionDetail, sendFeedback } from '../../../contract'
import type { CreatorCollectionModel, UserModel } from '../../../models'
import { closePage, open } from '../../../navigation'
import { userManager } from '../../../session'
import { busy, CustomPagingController, showMoreOptions, showReportSheet, usualReasons } from '../../../ui'

interface CollectionDetailArgs {
  collection: CreatorCollectionModel
  creatorId: string
}
declare module '../../../navigation' {
  interface Routes {
    '/collectionDetail': CollectionDetailArgs
  }
}

const pageSize = 20

/** A collection with all its characters. */
export class CollectionDetailLogic {
  collection: CreatorCollectionModel
  readonly list: CustomPagingController<UserModel>
  readonly #creatorId: string

  constructor({ collection, creatorId }: CollectionDetailArgs, gone: AbortSignal) {
    this.collection = collection
    this.#creatorId = creatorId
    const { collectionId } = collection
    this.list = new CustomPagingController(
      async (page = 1, signal) => {
        const answer = await ask(getCollectionDetail, { collectionId, page, pageSize }, { signal })
        if (!answer.result) return answer
        const found = answer.data.characters
        // The length of the raw answer tells whether more may follow: 20 found leads to the next
        // page, 19 ends the list. A last page that happens to be full costs one more request,
        // which finds nothing.
        return { items: characters().receive(found), next: found.length < pageSize ? null : page + 1 }
      },
      gone,
      { id: bot => bot.userId },
    )
    // The collection is observed by reference, so views update when it is replaced, not when one
    // of its fields is written. Binding lets methods be handed over bare, as showMore does with
    // edit, manage and report.
    makeAutoObservable(this, { list: false, collection: observableRef }, { autoBind: true })
    track('CollectionDetailShow', { collection_id: collectionId, source: this.isOwn ? 'self' : 'other_profile' })
    collectionChanged.on(({ collection, deleted, charactersChanged }) => {
      if (collection.collectionId !== collectionId) return
      if (deleted) return closePage(gone)
      // The new title, description and count show at once from the event. The list keeps its own
      // items and is asked for again only if the characters changed.
      this.show(collection)
      if (charactersChanged) void this.list.refresh()
    }, gone)
  }

  get isOwn(): boolean {
    return this.#creatorId === userManager.user.userId
  }

  show(collection: CreatorCollectionModel) {
    this.collection = collection
  }

  async addCharacters() {
    const { collectionId } = this.collection
    const { result, data } = await busy(ask(getCollectionCharacterIds, { collectionId }))
    // If the ids can't be fetched, the characters loaded so far stand in for them, which can be
    // fewer than the collection has.
    const known = result ? data.botIds : this.list.items.map(bot => bot.userId)
    await open('/createCollection', { collection: this.collection, existingCharacterIds: new Set(known) })
  }

  showMore() {
    return showMoreOptions(
      {
        ...(this.isOwn ? { editCollection: this.edit, manageCharacters: this.manage } : { report: this.report }),
      },
      { name: 'CollectionDetailMoreOptions' },
    )
  }

  edit() {
    const { collection } = this
    track('CollectionEditClick', { collection_id: collection.collectionId })
    return open('/editCollection', { collection })
  }

  manage() {
    return open('/manageCollectionCharacters', { collection: this.collection })
  }

  report() {
    return showReportSheet('ReportCollection', 'collection_detail', usualReasons, async (reasons, content) => {
      const complaint = { content, source: 'collection_report', score: 0, creatorId: this.#creatorId, reasons }
      return (await ask(sendFeedback, complaint)).result
    })
  }
}
