import { type Account, perAccount } from '../common/account'
import { log } from '../common/log'
import { messageSent, type XMPPMessageModel, XMPPMsgStatus } from '../models'
import { replies } from '../replies'
import { chatHistory } from './ChatHistorySync'
import { messages } from './messages'

interface SendOptions {
  /** What must be done before the message can leave, such as an upload. Gives the message as it is to be sent. */
  beforeSend?: (message: XMPPMessageModel, signal: AbortSignal) => Promise<XMPPMessageModel>
  /** How long `beforeSend` may take, in milliseconds. */
  timeOut?: number
}

interface Send {
  botId: string
  done: Promise<XMPPMessageModel>
  cancelled: AbortController
}

/** Sends what the user says, and stays with it until the character has answered or it has failed. */
class XmppSendMessageSetTimeoutManager {
  readonly #account: Account
  readonly #messages = messages()
  readonly #replies = replies()
  readonly #history = chatHistory()
  readonly #pending = new Map<string, Send>()

  constructor(account: Account) {
    this.#account = account
  }

  /** Gives the message with its final status. One that is on its way already is not sent twice. */
  send(message: XMPPMessageModel, options: SendOptions = {}): Promise<XMPPMessageModel> {
    const { client_msg_id: id, bot_id: botId } = message
    const pending = this.#pending.get(id)
    if (pending) return pending.done
    const cancelled = new AbortController()
    const done = this.#send(message, cancelled.signal, options).finally(() => this.#pending.delete(id))
    this.#pending.set(id, { botId, done, cancelled })
    return done
  }

  /** Ends all that is under way in a chat, because the chat changes under it. */
  async cancel(botId: string) {
    const ids: string[] = []
    for (const [id, send] of this.#pending) {
      if (send.botId !== botId) continue
      ids.push(id)
      send.cancelled.abort()
    }
    this.#replies.cancelGeneration(botId)
    await this.#messages.markFailed(ids)
  }

  async #send(message: XMPPMessageModel, cancelled: AbortSignal, { beforeSend, timeOut = 300_000 }: SendOptions) {
    const { sending, succeeded } = XMPPMsgStatus
    const { client_msg_id: id } = message
    let isAnswered = false
    try {
      let next = await this.#save({ ...message, status: sending, display: true })
      if (beforeSend) next = await this.#save(await within(timeOut, cancelled, signal => beforeSend(next, signal)))
      cancelled.throwIfAborted()
      // From here on it counts as sent; whether the character answers is another matter.
      next = await this.#save({ ...next, status: succeeded })
      cancelled.throwIfAborted()
      isAnswered = await this.#replies.generateReply(next)
    } catch (error) {
      this.#account.gone.throwIfAborted()
      if (!cancelled.aborted) log.error('Local chat send failed', 'LOCAL_CHAT', error)
    }
    if (!isAnswered && !cancelled.aborted) {
      await this.#messages.markFailed([id])
      // The service may have the message, or even the answer.
      this.#history.run().catch(() => {})
    }
    const sent = (await this.#messages.message(id)) ?? message
    messageSent.emit(sent)
    return sent
  }

  async #save(message: XMPPMessageModel): Promise<XMPPMessageModel> {
    const [saved] = await this.#messages.save([message], { keepTime: true })
    return saved!
  }
}

export const sending = perAccount(account => new XmppSendMessageSetTimeoutManager(account))

/** Does not wait for work that doesn't end by itself. */
function within<T>(limit: number, cancelled: AbortSignal, work: (signal: AbortSignal) => Promise<T>): Promise<T> {
  const signal = AbortSignal.any([cancelled, AbortSignal.timeout(limit)])
  signal.throwIfAborted()
  return new Promise((resolve, reject) => {
    signal.addEventListener('abort', () => reject(signal.reason), { once: true })
    work(signal).then(resolve, reject)
  })
}
