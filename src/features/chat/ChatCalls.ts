import { makeAutoObservable, reaction, when } from 'mobx'
import {
  askAboutCalls,
  type CallOutcome,
  callBot,
  currentCall,
  isRinging,
  ringInChat,
  showIncomingCall,
} from '../../calls'
import { serviceTime } from '../../common/serviceTime'
import { declineCall } from '../../messaging'
import {
  isIncomingCall,
  isValidMessage,
  type MessageModel,
  messageReceived,
  messagesChanged,
  voiceCallContent,
} from '../../models'
import type { Chat } from './Chat'
import type { ChatMessageList } from './list/ChatMessageList'
import type { ChatReveal } from './list/ChatReveal'

// In milliseconds.
const oldest = 10_000
const longestText = 5000
/** Since the character has called. Devices don't show it all at the same time. */
const longestCall = 12_000

/** The character calls. Some calls are part of the chat, others appear above it. */
export class ChatCalls {
  /** The message with a call that rings as soon as the user has read what was said before. */
  comingId = ''
  readonly #chat: Chat
  readonly #list: ChatMessageList
  readonly #reveal: ChatReveal

  constructor(chat: Chat, list: ChatMessageList, reveal: ChatReveal) {
    this.#chat = chat
    this.#list = list
    this.#reveal = reveal
    makeAutoObservable(this, {}, { autoBind: true })
    reaction(
      () => this.newest?.client_msg_id,
      () => this.newest && this.showCard(this.newest),
      { signal: chat.gone },
    )
    messageReceived.on(this.receive, chat.gone)
  }

  /** The last message, if it is a call. */
  get newest(): MessageModel | undefined {
    const last = this.#list.rows.at(-1)
    return last && isIncomingCall(last) ? last : undefined
  }

  get isBusy(): boolean {
    return this.isRinging || currentCall() !== null
  }

  /** The phone rings or is about to. */
  get isRinging(): boolean {
    return isRinging() || this.comingId !== ''
  }

  expect(id: string) {
    this.comingId = id
  }

  async showCard(message: MessageModel) {
    const { gone, track } = this.#chat
    if (currentCall() || serviceTime() - message.send_time / 1000 > oldest) return
    this.expect(message.client_msg_id)
    await this.#untilRead()
    if (gone.aborted || !this.#chat.isOnTop) return this.#call(message)
    track('CallCardShow')
    const outcome = ringInChat(message.client_msg_id, this.#whileOpen(message))
    this.expect('')
    this.#list.goTo('newest')
    await this.#settle(message, await outcome, 'card_call')
  }

  async receive(message: MessageModel) {
    if (message.bot_id !== this.#chat.id || !isIncomingCall(message) || isValidMessage(message)) return
    this.expect(message.client_msg_id)
    await this.#untilRead()
    await new Promise(resolve => setTimeout(resolve, 1000 + 1000 * Math.random()))
    await this.#call(message)
  }

  /** Aborts when the user has taken or declined the call on another device, or has had the time to. */
  #whileOpen({ client_msg_id: id, send_time }: MessageModel): AbortSignal {
    const { gone } = this.#chat
    const taken = new AbortController()
    const isTaken = (message: MessageModel) => message.client_msg_id === id && !isIncomingCall(message)
    messagesChanged.on(changed => changed.some(isTaken) && taken.abort(), gone)
    const left = Math.max(0, send_time / 1000 + longestCall - serviceTime())
    return AbortSignal.any([gone, taken.signal, AbortSignal.timeout(left)])
  }

  #untilRead() {
    const options = { timeout: longestText, signal: this.#chat.gone }
    // Nor between messages that have waited for a connection.
    const isQuiet = () => this.#reveal.frames.size === 0 && this.#list.waiting.length === 0
    return when(isQuiet, options).catch(() => {})
  }

  async #call(message: MessageModel) {
    const { bot, gone } = this.#chat
    if (gone.aborted || currentCall()) return this.expect('')
    const outcome = showIncomingCall(bot, this.#whileOpen(message))
    this.expect('')
    await this.#settle(message, await outcome, 'pop_up')
  }

  async #settle(message: MessageModel, outcome: CallOutcome, from: 'card_call' | 'pop_up') {
    if (outcome === 'answered') return callBot(this.#chat.bot, from, voiceCallContent(message).voiceCallId)
    if (outcome === 'declined') void askAboutCalls(this.#chat)
    await declineCall(message)
  }
}
