/*
 * Turns typing into a search of the stored messages and moves the message list to the current
 * match. A keyword first waits for a pause in typing, then `show` takes the results and jumps to
 * the newest. When messages change, the same search runs again and `update` swaps the matches in
 * place. Results carry the keyword they were searched with, and are dropped if the field holds
 * another one by then.
 */
import { makeAutoObservable, observableRef, reaction } from 'mobx'
import { messages } from '../../messages'
import { chatFilter } from '../../messaging'
import { type MessagePosition, messagesChanged } from '../../models'
import type { Chat } from './Chat'
import type { ChatMessageList } from './list/ChatMessageList'

/** In milliseconds after the last key. */
const pauseInTyping = 200

/** Searches a chat and jumps between the matches. */
export class ChatSearch {
  isOn = false
  keyword = ''
  /** Matches, newest first, or null while searching. */
  found: readonly MessagePosition[] | null = null
  /** The current match. */
  index = 0
  readonly #chat: Chat
  readonly #list: ChatMessageList
  #count = 0
  #steps = 0
  #typing: ReturnType<typeof setTimeout> | undefined
  /**
   * A refresh is already waiting, so further changes need not start another.
   */
  #isOutdated = false

  constructor(chat: Chat, list: ChatMessageList) {
    this.#chat = chat
    this.#list = list
    // Matches are replaced as a whole, so observing the reference is enough. Binding lets methods
    // such as `enter` be passed on as callbacks.
    makeAutoObservable(this, { found: observableRef }, { autoBind: true })
    // Another history has different messages.
    reaction(
      () => chat.id,
      () => this.leave(),
      { signal: chat.gone },
    )
    // On a new phone, older messages are still arriving.
    messagesChanged.on(changed => changed.some(message => message.bot_id === chat.id) && this.#refresh(), chat.gone)
  }

  enter() {
    this.isOn = true
    this.#count = 0
    this.#steps = 0
    this.#chat.track('MessageSearchTap', { from: 'chat_detail' })
  }

  change(keyword: string) {
    this.keyword = keyword
    this.found = null
    clearTimeout(this.#typing)
    // A blank keyword starts no search, and `found` stays null.
    if (keyword.trim()) this.#typing = setTimeout(() => this.#search(keyword), pauseInTyping)
  }

  onClearSearch() {
    this.#chat.track('MessageSearchClear')
  }

  /** The user is in the middle of something here. */
  get isBusy(): boolean {
    return this.isOn
  }

  get hasOlder(): boolean {
    return this.found !== null && this.index < this.found.length - 1
  }

  get hasNewer(): boolean {
    return this.found !== null && this.index > 0
  }

  older() {
    this.#step(1)
  }

  newer() {
    this.#step(-1)
  }

  cancel() {
    // Read before `leave`, which sets the matches to null.
    const last_result_count = this.found?.length ?? 0
    this.#chat.track('MessageSearchCancel', { search_cnt: this.#count, nav_cnt: this.#steps, last_result_count })
    this.leave()
  }

  /** Returns whether search was open. */
  leave(): boolean {
    const wasOn = this.isOn
    // This also stops the timer, and results still on their way no longer match the empty keyword.
    this.change('')
    this.isOn = false
    return wasOn
  }

  show(keyword: string, found: readonly MessagePosition[]) {
    if (keyword !== this.keyword) return
    this.found = found
    this.#chat.track('MessageSearchResultShow', { result_count: found.length })
    this.#jumpTo(0)
  }

  /** Replaces the matches, but stays at the current one. */
  update(keyword: string, found: readonly MessagePosition[]) {
    if (keyword !== this.keyword || !this.found) return
    const current = this.found[this.index]?.client_msg_id
    this.found = found
    // If b is current in [a, b, c] and n arrives in front, the index goes from 1 to 2 without a
    // jump. If b disappears, index 1 of [a, c] is c, and the list jumps there. With no matches
    // left the index is 0.
    const index = found.findIndex(message => message.client_msg_id === current)
    if (index >= 0) this.index = index
    else this.#jumpTo(Math.max(0, Math.min(this.index, found.length - 1)))
  }

  async #search(keyword: string) {
    this.#count++
    this.#chat.track('MessageSearchClick')
    this.show(keyword, await this.#find(keyword))
  }

  async #refresh() {
    if (!this.found || this.#isOutdated) return
    this.#isOutdated = true
    await new Promise(resolve => setTimeout(resolve, pauseInTyping))
    // Reset before the search starts, so that a message arriving during the search causes another
    // refresh.
    this.#isOutdated = false
    const { keyword } = this
    // The user may have typed or left during the pause, which makes `found` null.
    if (this.found) this.update(keyword, await this.#find(keyword))
  }

  #find(keyword: string): Promise<MessagePosition[]> {
    return messages().search(this.#chat.id, keyword.trim(), !chatFilter.isOn)
  }

  /**
   * Adding 1 goes to an older match, because the newest is at index 0. The tracked position counts
   * from 1: a step from index 0 to 1 reports 2.
   */
  #step(by: 1 | -1) {
    this.#steps++
    this.#jumpTo(this.index + by)
    this.#chat.track('MessageSearchNavClick', {
      direction: by > 0 ? 'up' : 'down',
      to_index: this.index + 1,
      result_count: this.found?.length ?? 0,
    })
  }

  #jumpTo(index: number) {
    this.index = index
    // Without a match at this index only the index changes, and the list stays where it is.
    const position = this.found?.[index]
    if (position) this.#list.jumpToMessage(position)
  }
}
