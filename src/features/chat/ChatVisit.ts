/*
 * Follows the user through one visit to a chat page, and starts over whenever the chat gets
 * another id. Each entry reports to the service, retries until that succeeds, and then lets the
 * character greet; whoever sends a message can wait on the greeted promise. Reports share one
 * queue, so leaving a history is told before entering the next. Messages are marked as read only
 * while the chat is on top and the document visible.
 */
import { makeAutoObservable, reaction } from 'mobx'
import type { FoundIn } from '../../characters'
import { currentAccount } from '../../common/account'
import { whole } from '../../common/record'
import {
  chatEntered,
  chatHistory,
  conversations,
  forcedReadState,
  reportServerEvent,
  type ServerEventType,
} from '../../messaging'
import { type MessageModel, messagesChanged } from '../../models'
import { pause } from '../../platform/network'
import { greetings } from '../../replies'
import { storedPerUser } from '../../storage'
import type { Chat } from './Chat'

/**
 * In milliseconds.
 */
const retryAfter = 10_000

const enterTimes = (botId: string) => storedPerUser(`CHAT_PAGE_ENTER_TIMES_${botId}`, whole())

/** The user's presence in a chat: reports it to the service, triggers the greeting and marks messages as read. */
export class ChatVisit {
  /** The character may be about to speak first. */
  isGreeting = false
  /** Resolves when the character has greeted, or can't. */
  greeted: Promise<void> = Promise.resolve()
  readonly #chat: Chat
  readonly #account = currentAccount()
  readonly #sessionId: string
  /**
   * How often this chat had been entered before the current entry: 0 the first time.
   */
  #chatTimes = 0
  /** Reports are sent one after the other. */
  #told: Promise<unknown> = Promise.resolve()

  constructor(chat: Chat, foundIn: FoundIn = {}) {
    this.#chat = chat
    this.#sessionId = `${this.#account.userId}-${chat.bot.userId}-${Date.now()}`
    makeAutoObservable(this, { greeted: false })
    const { gone } = chat
    // Must precede the report below, whose analyticsParam contains the #chatTimes set here.
    this.#enter()
    chat.track('ChatPageShow', { from: chat.from, ...foundIn, ...this.analyticsParam })
    reaction(
      () => chat.id,
      (id, former) => {
        void this.#tell('quitChatPage', former)
        this.#enter()
        conversations().refresh([id])
      },
      { signal: gone },
    )
    reaction(
      () => chat.isOnTop,
      () => this.#markRead(),
      { signal: gone },
    )
    const isNew = (message: MessageModel) => message.bot_id === chat.id && !message.display
    messagesChanged.on(changed => changed.some(isNew) && this.#markRead(), gone)
    document.addEventListener('visibilitychange', () => this.#visibilityChanged(), { signal: gone })
    gone.addEventListener('abort', () => {
      chat.track('ChatPageClose', this.analyticsParam)
      void this.#tell('quitChatPage', chat.id)
    })
  }

  /** Analytics data to attach to messages. */
  get analyticsParam() {
    const sessionType = /^message_(push|greeting|normal)$/.test(this.#chat.from) ? 'Push' : 'Normal'
    return { sessionId: this.#sessionId, sessionType, chatTimes: this.#chatTimes }
  }

  setGreeting(isGreeting: boolean) {
    this.isGreeting = isGreeting
  }

  #enter() {
    const { id } = this.#chat
    const times = enterTimes(id)
    this.#chatTimes = times.get()
    void times.set(this.#chatTimes + 1)
    // An error after the page is gone is swallowed and the promise still resolves; before that, it
    // rejects.
    this.greeted = this.#greet(id, this.#chatTimes === 0).catch(error => {
      if (!this.#chat.gone.aborted) throw error
    })
  }

  async #greet(botId: string, isFirst: boolean) {
    // If only this device doesn't know the chat yet, there must be no second greeting.
    const refreshed = chatHistory()
      .refresh(botId)
      .catch(() => {})
    while (!(await this.#tell(isFirst ? 'firstEnterChatPage' : 'enterChatPage', botId))) {
      await pause(retryAfter, this.#chat.gone)
    }
    // The refresh started alongside the report, and its failure is ignored, so it can delay the
    // greeting but not prevent it.
    await refreshed
    // The waits above may outlast the page or the history; a newer history has its own run of
    // #greet by then.
    if (this.#chat.gone.aborted || botId !== this.#chat.id) return
    chatEntered.emit(this.#chat.bot.userId)
    this.setGreeting(true)
    await greetings().greet(botId)
    this.setGreeting(false)
  }

  /** Returns whether the service received the report. */
  #tell(type: ServerEventType, botId: string): Promise<boolean> {
    // The caller gets the real outcome, a rejection included, while the queue goes on from a copy
    // that swallows errors, so one failed report doesn't hold up the next.
    const told = this.#told.then(() => reportServerEvent(this.#account, type, botId))
    this.#told = told.catch(() => {})
    return told
  }

  #markRead() {
    const { id, bot, isOnTop } = this.#chat
    if (!isOnTop || document.visibilityState !== 'visible') return
    void chatHistory().markRead(id)
    forcedReadState.clear(bot.userId)
  }

  #visibilityChanged() {
    // Does nothing when the document was just hidden; when it is shown again, this catches up on
    // messages that arrived meanwhile.
    this.#markRead()
    if (document.visibilityState === 'hidden') void this.#tell('enterBgInChatPage', this.#chat.id)
  }
}
