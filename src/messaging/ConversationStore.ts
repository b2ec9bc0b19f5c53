import { makeAutoObservable, observable } from 'mobx'
import { characters } from '../api'
import { type Account, perAccount } from '../common/account'
import { log } from '../common/log'
import { type ConversationModel, messagesChanged, type UserModel } from '../models'
import { archivedConversation, forcedReadState, pinnedConversation } from './conversationFlags'
import { messages } from './messages'

/** The user's conversations, one with each character. They follow every change of their messages by themselves. */
class ConversationStore {
  isLoaded = false
  readonly #account: Account
  readonly #messages = messages()
  readonly #characters = characters()
  readonly #entries = observable.map<string, ConversationModel>({}, { deep: false })
  /** Chats whose entries are to be made anew. */
  readonly #stale = new Set<string>()
  #isRefreshing = false

  constructor(account: Account) {
    this.#account = account
    makeAutoObservable(this)
  }

  /** The last one that something was said in comes first. */
  get all(): ConversationModel[] {
    const time = ({ lastMessage }: ConversationModel) => lastMessage?.send_time ?? 0
    return [...this.#entries.values()].sort((a, b) => time(b) - time(a))
  }

  get(conversationId: string): ConversationModel | undefined {
    return this.#entries.get(conversationId)
  }

  async load() {
    messagesChanged.on(changed => this.refresh(changed.map(message => message.bot_id)), this.#account.gone)
    this.#setEntries(await this.#messages.conversations())
    this.refresh(await this.#messages.unlisted())
  }

  /** Also called when another history of a character was chosen. */
  refresh(chatIds: readonly string[]) {
    for (const id of chatIds) this.#stale.add(id)
    if (!this.#isRefreshing) void this.#refreshStale()
  }

  /** Forgets a conversation whose messages have been deleted. */
  async remove(conversationId: string) {
    await this.#messages.deleteConversation(conversationId)
    for (const flag of [pinnedConversation, archivedConversation, forcedReadState]) flag.clear(conversationId)
    this.#setEntry(conversationId, null)
  }

  async #refreshStale() {
    this.#isRefreshing = true
    try {
      while (this.#stale.size > 0) {
        const chatIds = [...this.#stale].slice(0, 20)
        for (const id of chatIds) this.#stale.delete(id)
        await this.#refreshAll(chatIds)
      }
    } catch (error) {
      if (!this.#account.gone.aborted) log.error('conversations cannot be refreshed', 'CONVERSATIONS', error)
    } finally {
      this.#isRefreshing = false
    }
  }

  async #refreshAll(chatIds: string[]) {
    const unknown = chatIds.filter(id => !this.#characters.ofChat(id))
    if (unknown.length > 0 && !(await this.#characters.loadOfChats(unknown))) {
      setTimeout(() => this.refresh(unknown), 10_000)
    }
    const found = new Set(chatIds.flatMap(id => this.#characters.ofChat(id) ?? []))
    for (const character of found) await this.#refreshOne(character)
  }

  async #refreshOne({ userId, currentHistoryBotId, novelId }: UserModel) {
    const chat = { conversationId: userId, botId: currentHistoryBotId || userId, isNovel: novelId !== '' }
    this.#setEntry(userId, await this.#messages.refreshConversation(chat))
  }

  #setEntries(entries: ConversationModel[]) {
    this.#entries.replace(entries.map(entry => [entry.conversationId, entry]))
    this.isLoaded = true
  }

  #setEntry(conversationId: string, entry: ConversationModel | null) {
    if (entry) this.#entries.set(conversationId, entry)
    else this.#entries.delete(conversationId)
  }
}

export const conversations = perAccount(account => new ConversationStore(account))
