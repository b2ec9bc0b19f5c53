/*
 * Drives one page with two uses: without arguments it creates a collection, first its title and
 * description, then its characters; with arguments it goes straight to choosing characters for an
 * existing collection. Chosen ids gather in a set that outlives filter changes, and the room left
 * under the configured limit governs what can be added to it. Submitting sends the set to the
 * service, announces the result through collectionChanged and closes the page. After a failure the
 * page stays open with the choices intact.
 */
import { makeAutoObservable, observable, observableRef } from 'mobx'
import { ask } from '../../../api'
import { characters, collectionChanged, ownCharacterChanged } from '../../../characters'
import { track } from '../../../common/track'
import { addCollectionCharacters, createCollection, listOwnCharacters } from '../../../contract'
import { t } from '../../../i18n'
import type { CreatorCollectionModel, UserModel } from '../../../models'
import { beforeBack, closePage } from '../../../navigation'
import { appConfig } from '../../../session'
import { busy, CustomPagingController, toast } from '../../../ui'
import type { CollectionAbout } from './CollectionFields'

/**
 * Whether these are given decides between adding and creating throughout the class.
 */
interface AddToCollectionArgs {
  collection: CreatorCollectionModel
  /**
   * These characters can't be chosen again, and they count towards the limit.
   */
  existingCharacterIds: ReadonlySet<string>
}
declare module '../../../navigation' {
  interface Routes {
    '/createCollection': AddToCollectionArgs | undefined
  }
}

const pageSize = 20
/** How the service calls lists of featured characters. */
const featured = 3

/** Creates a collection in two steps, or adds characters to one. */
export class CreateCollectionLogic {
  step: 'about' | 'characters'
  about: CollectionAbout = { title: '', description: '', public: 1 }
  filter: 'all' | 'feature' = 'all'
  /**
   * Holds ids rather than characters, so a choice lasts when the filter hides the character or the
   * list is loaded again.
   */
  readonly chosen = observable.set<string>()
  /** The user's own characters. */
  readonly list: CustomPagingController<UserModel>
  readonly #args: AddToCollectionArgs | undefined
  readonly #gone: AbortSignal
  /**
   * Made once for the page, so trying again after a failed creation sends the same operation id.
   */
  readonly #attempt = crypto.randomUUID()

  constructor(args: AddToCollectionArgs | undefined, gone: AbortSignal) {
    this.#args = args
    this.#gone = gone
    this.step = args ? 'characters' : 'about'
    this.list = new CustomPagingController(
      async (page = 1, signal) => {
        // The other filter sends no visibility at all.
        const visibility = this.filter === 'feature' ? featured : undefined
        const answer = await ask(listOwnCharacters, { page, pageSize, visibility, sortType: 2 }, { signal })
        if (!answer.result) return answer
        const { list } = answer.data
        return { items: characters().receive(list), next: list.length < pageSize ? null : page + 1 }
      },
      gone,
      { id: bot => bot.userId },
    )
    makeAutoObservable(this, { list: false, chosen: false, about: observableRef }, { autoBind: true })
    ownCharacterChanged.on(() => void this.list.refresh(), gone)
    track(args ? 'CollectionAddCharPageShow' : 'CollectionCreatePageShow')
    beforeBack(gone, () => {
      // Has to be worked out before show changes the step. Going back from the characters of a new
      // collection returns to the first step and keeps the page; in the first step, or when
      // adding, the page may close.
      const leaves = !!args || this.step === 'about'
      this.show('about')
      return leaves
    })
  }

  get canContinue(): boolean {
    return this.about.title.trim() !== ''
  }

  isThere(bot: UserModel): boolean {
    return this.#args?.existingCharacterIds.has(bot.userId) ?? false
  }

  change(values: Partial<CollectionAbout>) {
    // Reports when typing starts in an empty field, not each letter. Clearing the field and typing
    // again reports once more.
    if (values.title !== undefined && !this.about.title) track('CollectionTitleEdit')
    if (values.description !== undefined && !this.about.description) track('CollectionDescEdit')
    // A new object is needed, because it is observed by reference.
    this.about = { ...this.about, ...values }
  }

