import { makeAutoObservable, observableRef, reaction } from 'mobx'
import { outbox } from '../../../messaging'
import {
  isFromCharacter,
  isFromUser,
  isValidMessage,
  type MessageModel,
  type MessagePosition,
  messagesChanged,
} from '../../../models'
import { greetings, replies } from '../../../replies'
import type { Chat } from '../Chat'
import { ChatPart, chatBegin } from './ChatPart'

/** The messages shown in a chat: a part of those on the device, followed by the reply being written. */
export class ChatMessageList {
  part: ChatPart
  /** Where to scroll: to an end of the list or to a message. Each request is a new object. */
  goal: { to: string } | null = null
  /** Messages that are about to be replaced. */
  hidden: ReadonlySet<string> = new Set()
  readonly #chat: Chat
  #coming: ChatPart | null = null

  constructor(chat: Chat) {
    this.#chat = chat
    this.part = new ChatPart(chat.id)
    makeAutoObservable(this, { part: observableRef, goal: observableRef, hidden: observableRef }, { autoBind: true })
    void this.part.load('older')
    messagesChanged.on(changed => this.part.follow(changed), chat.gone)
    // The user selected another history of the same character.
    reaction(
      () => chat.id,
      () => this.#open('newest'),
      { signal: chat.gone },
    )
  }

  /** Oldest first. */
  get rows(): readonly MessageModel[] {
    return [...this.said, ...this.waiting]
  }

  /** The user's messages that the character hasn't answered yet. */
  get waiting(): readonly MessageModel[] {
    return this.#kept.filter(message => outbox().isWaiting(message))
  }

  get said(): readonly MessageModel[] {
    const kept = this.#kept.filter(message => !outbox().isWaiting(message))
    const known = new Set(kept.map(message => message.client_msg_id))
    const more = this.part.hasNewer ? [] : this.#written.filter(message => !known.has(message.client_msg_id))
    return [...kept, ...more.filter(message => !this.hidden.has(message.client_msg_id))]
  }

  /** The character cares for somebody who may be in danger, or has told bad news. */
  get isCare(): boolean {
    // Photos and calls say nothing about that.
    return this.rows.findLast(row => isFromCharacter(row) && row.attached_info)?.attached_info?.isCare ?? false
  }

  /** Returns null unless the message answers exactly one of the user's. */
  secondsToAnswer({ client_msg_id: id, send_time: time }: MessageModel): number | null {
    const { rows } = this
    const at = rows.findIndex(row => row.client_msg_id === id)
    const [before, question] = [rows[at - 2], rows[at - 1]]
    const isAnswer = question && isFromUser(question) && !(before && isFromUser(before))
    return isAnswer ? (time - question.send_time) / 1_000_000 : null
  }

  onTapToBottom() {
    this.#chat.track('JumpToChatBottomClick')
    this.jumpToNewest()
  }

  onTapToTop() {
    this.#chat.track('JumpToChatTopClick')
    this.jumpToOldest()
  }

  jumpToNewest() {
    if (this.part.hasNewer) void this.#open('newest')
    else this.goTo('newest')
  }

  jumpToOldest() {
    if (this.part.hasOlder) void this.#open('oldest', chatBegin)
    else this.goTo('oldest')
  }

  /** Scrolls to any message, loading it if necessary. */
  jumpToMessage({ send_time, client_msg_id: id }: MessagePosition) {
    if (this.part.messages.some(message => message.client_msg_id === id)) this.goTo(id)
    else void this.#open(id, { send_time, client_msg_id: '' })
  }

  goTo(to: string) {
    this.goal = { to }
  }

  hide(ids: readonly string[]) {
    this.hidden = new Set(ids)
  }

  show(part: ChatPart, to: string) {
    this.part = part
    this.goTo(to)
  }

  /** Shows another part of the chat once it has loaded. The last call wins. */
  async #open(to: string, start?: MessagePosition) {
    const part = new ChatPart(this.#chat.id, start)
    this.#coming = part
    await part.load(start ? 'newer' : 'older')
    // Whatever stands above a message is there with it.
    if (start) await part.load('older')
    if (this.#coming === part) this.show(part, to)
  }

  get #kept(): readonly MessageModel[] {
    const isHidden = (message: MessageModel) => this.hidden.has(message.client_msg_id) || greetings().isComing(message)
    return this.part.messages.filter(message => !isHidden(message))
  }

  get #written(): readonly MessageModel[] {
    const reply = replies().of(this.#chat.id)
    return reply?.state === 'writing' ? reply.messages.filter(isValidMessage) : []
  }
}
