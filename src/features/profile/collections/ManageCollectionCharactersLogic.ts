/*
 * Lets the user reorder and remove the characters of a collection. Moves change just the local
 * list until they are saved, while a removal goes to the service as soon as it is confirmed. The
 * order known from the service is kept beside the list, and comparing the two yields the moves to
 * send and tells whether leaving would lose any. Both kinds of change are announced through
 * collectionChanged once the service accepts them.
 */
import { makeAutoObservable, observable } from 'mobx'
import { ask } from '../../../api'
import { characters, collectionChanged } from '../../../characters'
import { movesBetween } from '../../../common/moves'
import { track } from '../../../common/track'
import { getCollectionDetail, removeCollectionCharacters, sortCollectionCharacters } from '../../../contract'
import { t } from '../../../i18n'
import type { CreatorCollectionModel, UserModel } from '../../../models'
import { beforeBack, closePage } from '../../../navigation'
import { busy, CustomPagingController, confirm, toast } from '../../../ui'

interface ManageCollectionCharactersArgs {
  collection: CreatorCollectionModel
}
declare module '../../../navigation' {
  interface Routes {
    '/manageCollectionCharacters': ManageCollectionCharactersArgs
  }
}

const pageSize = 100

/** Puts the characters of a collection in order, and removes some. */
export class ManageCollectionCharactersLogic {
  collection: CreatorCollectionModel
  readonly chosen = observable.set<string>()
  /**
   * The mark for a next page is merely true, since the loader works out the page number itself.
   */
  readonly list: CustomPagingController<UserModel, true>
  /** The order as the service knows it, as far as it was loaded. */
  #order: string[] = []
  readonly #gone: AbortSignal

  constructor({ collection }: ManageCollectionCharactersArgs, gone: AbortSignal) {
    this.collection = collection
    this.#gone = gone
    this.list = new CustomPagingController<UserModel, true>((_, signal) => this.#load(signal), gone, {
      id: bot => bot.userId,
    })
    makeAutoObservable(this, { list: false, chosen: false }, { autoBind: true })
    track('CollectionManageShow', { collection_id: collection.collectionId })
    // Leaving is free while nothing was moved; otherwise the user has to agree to drop the new
    // order.
    beforeBack(gone, () => !this.isMoved || confirm({ title: t('discardChangesQuestion'), confirm: t('discard') }))
  }

  get isMoved(): boolean {
    return this.#moves.length > 0
  }

  toggle({ userId }: UserModel) {
    // Deleting tells whether the id was there, so one call both tests and takes out.
    if (!this.chosen.delete(userId)) this.chosen.add(userId)
  }

  move(from: number, to: number) {
    // The second index is the place in the finished list. Moving 0 to 2 in A, B, C, D first gives
    // B, C, D and then B, C, A, D. The copies leave the original array as it was, so the moved
    // character can still be read from it.
    this.list.change(bots => bots.toSpliced(from, 1).toSpliced(to, 0, bots[from]!))
  }

  async remove() {
    // Copied before the question is asked, so the request and the clean-up afterwards use the same
    // ids.
    const characterIds = [...this.chosen]
    const { collectionId } = this.collection
    track('CollectionCharRemove', { collection_id: collectionId, count: characterIds.length })
    const question = { name: 'removeCollectionCharacters', text: t('removeFromCollectionQuestion') }
    if (!(await confirm({ ...question, confirm: t('remove'), danger: true }))) return
    const { result, errorMsg } = await busy(ask(removeCollectionCharacters, { collectionId, characterIds }))
    if (!result) return toast.refused(errorMsg)
    this.removed(characterIds)
  }

  removed(ids: string[]) {
    // The known order must lose the same ids as the list; otherwise a removal would count as a
    // difference in order.
    this.#order = this.#order.filter(id => !ids.includes(id))
    this.list.change(bots => bots.filter(bot => !ids.includes(bot.userId)))
    this.chosen.clear()
    const characterCount = Math.max(this.collection.characterCount - ids.length, 0)
    this.#changed({ ...this.collection, characterCount, characters: [...this.list.items] })
  }

  async save() {
    const { collectionId } = this.collection
    track('CollectionSaveOrder', { collection_id: collectionId })
    // An unchanged order sends nothing, and the page just closes.
    if (this.isMoved) {
      const { result, errorMsg } = await busy(ask(sortCollectionCharacters, { collectionId, sort: this.#sort }))
      // The page stays open and keeps the new order for another try.
      if (!result) return toast.refused(errorMsg, t('saveFailed'))
      this.#changed({ ...this.collection, characters: [...this.list.items] })
      toast.success(t('collectionSaved'))
    }
    closePage(this.#gone)
  }

  get #moves() {
    return movesBetween(
      this.#order,
      this.list.items.map(bot => bot.userId),
    )
  }

  /** Those who stay are named with their place. */
  get #sort() {
    // The seq values are those the characters were loaded with, not their present places in the
    // list.
    const seqOf = new Map(this.list.items.map(bot => [bot.userId, bot.seq]))
    return this.#moves.map(move =>
      move.map((botId, i) => {
        // The first and last entries of a move are the neighbours that stay. For a move of a, x,
        // b, the entries a and b carry their seq, and x, which moved, gets null. An entry without
        // an id gets null too.
        const stays = botId !== null && (i === 0 || i === move.length - 1)
        return { seq: stays ? (seqOf.get(botId) ?? null) : null, botId }
      }),
    )
  }

  #changed(collection: CreatorCollectionModel) {
    this.collection = collection
    collectionChanged.emit({ collection, charactersChanged: true })
  }

  /** Asks by the number of characters, since some may have been removed. */
  async #load(signal: AbortSignal) {
    const { collectionId } = this.collection
    // With 200 loaded and 30 removed, 170 remain, which gives page 2 again. The service's later
    // characters have moved up by 30, so going on to page 3 would skip those that slid into page
    // 2.
    const page = Math.floor(this.#order.length / pageSize) + 1
    const answer = await ask(getCollectionDetail, { collectionId, page, pageSize }, { signal })
    if (!answer.result) return answer
    const found = answer.data.characters
    // A page asked for again brings ids that are known already; the set keeps each at its first
    // place.
    this.#order = [...new Set([...this.#order, ...found.map(bot => bot.userId)])]
    return { items: characters().receive(found), next: found.length < pageSize ? null : (true as const) }
  }
}
