import { makeAutoObservable, observable, when } from 'mobx'
import { type Account, perAccount } from '../common/account'
import { log } from '../common/log'
import { messages } from '../messages'
import { canBeSentAgain, isFromUser, type MessageModel, MessageStatus, MessageType, messageSent } from '../models'
import { replies } from '../replies'
import { userManager } from '../session'
import { chatHistory } from './ChatHistorySync'
import { outgoingPictures } from './OutgoingPictures'
import { uploadVoice } from './uploadVoice'

interface SendOptions {
  /**
   * Work to finish before sending, by default the upload of the message's picture or recording. Returns the message to
   * send, or null if the work has to be repeated.
   */
  beforeSend?: (message: MessageModel, signal: AbortSignal) => Promise<MessageModel | null>
  /** How long `beforeSend` may take, in milliseconds. */
  timeOut?: number
}

interface Send {
  botId: string
  options: SendOptions
  done: Promise<MessageModel>
  settle: (message: MessageModel) => void
}

const { sending, failed } = MessageStatus

/**
 * Sends the user's messages, one after the other in each chat, and follows each one until the character has answered.
 * Without a connection they wait, even while the app is closed.
 */
class Outbox {
  readonly #account: Account
  readonly #messages = messages()
  readonly #replies = replies()
  readonly #history = chatHistory()
  readonly #pictures = outgoingPictures()
  /** Messages sent from this page, until they are answered or have failed. */
  readonly #sends = observable.map<string, Send>({}, { deep: false })
  /** The message being sent in each chat, and the controller that cancels it. */
  readonly #underWay = observable.map<string, { id: string; cancelled: AbortController }>({}, { deep: false })
  readonly #running = new Set<string>()
  /** Chats that are about to change, with the number of simultaneous changes. */
  readonly #changing = new Map<string, number>()

  constructor(account: Account) {
    this.#account = account
    makeAutoObservable(this)
  }

  /** Sends messages that were pending when the app ended. */
  async resume() {
    const questions = await this.#messages.questions()
    for (const botId of new Set(questions.map(message => message.bot_id))) void this.#run(botId)
  }

  /** Returns the message with its final status. A message that is already being sent is not sent twice. */
  send(message: MessageModel, options: SendOptions = {}): Promise<MessageModel> {
    const { client_msg_id: id, bot_id: botId } = message
    const known = this.#sends.get(id)
    if (known) return known.done
    let settle: Send['settle'] = () => {}
    const done = new Promise<MessageModel>(resolve => {
      settle = resolve
    })
    this.#sends.set(id, { botId, options, done, settle })
    void this.#accept(message)
    return done
  }

  /** The user is waiting for an answer. Without a connection, they can keep writing. */
  isBusy(botId: string): boolean {
    return !userManager.isOffline && [...this.#sends.values()].some(send => send.botId === botId)
  }

  /** The id of the message that the character is answering. */
  questionOf(botId: string): string | undefined {
    return this.#underWay.get(botId)?.id
  }

  /** The message will be sent when the connection is back and the previous ones are answered. */
  isWaiting(message: MessageModel): boolean {
    if (!isFromUser(message) || message.status !== sending) return false
    return userManager.isOffline || this.questionOf(message.bot_id) !== message.client_msg_id
  }

  /**
   * Pauses sending in these chats while `change` runs. Afterwards, continues with the messages that are still
   * unanswered.
   */
  async during<T>(botIds: readonly string[], change: () => Promise<T>): Promise<T> {
    for (const botId of botIds) {
      this.#changing.set(botId, (this.#changing.get(botId) ?? 0) + 1)
      this.#underWay.get(botId)?.cancelled.abort()
      this.#replies.cancelGeneration(botId)
    }
    try {
      return await change()
    } finally {
      for (const botId of botIds) {
        const others = this.#changing.get(botId)! - 1
        if (others) this.#changing.set(botId, others)
        else this.#changing.delete(botId)
        void this.#run(botId)
      }
    }
  }

  async #accept(message: MessageModel) {
    try {
      await this.#save({ ...message, status: sending, display: true })
    } catch (error) {
      this.#account.gone.throwIfAborted()
      log.error('a message cannot be kept', 'OUTBOX', error)
      this.#end({ ...message, status: failed })
    }
    if (userManager.isOffline) void userManager.checkConnection()
    await this.#run(message.bot_id)
  }

