import { makeAutoObservable, observable, observableRef } from 'mobx'
import { blocked, characters } from '../characters'
import { type Account, perAccount } from '../common/account'
import { log } from '../common/log'
import { serviceTime } from '../common/serviceTime'
import { messages } from '../messages'
import {
  type ConversationModel,
  chatIdOf,
  isFromCharacter,
  isOwnStoryLike,
  messagesChanged,
  type UserModel,
} from '../models'
import { archivedConversation, forcedReadState, newlyViewed, pinnedConversation } from './conversationFlags'
import { noticeFeeds } from './NoticeFeed'

/** For so long after somebody was in danger, in milliseconds, nothing distracts from that. */
const careTime = 24 * 60 * 60_000

/** The user's conversations, one per character. They are updated whenever their messages change. */
class ConversationStore {
  isLoaded = false
  /** They could not be read from the device; `load` tries again. */
  failed = false
  /** Every chat on this device has its entry. */
  isComplete = false
  /** Conversations that are being deleted. They are no longer shown. */
  leaving: ReadonlySet<string> = new Set()
  readonly #account: Account
  readonly #messages = messages()
  readonly #characters = characters()
  readonly #entries = observable.map<string, ConversationModel>({}, { deep: false })
  /** Chats whose entries are outdated. */
  readonly #stale = new Set<string>()
  #isRefreshing = false

  constructor(account: Account) {
    this.#account = account
    makeAutoObservable(this, { leaving: observableRef })
  }

