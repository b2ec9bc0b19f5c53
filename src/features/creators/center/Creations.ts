/*
 * Holds the user's own characters, stories and collections, and which of them are on show.
 * Characters have one paged list per kind, so switching back to a kind finds its pages still
 * there. Lists load with the order chosen at that moment, and a list loaded in another order
 * restarts when it is shown. Events from other pages are worked into the lists directly, until the
 * gone signal ends the subscriptions.
 */
import { makeAutoObservable } from 'mobx'
import { ask } from '../../../api'
import { changedIn, characters, collectionChanged, ownCharacterChanged, ownCharacterGone } from '../../../characters'
import { track } from '../../../common/track'
import { getCollections, listOwnCharacters } from '../../../contract'
import { type CreatorCollectionModel, CustomBotStatus, type UserModel } from '../../../models'
import { open } from '../../../navigation'
import { OwnStories } from '../../../stories'
import { CustomPagingController } from '../../../ui'

const pageSize = 20

/** Who can see the characters, as the service calls it. */
export const kinds = {
  all: undefined,
  featured: 3,
  public: CustomBotStatus.Public,
  unlisted: CustomBotStatus.Unlisted,
  private: CustomBotStatus.Private,
} as const
export type Kind = keyof typeof kinds

export const orders = {
  latestUpdate: 2,
  earliestUpdate: 1,
  mostMessages: 4,
  fewestMessages: 3,
  latestCreate: 6,
  earliestCreate: 5,
} as const
export type Order = keyof typeof orders

export type Segment = 'characters' | 'stories' | 'collections'

/** The characters, stories and collections that the user has made. */
export class Creations {
  segment: Segment = 'characters'
  kind: Kind = 'all'
  order: Order = 'latestUpdate'
  readonly stories: OwnStories
  readonly collections: CustomPagingController<CreatorCollectionModel>
  /**
   * Not observable, which is fine as the record is never replaced: the characters getter reacts to
   * kind.
   */
  readonly #lists: Record<Kind, CustomPagingController<UserModel>>
  /** In which order each list was loaded. */
  readonly #loadedIn = new Map<Kind, Order>()

  constructor(gone: AbortSignal) {
    const listOf = (kind: Kind) =>
      new CustomPagingController<UserModel>(
        async (page = 1, signal) => {
          const { order } = this
          // Noted before the request, so that a change of order while it is under way is noticed
          // and restarts the list.
          this.#loadedIn.set(kind, order)
          const wish = { page, pageSize, visibility: kinds[kind], sortType: orders[order] }
          const answer = await ask(listOwnCharacters, wish, { signal })
          if (!answer.result) return answer
          const items = characters().receive(answer.data.list)
          // A short page is the last one: 20 items on page 1 lead to page 2, while 7 end the list.
          // If the total is exactly 20, page 2 comes back empty and ends it.
          return { items, next: items.length < pageSize ? null : page + 1 }
        },
        gone,
        { id: bot => bot.userId },
      )
    this.#lists = {
      all: listOf('all'),
      featured: listOf('featured'),
      public: listOf('public'),
      unlisted: listOf('unlisted'),
      private: listOf('private'),
    }
    this.stories = new OwnStories(gone)
    this.collections = new CustomPagingController<CreatorCollectionModel>(
      async (page = 1, signal) => {
        const answer = await ask(getCollections, { page, pageSize }, { signal })
        if (!answer.result) return answer
        const { list } = answer.data
        return { items: list, next: list.length < pageSize ? null : page + 1 }
      },
      gone,
      { id: collection => collection.collectionId },
    )
    // Binding lets views pass methods such as create straight to onClick.
    makeAutoObservable(this, {}, { autoBind: true })
    // Subscribed last, since the handlers need the lists to exist.
    ownCharacterChanged.on(bot => this.#follow(bot), gone)
    ownCharacterGone.on(botId => this.#remove(botId, Object.keys(kinds) as Kind[]), gone)
    collectionChanged.on(change => this.collections.change(all => changedIn(all, change)), gone)
  }

  get characters(): CustomPagingController<UserModel> {
    return this.#lists[this.kind]
  }

  showSegment(segment: Segment) {
    this.segment = segment
    if (segment === 'collections') track('CollectionTabClick')
  }

  showKind(kind: Kind) {
    this.kind = kind
    this.#sort()
  }

  sortBy(order: Order) {
    this.order = order
    this.#sort()
  }

  refresh(): Promise<boolean> {
    const lists = { characters: this.characters, stories: this.stories.list, collections: this.collections }
    return lists[this.segment].refresh()
  }

  create() {
    // Names the button that was used: with no characters in the private list, the page opens from
    // 'create_new_private'.
    const source = this.characters.items.length ? 'float' : 'new'
    void open('/createBot', { from: `create_${source}_${this.kind}` })
  }

  createCollection() {
    track('CollectionCreateClick')
    void open('/createCollection')
  }

  /** A list that was loaded in another order begins anew. */
  #sort() {
    // A kind that was never loaded has no entry and needs no restart, because its first load reads
    // the present order anyway.
    const loadedIn = this.#loadedIn.get(this.kind)
    if (loadedIn && loadedIn !== this.order) void this.characters.restart()
  }

  /** What was changed comes first, in the lists where it belongs. */
  #follow(bot: UserModel) {
    // These are the lists the character no longer belongs to. One that turns from public to
    // private leaves 'public' and 'unlisted', then comes first in 'all' and 'private'.
    const open = (['public', 'unlisted', 'private'] as const).filter(kind => kinds[kind] !== bot.visibility)
    this.#remove(bot.userId, open)
    // The older copy is filtered out as the new one goes in front, so an id never stands twice in
    // a list.
    for (const kind of Object.keys(kinds) as Kind[])
      if (kind === 'all' || kinds[kind] === bot.visibility)
        this.#lists[kind].change(bots => [bot, ...bots.filter(other => other.userId !== bot.userId)])
  }

  #remove(botId: string, from: Kind[]) {
    for (const kind of from) this.#lists[kind].change(bots => bots.filter(other => other.userId !== botId))
  }
}
