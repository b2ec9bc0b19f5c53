/*
 * Edits a draft of a collection's title, description and visibility, or deletes the collection.
 * The draft is kept apart from the collection it came from, so leaving without saving changes
 * nothing elsewhere. Once the service accepts a save or a deletion, collectionChanged tells the
 * other pages, which update themselves from the event.
 */
import { makeAutoObservable, observableRef } from 'mobx'
import { ask } from '../../../api'
import { collectionChanged } from '../../../characters'
import { track } from '../../../common/track'
import { deleteCollection, updateCollection } from '../../../contract'
import { t } from '../../../i18n'
import type { CreatorCollectionModel } from '../../../models'
import { closePage } from '../../../navigation'
import { busy, confirm, toast } from '../../../ui'
import type { CollectionAbout } from './CollectionFields'

interface EditCollectionArgs {
  collection: CreatorCollectionModel
}
declare module '../../../navigation' {
  interface Routes {
    '/editCollection': EditCollectionArgs
  }
}

/** Changes what a collection is called, or deletes it. */
export class EditCollectionLogic {
  about: CollectionAbout
  /**
   * The collection as it was when the page opened. It supplies the id and the fields that this
   * page doesn't edit.
   */
  readonly #collection: CreatorCollectionModel
  readonly #gone: AbortSignal

  constructor({ collection }: EditCollectionArgs, gone: AbortSignal) {
    this.#collection = collection
    this.#gone = gone
    const { title, description, public: isPublic } = collection
    this.about = { title, description, public: isPublic }
    makeAutoObservable(this, { about: observableRef }, { autoBind: true })
  }

  get canSave(): boolean {
    // A title of spaces alone doesn't count, as saving would trim it to nothing.
    return this.about.title.trim() !== ''
  }

  change(values: Partial<CollectionAbout>) {
    // Replaces the draft instead of writing into it, because it is observed by reference.
    this.about = { ...this.about, ...values }
  }

  async save() {
    const { collectionId } = this.#collection
    const { title, description, public: isPublic } = this.about
    // The same trimmed values go into the request and the event, so other pages show what was
    // sent.
    const about = { title: title.trim(), description: description.trim(), public: isPublic }
    const { result, errorMsg } = await busy(ask(updateCollection, { collectionId, ...about }))
    // The page stays open with the draft, so the user can try again.
    if (!result) return toast.refused(errorMsg, t('saveFailed'))
    track('CollectionEditSuccess')
    // The event doesn't say that characters changed, so an open collection page takes over the new
    // title without loading its list again.
    collectionChanged.emit({ collection: { ...this.#collection, ...about } })
    closePage(this.#gone)
    toast.success(t('collectionSaved'))
  }

  async delete() {
    track('CollectionDeleteClick')
    const question = { name: 'DeleteCollectionDialog', text: t('deleteCollectionQuestion'), confirm: t('delete') }
    // Nothing is sent before the user agrees. The click and the agreement are tracked apart.
    if (!(await confirm({ ...question, danger: true }))) return
    track('CollectionDeleteConfirm')
    const { result, errorMsg } = await busy(ask(deleteCollection, { collectionId: this.#collection.collectionId }))
    if (!result) return toast.refused(errorMsg)
    track('CollectionDeleteSuccess')
    // Its page closes, too, with everything above it.
    collectionChanged.emit({ collection: this.#collection, deleted: true })
    toast.success(t('collectionDeleted'))
  }
}
