import { flag, list, map, text } from '../common/record'
import { storedPerUser } from '../storage'

/** A flag that the user sets for individual conversations. */
class ConversationFlag {
  readonly #flags

  constructor(key: string) {
    this.#flags = storedPerUser(key, map(flag()))
  }

  /** The conversations that have it. */
  get ids(): string[] {
    return Object.entries(this.#flags.get()).flatMap(([id, value]) => (value ? id : []))
  }

  get(conversationId: string): boolean | undefined {
    return this.#flags.get()[conversationId]
  }

  set(conversationId: string, value: boolean) {
    void this.#flags.set({ ...this.#flags.get(), [conversationId]: value })
  }

  clear(conversationId: string) {
    const { [conversationId]: value, ...rest } = this.#flags.get()
    if (value !== undefined) void this.#flags.set(rest)
  }
}

/** Pinned to the top of the list. */
export const pinnedConversation = new ConversationFlag('FAVORITE_BOT_LIST')
export const archivedConversation = new ConversationFlag('ARCHIVED_CONVERSATION')
/** Marked as read or unread by the user, until the chat is opened. */
export const forcedReadState = new ConversationFlag('CONVERSATION_FORCE_DISPLAY_STATUS')

/** Characters that the user has viewed without writing since last opening the list of them. */
class NewlyViewed {
  readonly #ids = storedPerUser('NEW_BOT_EXPLORED_ID_LIST', list(text()))

  get count(): number {
    return this.#ids.get().length
  }

  add(conversationId: string) {
    this.#set([...new Set([...this.#ids.get(), conversationId])])
  }

  remove(conversationId: string) {
    this.#set(this.#ids.get().filter(id => id !== conversationId))
  }

  clear() {
    this.#set([])
  }

  #set(ids: string[]) {
    if (ids.length !== this.count) void this.#ids.set(ids)
  }
}

export const newlyViewed = new NewlyViewed()
