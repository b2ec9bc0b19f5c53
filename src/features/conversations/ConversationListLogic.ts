/*
 * Decides which rows the conversation list shows, and in which order. Chats, folders and notices
 * are all reduced to entries of an id and a time, sorted by one comparison, and handed on as bare
 * ids, which the cells look up again. `ConversationListLogic` adds the filter, the search and the
 * refresh when the tab is shown. The lists are computed from the shared stores, so pinning or
 * archiving rearranges them without a call to this class.
 */
import { computedStruct, makeAutoObservable, reaction } from 'mobx'
import { characters } from '../../characters'
import { log } from '../../common/log'
import { track } from '../../common/track'
import type { TextKey } from '../../i18n'
import { messageDatabase } from '../../messages'
import { archivedConversation, chatHistory, conversations, noticeFeeds, pinnedConversation } from '../../messaging'
import { type ConversationModel, displayName, isCustom, type UserModel } from '../../models'
import { shownTab, undoByBack } from '../../navigation'

export type ConversationsType = 'All' | 'Customized' | 'Novel'

/** List entries that stand for several conversations, or for notices. */
export const recentlyViewed = 'recently_viewed'
/**
 * Folder ids share one space with those of chats and notices, as pins are looked up under them
 * too.
 */
export const archived = 'archived'
export const isNoticeEntry = (id: string): id is keyof typeof noticeFeeds => id in noticeFeeds

const tips = [
  'backToYourChat',
  'keepTheConversationGoing',
  'sendAQuickHello',
  'sayHelloAgain',
  'chatAgain',
  'pickItBackUp',
  'continueTheConversation',
  'resumeYourChat',
  'jumpBackIn',
  'continueYourChat',
  'pickUpWhereYouLeftOff',
  'sayHiQuestion',
  'startTheConversation',
] as const satisfies TextKey[]
/**
 * `Math.random` stays below 1, so the index stays within the list: 0.5 of 13 tips gives 6.5, hence
 * the tip at index 6.
 */
const anyTip = () => tips[Math.floor(Math.random() * tips.length)]!

/** The ids of conversations in display order: pinned ones first, then the newest. */
export const inOrder = (entries: readonly ConversationModel[]): string[] => sorted(entries.map(entryOf))

/** All that the user has archived, in the same order. */
export const archivedIds = (): string[] => sorted(archivedEntries())

interface Entry {
  id: string
  time: number
}

/** The user's chats, with search and filters. */
export class ConversationListLogic {
  selectedType: ConversationsType = 'All'
  isSearching = false
  query = ''
  /** A random teaser for the recently viewed characters. */
  recentlyViewedTip = anyTip()

  constructor(_: undefined, gone: AbortSignal) {
    // `autoBind` has to come first, as `closeSearch` is handed over without its object on the next
    // line. `computedStruct` keeps lists with equal ids from causing a redraw.
    makeAutoObservable(this, { shown: computedStruct }, { autoBind: true })
    undoByBack(() => Number(this.isSearching && shownTab() === 'message'), this.closeSearch, gone)
    // Other devices may have gone on meanwhile.
    reaction(shownTab, tab => tab === 'message' && void this.refresh(), { signal: gone, fireImmediately: true })
  }