  continue() {
    track('CollectionContinueClick')
    track('CollectionAddCharPageShow')
    this.show('characters')
  }

  show(step: typeof this.step) {
    // When adding to a collection there is no first step, so any request for it ends up at the
    // characters.
    this.step = this.#args ? 'characters' : step
  }

  select(filter: typeof this.filter) {
    if (filter === this.filter) return
    track('CollectionCharFilterClick', { type: filter })
    // Set before the restart, because the loader reads the filter.
    this.filter = filter
    void this.list.restart()
  }

  toggle(bot: UserModel) {
    if (this.isThere(bot)) return
    const { userId } = bot
    const isChosen = this.chosen.has(userId)
    track('CollectionCharSelect', { action: isChosen ? 'deselect' : 'select', bot_id: userId })
    // Taking a character out works even when the limit is reached; putting one in needs room.
    if (isChosen) this.chosen.delete(userId)
    else if (this.#room > 0) this.chosen.add(userId)
    else this.#tellLimit()
  }

  /** Chooses all characters that are shown, or none if they are chosen already. */
  toggleAll() {
    const others = this.list.items.filter(bot => !this.isThere(bot) && !this.chosen.has(bot.userId))
    // Empties the whole set, including characters chosen under the other filter.
    if (!others.length) return this.chosen.clear()
    if (others.length > this.#room) this.#tellLimit()
    // With room for 3 and 5 left to choose, the limit is told and the first 3 are added. Room is
    // negative if the collection already exceeds the limit, and slice(0, -2) would then take
    // nearly everyone, hence the floor of 0. The slice is taken before the loop, so the shrinking
    // room doesn't cut it short.
    for (const bot of others.slice(0, Math.max(this.#room, 0))) this.chosen.add(bot.userId)
  }

  async submit() {
    const done = this.#args ? await this.#add(this.#args.collection) : await this.#create()
    if (done) closePage(this.#gone)
  }

  async #add(collection: CreatorCollectionModel): Promise<boolean> {
    const characterIds = [...this.chosen]
    track('CollectionAddCharDone', { count: characterIds.length })
    const { collectionId, characterCount } = collection
    const { result, errorMsg } = await busy(ask(addCollectionCharacters, { collectionId, characterIds }))
    if (!result) {
      toast.refused(errorMsg)
      return false
    }
    // Hides the imported function of the same name within this method.
    const characters = [...collection.characters, ...this.list.items.filter(({ userId }) => this.chosen.has(userId))]
    // The count grows by the number of ids sent: 12 characters and 3 chosen give 15.
    const added = { ...collection, characters, characterCount: characterCount + characterIds.length }
    collectionChanged.emit({ collection: added, charactersChanged: true })
    return true
  }

  async #create(): Promise<boolean> {
    track('CollectionCreateStart')
    const { title, description } = this.about
    // Trimmed for the request alone, so the fields keep what was typed if the creation fails.
    const about = { ...this.about, title: title.trim(), description: description.trim() }
    const request = { operationId: this.#attempt, ...about, characterIds: [...this.chosen] }
    const { result, data, errorMsg } = await busy(ask(createCollection, request))
    if (!result) {
      track('CollectionCreateFail', { reason: errorMsg })
      toast.refused(errorMsg)
      return false
    }
    track('CollectionCreateSuccess', { collection_id: data.collectionId })
    collectionChanged.emit({ collection: data, created: true })
    toast.success(t('collectionCreated'))
    return true
  }

  get #most(): number {
    return appConfig().maxCollectionBotCount
  }

  /** How many more characters there is room for. */
  get #room(): number {
    // With a limit of 50, 40 characters there already and 4 chosen, 6 are left. When creating,
    // nothing is there yet.
    return this.#most - (this.#args?.existingCharacterIds.size ?? 0) - this.chosen.size
  }

  #tellLimit() {
    toast.warn(t('collectionLimit', this.#most))
  }
}