  async #run(botId: string) {
    if (this.#running.has(botId)) return
    this.#running.add(botId)
    try {
      while (!this.#changing.has(botId)) {
        const message = await this.#messages.nextQuestion(botId)
        if (!message || this.#changing.has(botId)) break
        await this.#deliver(message)
        await this.#settle(botId)
      }
    } finally {
      this.#running.delete(botId)
    }
    // The message may have been deleted instead.
    await this.#settle(botId)
  }

  async #deliver(message: MessageModel) {
    const { client_msg_id: id, bot_id: botId } = message
    const cancelled = new AbortController()
    this.#begin(botId, { id, cancelled })
    let isAnswered = false
    try {
      isAnswered = await this.#getAnswer(message, AbortSignal.any([this.#account.gone, cancelled.signal]))
      if (isAnswered) await this.#messages.markAnswered(id)
    } catch (error) {
      this.#account.gone.throwIfAborted()
      if (!cancelled.signal.aborted) log.error('a message cannot be sent', 'OUTBOX', error)
      isAnswered = false
    }
    if (!cancelled.signal.aborted) {
      if (!isAnswered) await this.#messages.markFailed([id])
      // Another device may have written meanwhile. After a failure, the service may even have the answer.
      this.#history.run().catch(() => {})
    }
    this.#begin(botId, null)
  }

  /** Returns whether the character has answered. Waits for a connection if there is none. */
  async #getAnswer(message: MessageModel, signal: AbortSignal): Promise<boolean> {
    const { options } = this.#sends.get(message.client_msg_id) ?? {}
    const { beforeSend = this.#upload, timeOut = 300_000 } = options ?? {}
    let next: MessageModel | null = null
    for (let attempt = 1; ; attempt++) {
      await when(() => !userManager.isOffline, { signal })
      if (!next) {
        next = await within(timeOut, signal, signal => beforeSend(message, signal))
        if (next && next !== message) next = await this.#save(next)
        if (this.#pictures.refusalOf(message)) return false
      }
      if (next && (await this.#replies.generateReply(next))) return true
      signal.throwIfAborted()
      const isInterrupted = !next || this.#replies.of(message.bot_id)?.isInterrupted
      if (!isInterrupted || !canBeSentAgain(message)) return false
      const isConnected = await userManager.checkConnection()
      if (!isConnected) attempt = 0
      else if (attempt === 2) return false
    }
  }

  readonly #upload = (message: MessageModel) =>
    message.content_type === MessageType.audio ? uploadVoice(message) : this.#pictures.upload(message)

  async #save(message: MessageModel): Promise<MessageModel> {
    const [saved] = await this.#messages.save([message], { keepTime: true })
    return saved!
  }

  #begin(botId: string, current: { id: string; cancelled: AbortController } | null) {
    if (current) this.#underWay.set(botId, current)
    else this.#underWay.delete(botId)
  }

  /** Resolves the promises of messages that are no longer being sent. */
  async #settle(botId: string) {
    const ids = [...this.#sends].filter(([, send]) => send.botId === botId).map(([id]) => id)
    for (const message of await this.#messages.messages(ids)) if (message.status !== sending) this.#end(message)
  }

  #end(message: MessageModel) {
    this.#sends.get(message.client_msg_id)?.settle(message)
    this.#sends.delete(message.client_msg_id)
    messageSent.emit(message)
  }
}

export const outbox = perAccount(account => new Outbox(account))

/** Does not wait for work that doesn't end by itself. */
function within<T>(limit: number, cancelled: AbortSignal, work: (signal: AbortSignal) => Promise<T>): Promise<T> {
  const signal = AbortSignal.any([cancelled, AbortSignal.timeout(limit)])
  signal.throwIfAborted()
  return new Promise((resolve, reject) => {
    signal.addEventListener('abort', () => reject(signal.reason), { once: true })
    work(signal).then(resolve, reject)
  })
}