  /** The ids of the visible rows, in order. */
  get shown(): string[] {
    // A search covers the chats of the chosen type only, without folders or notices.
    if (this.isSearching) return this.#found
    return sorted([...this.#ofType.map(entryOf), ...(this.selectedType === 'All' ? this.#folders : [])])
  }

  /** Chats from other devices may still be loading, so an empty list isn't always final. */
  get state(): 'loading' | 'unreadable' | 'failed' | 'ready' {
    // The order of the checks matters. Unreadable storage wins over everything; then any chat at
    // all is enough for `ready`, even if the history failed. Only an empty list waits for both the
    // device and the history before it is called failed or truly empty.
    const { failed, isLoaded, isComplete, all } = conversations()
    if (failed) return 'unreadable'
    const { outcome } = chatHistory()
    if (isLoaded && all.length > 0) return 'ready'
    if (!isLoaded || !isComplete || !outcome) return 'loading'
    return outcome === 'failed' ? 'failed' : 'ready'
  }

  /** Tries again to open the messages on the device. */
  async reopen() {
    if (messageDatabase().failed) messageDatabase().open()
    await conversations().load()
  }

  /**
   * Failures are logged and returned as false, so the constructor can ignore the promise without
   * leaving a rejection unhandled.
   */
  async refresh(): Promise<boolean> {
    try {
      await chatHistory().run()
      return true
    } catch (error) {
      log.warning('the conversations are not up to date', 'CONV_LIST_LOGIC', error)
      return false
    }
  }

  openSearch() {
    track('MessageSearchClick')
    this.isSearching = true
  }

  closeSearch() {
    this.isSearching = false
    this.query = ''
  }

  search(query: string) {
    this.query = query
  }

  select(type: ConversationsType) {
    this.selectedType = type
  }

  pickRecentlyViewedTip() {
    this.recentlyViewedTip = anyTip()
  }

  get #ofType(): ConversationModel[] {
    const { visible } = conversations()
    if (this.selectedType === 'All') return visible
    const isOfType = this.selectedType === 'Novel' ? (bot: UserModel) => bot.novelId !== '' : isCustom
    return visible.filter(({ conversationId }) => {
      // A character that isn't known yet can't be matched to a type, so its chat appears under
      // `All` only.
      const bot = characters().get(conversationId)
      return bot && isOfType(bot)
    })
  }

  get #folders(): Entry[] {
    // A folder takes the time of its newest entry, and has no row when it is empty.
    const folderOf = (id: string, entries: Entry[]) =>
      entries.length ? [{ id, time: Math.max(...entries.map(({ time }) => time)) }] : []
    return [
      ...folderOf(recentlyViewed, conversations().recentlyViewed.map(entryOf)),
      ...folderOf(archived, archivedEntries()),
      ...noticesThat(id => !archivedConversation.get(id)),
    ]
  }

  /** Sorted by relevance. */
  get #found(): string[] {
    // An empty query scores 0 for every chat, which leaves the usual order.
    const query = this.query.trim().toLowerCase()
    return this.#ofType
      .map(conversation => ({ ...entryOf(conversation), score: matchOf(nameOf(conversation), query) }))
      .filter(({ score }) => score !== null)
      .sort((a, b) => b.score! - a.score! || compareEntries(a, b))
      .map(({ id }) => id)
  }
}

const entryOf = ({ conversationId: id, lastMessage }: ConversationModel): Entry => ({
  id,
  time: lastMessage?.send_time ?? 0,
})

const noticesThat = (isMeant: (id: string) => boolean): Entry[] =>
  Object.entries(noticeFeeds).flatMap(([id, feed]) => {
    const { newest } = feed()
    return newest && isMeant(id) ? [{ id, time: newest.sendTime * 1000 }] : []
  })

const archivedEntries = (): Entry[] => [
  ...conversations().archived.map(entryOf),
  ...noticesThat(id => !!archivedConversation.get(id)),
]

/**
 * Pins decide first: a pinned `a` against an unpinned `b` gives 0 - 1, so `a` leads. Equal pins
 * give 0, and the newer time decides.
 */
const compareEntries = (a: Entry, b: Entry) => Number(isPinned(b)) - Number(isPinned(a)) || b.time - a.time
/**
 * `sort` changes the array it is given, so callers have to pass a fresh one.
 */
const sorted = (entries: Entry[]): string[] => entries.sort(compareEntries).map(({ id }) => id)
const isPinned = ({ id }: Entry) => !!pinnedConversation.get(id)

const nameOf = ({ conversationId }: ConversationModel): string => {
  const bot = characters().get(conversationId)
  return bot ? displayName(bot).toLowerCase() : ''
}

/** How well a name matches the query, or null if it doesn't. */
function matchOf(name: string, query: string): number | null {
  // An exact name scores 100 and a beginning 50; further in, the score falls with the position, so
  // `ann` in `joanna` gives 30 - 2 = 28. It can drop to 0 or below in long names and is still a
  // match, which is why a miss is null.
  const at = name.indexOf(query)
  if (at < 0) return null
  if (!query) return 0
  if (name === query) return 100
  return at === 0 ? 50 : 30 - at
}