  /** Sorted by the time of the last message, newest first. */
  get all(): ConversationModel[] {
    return [...this.#entries.values()].sort((a, b) => timeOf(b) - timeOf(a))
  }

  get(conversationId: string): ConversationModel | undefined {
    return this.#entries.get(conversationId)
  }

  /** The conversations shown in the list. */
  get visible(): ConversationModel[] {
    return this.#shown.filter(entry => entry.hasHistory && !isArchived(entry))
  }

  get archived(): ConversationModel[] {
    return this.#shown.filter(isArchived)
  }

  /** Characters whose chat the user has opened without writing. */
  get recentlyViewed(): ConversationModel[] {
    return this.#shown.filter(entry => !entry.hasHistory && !isArchived(entry))
  }

  /** The number on the tab's badge. The list also has entries for notices. */
  get unreadTotal(): number {
    const unread = this.visible.filter(entry => !this.isRead(entry))
    const notices = Object.entries(noticeFeeds).map(([id, feed]) => (archivedConversation.get(id) ? 0 : feed().unread))
    return [...notices, ...unread.map(({ unreadCount }) => Math.max(1, unreadCount))].reduce((sum, one) => sum + one)
  }

  /** A character cares for the user, in whichever chat. The service marks all answers for a day then. */
  get isCareDay(): boolean {
    const since = (serviceTime() - careTime) * 1000
    return this.all.some(({ lastMessage }) => lastMessage?.attached_info?.isCare && lastMessage.send_time > since)
  }

  isRead({ conversationId, lastMessage, unreadCount }: ConversationModel): boolean {
    const forced = forcedReadState.get(conversationId)
    if (forced !== undefined) return forced
    if (this.#characters.get(conversationId)?.novelId) return unreadCount === 0
    return !lastMessage || !isFromCharacter(lastMessage) || lastMessage.display
  }

  async load() {
    this.setFailed(false)
    try {
      this.setEntries(await this.#messages.conversations())
    } catch (error) {
      this.setFailed(true)
      throw error
    }
    messagesChanged.on(changed => this.refresh(changed.map(message => message.bot_id)), this.#account.gone)
    const strangers = [...this.#entries.keys()].filter(id => !this.#characters.get(id))
    this.refresh([...(await this.#messages.unlistedChats()), ...strangers])
  }

  /** Also called when the user selects another history of a character. */
  refresh(chatIds: readonly string[]) {
    for (const id of chatIds) this.#stale.add(id)
    if (!this.#isRefreshing) void this.#refreshStale()
  }

  /** Removes a conversation whose messages were deleted. */
  async remove(conversationId: string) {
    await this.#messages.deleteConversation(conversationId)
    for (const flag of [pinnedConversation, archivedConversation, forcedReadState]) flag.clear(conversationId)
    this.setEntry(conversationId, null)
  }

  /** Without deleted characters, those of blocked creators, and the user's own ones that they have only viewed. */
  get #shown(): ConversationModel[] {
    return this.all.filter(({ conversationId, lastMessage, hasHistory }) => {
      if (this.leaving.has(conversationId)) return false
      const character = this.#characters.get(conversationId)
      if (character && blocked().hasCreatorOf(character)) return false
      return lastMessage && !character?.deleted && (hasHistory || !character || !isOwnStoryLike(character))
    })
  }

  async #refreshStale() {
    this.#isRefreshing = true
    this.setComplete(false)
    const unknown: string[] = []
    try {
      while (this.#stale.size > 0) {
        const chatIds = [...this.#stale].slice(0, 20)
        for (const id of chatIds) this.#stale.delete(id)
        unknown.push(...(await this.#refreshAll(chatIds)))
      }
      this.setComplete(unknown.length === 0)
    } catch (error) {
      if (!this.#account.gone.aborted) log.error('conversations cannot be refreshed', 'CONVERSATIONS', error)
    } finally {
      this.#isRefreshing = false
    }
    if (unknown.length > 0) setTimeout(() => this.refresh(unknown), 10_000)
  }

  /** Returns the chats whose character could not be determined. */
  async #refreshAll(chatIds: string[]): Promise<string[]> {
    // A deleted history no longer leads to its character.
    const ids = chatIds.flatMap(id => [id, this.#characters.ofChat(id)?.userId ?? id])
    const outdated: string[] = []
    for (const id of chatIds) if (await this.#isOutdated(id)) outdated.push(this.#characters.ofChat(id)?.userId ?? id)
    const isAnswered = outdated.length === 0 || (await this.#characters.loadOfChats(outdated))
    const found = new Set(ids.flatMap(id => this.#characters.ofChat(id) ?? []))
    for (const character of found) await this.#refreshOne(character)
    return isAnswered ? [] : outdated
  }

  /** The character is unknown, or the user may have gone on in another history or deleted this one on another device. */
  async #isOutdated(chatId: string): Promise<boolean> {
    const character = this.#characters.ofChat(chatId)
    if (!character) return true
    const current = chatIdOf(character)
    if (chatId === current) return chatId !== character.userId && (await this.#lastTime(chatId)) === 0
    return (await this.#lastTime(chatId)) > (await this.#lastTime(current))
  }

  async #lastTime(chatId: string): Promise<number> {
    const [last] = await this.#messages.page(chatId, { limit: 1 })
    return last?.send_time ?? 0
  }

  async #refreshOne(character: UserModel) {
    const { userId, novelId } = character
    const chat = { conversationId: userId, botId: chatIdOf(character), isNovel: novelId !== '' }
    const former = this.#entries.get(userId)
    const entry = await this.#messages.refreshConversation(chat)
    // The user marked an older state as read or unread.
    if (former && entry && timeOf(entry) > timeOf(former)) forcedReadState.clear(userId)
    if (!entry || entry.hasHistory) newlyViewed.remove(userId)
    else if (!former) newlyViewed.add(userId)
    this.setEntry(userId, entry)
  }

  setLeaving(conversationIds: readonly string[]) {
    this.leaving = new Set(conversationIds)
  }

  setFailed(failed: boolean) {
    this.failed = failed
  }

  setComplete(isComplete: boolean) {
    this.isComplete = isComplete
  }

  setEntries(entries: ConversationModel[]) {
    this.#entries.replace(entries.map(entry => [entry.conversationId, entry]))
    this.isLoaded = true
  }

  setEntry(conversationId: string, entry: ConversationModel | null) {
    if (entry) this.#entries.set(conversationId, entry)
    else this.#entries.delete(conversationId)
  }
}

const timeOf = ({ lastMessage }: ConversationModel): number => lastMessage?.send_time ?? 0
const isArchived = ({ conversationId }: ConversationModel): boolean => !!archivedConversation.get(conversationId)

export const conversations = perAccount(account => new ConversationStore(account))
