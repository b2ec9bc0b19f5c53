/*
 * Fetches the opening messages of a character for a chat without any, stores them, then announces
 * them one by one with pauses. `greet` starts this once per chat and hands the same promise to
 * later callers, while `hurry` and `cancel` act on the running greeting. Ids wait in `#coming`
 * from the moment the answer is accepted until their message is shown, so other code can tell
 * stored messages from visible ones. Errors are logged and never reach the caller of `greet`.
 */
import { observable, runInAction } from 'mobx'
import { ask } from '../api'
import { type Account, perAccount } from '../common/account'
import { log } from '../common/log'
import { isObject } from '../common/record'
import { type GreetingMessage, getGreeting } from '../contract'
import { messages } from '../messages'
import { kindOf, MessageFrom, MessageModel, MessageStatus, MessageType, messageReceived } from '../models'
import { pause } from '../platform/network'

interface Greeting {
  done: Promise<void>
  cancelled: AbortController
  /** Skips the remaining pauses between the messages. */
  hurry: () => void
}

/** Lets a character speak first in an empty chat. */
class ChatGreetingService {
  readonly #account: Account
  readonly #running = new Map<string, Greeting>()
  /** The ids of stored messages that are not shown yet. */
  readonly #coming = observable.set<string>()

  constructor(account: Account) {
    this.#account = account
  }

  /** Resolves when the greeting is complete. Concurrent calls share one greeting. */
  greet(botId: string): Promise<void> {
    if (!botId || !this.#account.userId) return Promise.resolve()
    let greeting = this.#running.get(botId)
    if (!greeting) {
      const cancelled = new AbortController()
      // The promise runs its callback immediately, so `hurry` is the real resolver by the time it
      // is put into the greeting.
      let hurry = () => {}
      const isHurried = new Promise<void>(resolve => {
        hurry = resolve
      })
      // Ends with the account or with `cancel`, whichever comes first.
      const done = this.#deliver(botId, AbortSignal.any([this.#account.gone, cancelled.signal]), isHurried)
      greeting = { done, cancelled, hurry }
      this.#running.set(botId, greeting)
      // After `cancel`, a new greeting may already run for this chat. Comparing the controllers
      // keeps the old one from removing it.
      void done.then(() => this.#running.get(botId)?.cancelled === cancelled && this.#running.delete(botId))
    }
    return greeting.done
  }

  /** Shows the rest of the greeting at once, because the user has written something. */
  hurry(botId: string) {
    this.#running.get(botId)?.hurry()
  }

  cancel(botId: string) {
    this.#running.get(botId)?.cancelled.abort()
    // Removed right away, so that the next `greet` starts afresh instead of waiting for the
    // cancelled one.
    this.#running.delete(botId)
  }

  /** The message belongs to a greeting and is not shown yet. */
  isComing({ client_msg_id: id }: MessageModel): boolean {
    return this.#coming.has(id)
  }

  async #deliver(botId: string, gone: AbortSignal, isHurried: Promise<void>) {
    // Declared outside `try`, as `finally` needs the ids. It stays empty if the request fails.
    let items: GreetingMessage[] = []
    try {
      if (await messages().hasBegun(botId)) return
      items = await this.#ask(botId, gone)
      // Marked before they are stored, so that no message is in the store without being known as
      // coming.
      runInAction(() => items.forEach(({ messageId }) => void this.#coming.add(messageId)))
      // Store all messages before showing the first, so that a reply requested in between knows them.
      const said: { message: MessageModel; delayMs: number }[] = []
      for (const item of items) {
        const { message, newlyCompleted } = await messages().complete(this.#recordOf(item, botId))
        gone.throwIfAborted()
        // A message that was complete before is not announced a second time.
        if (message && newlyCompleted) said.push({ message, delayMs: item.delayMs })
      }
      for (const { message, delayMs } of said) {
        // `isHurried` stays resolved, so after `hurry` all later pauses end at once too.
        if (delayMs > 0) await Promise.race([pause(delayMs, gone), isHurried])
        // The greeting may have been cancelled during the pause; nothing more may be shown then.
        gone.throwIfAborted()
        // Comes before the event, so that listeners already see the message as shown.
        this.#show([message.client_msg_id])
        messageReceived.emit(message)
      }
    } catch (error) {
      if (!gone.aborted) log.warning(`Receive greeting failed botId=${botId}`, 'CHAT_GREETING', error)
    } finally {
      // Also frees the ids of messages that were skipped or cut off by a cancellation. They would
      // count as coming forever.
      this.#show(items.map(item => item.messageId))
    }
  }

  #show(ids: readonly string[]) {
    runInAction(() => {
      for (const id of ids) this.#coming.delete(id)
    })
  }

  async #ask(botId: string, gone: AbortSignal): Promise<GreetingMessage[]> {
    const { result, data, errorCode } = await ask(getGreeting, { botId }, { signal: gone, timeout: 60_000 })
    if (!result) throw new Error(`Greeting failed: ${errorCode}`)
    const { messages } = data
    const ids = new Set(messages.map(message => message.messageId))
    // A greeting is used completely or not at all.
    if (ids.size < messages.length || !messages.every(isSound)) throw new Error('Invalid greeting response')
    return messages
  }

  #recordOf(item: GreetingMessage, bot_id: string): MessageModel {
    return MessageModel.read({
      client_msg_id: item.messageId,
      user_id: this.#account.userId,
      bot_id,
      msg_from: item.msgFrom,
      content_type: item.contentType,
      content: typeof item.message === 'string' ? item.message : JSON.stringify(item.message),
      send_time: item.sendTime,
      status: MessageStatus.succeeded,
      attached_info: item.attachedInfo,
    })
  }
}

/**
 * Text must come as a string, and the only other kinds allowed are those that tell a story, with
 * an object as message. A pause of 0 is fine, a time of 0 is not.
 */
const isSound = ({ messageId, msgFrom, contentType, message, sendTime, delayMs }: GreetingMessage): boolean =>
  messageId !== '' &&
  msgFrom === MessageFrom.botMsgType &&
  (contentType === MessageType.text
    ? typeof message === 'string'
    : kindOf(contentType).tellsStory && isObject(message)) &&
  sendTime > 0 &&
  delayMs >= 0

export const greetings = perAccount(account => new ChatGreetingService(account))
