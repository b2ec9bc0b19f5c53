import { makeAutoObservable, when } from 'mobx'
import { ask } from '../api'
import { type Account, perAccount } from '../common/account'
import { event } from '../common/event'
import { log } from '../common/log'
import { rest } from '../common/rest'
import { rewindMemory } from '../contract'
import { messages, type SyncStep } from '../messages'
import { type MessageModel, MessageType } from '../models'
import { onForeground } from '../platform/foreground'
import { replies } from '../replies'
import { onReconnect } from '../session'
import { awayNotices } from './awayNotices'
import { MessageService } from './MessageService'

const pageSize = 100
const longestPause = 300_000
/** After a failure to listen for news, in milliseconds. */
const pauseBetweenNews = 10_000

/** While the app is not in view, in milliseconds. Characters write to those who look for it. */
const pauseBetweenLooks = 600_000

/** This device has all messages, at the start and whenever something may have changed. */
export const chatsSynced = event()

/** The user has deleted all chats with a character on another device. The value is the id of one of them. */
export const deletedElsewhere = event<string>()

/**
 * Syncs the messages on this device with the service. The position is stored together with the messages, so a sync can
 * be interrupted at any time.
 */
class ChatHistorySync {
  /** The result of the last sync, or null before the first one since the app started. */
  outcome: 'succeeded' | 'failed' | null = null
  readonly #account: Account
  readonly #service: MessageService
  readonly #messages = messages()
  readonly #replies = replies()
  #running: Promise<void> | null = null
  /** The state of the service at the last sync. */
  #seen = ''
  #last: Promise<unknown> = Promise.resolve()

  constructor(account: Account) {
    this.#account = account
    this.#service = new MessageService(account)
    makeAutoObservable(this)
  }

  /** Fetches everything that this device lacks. Throws if the service doesn't answer. */
  run(): Promise<void> {
    this.#running ??= this.#readAll()
      .then(() => {
        this.setOutcome('succeeded')
        chatsSynced.emit()
      })
      .catch(error => {
        this.setOutcome('failed')
        throw error
      })
      .finally(() => {
        this.#running = null
      })
    return this.#running
  }

  setOutcome(outcome: 'succeeded' | 'failed') {
    this.outcome = outcome
  }

  /**
   * The user has seen all of a chat, or only the messages with these ids. They aren't new on their other devices either.
   */
  async markRead(botId: string, ids?: readonly string[]) {
    if (await this.#messages.markRead(botId, ids)) await this.#tellSeen()
  }

  /** Fetches the newest messages of a chat again, since they may have changed on another device. */
  async refresh(botId: string) {
    const { cursor } = await this.#messages.progress()
    if (cursor < 0) await this.#begin()
    await this.inTurn(async service => this.#merge(answered(await service.newest(botId, 50))))
  }

  /** Returns these messages with the numbers that the service gave them. Throws if it doesn't have all of them. */
  async numbered(ids: readonly string[]): Promise<MessageModel[]> {
    for (let attempt = 0; ; attempt++) {
      const found = await this.#messages.messages(ids)
      if (found.length === ids.length && found.every(message => message.seq > 0)) return found
      if (attempt === 3) throw new Error('Required message sequences are not available yet')
      // The service may need a moment for messages that it has just written.
      await new Promise(resolve => setTimeout(resolve, attempt * 1000))
      await this.run()
    }
  }

  /** Runs requests one after the other, because nothing may change on the service during a sync. */
  inTurn<T>(work: (service: MessageService) => Promise<T>): Promise<T> {
    const mine = this.#last.then(() => work(this.#service))
    this.#last = mine.catch(() => {})
    return mine
  }

  /** Syncs whenever the user returns or another device has news, and retries after a failure. */
  async keepUp() {
    for (let pause = 1000; ; pause = Math.min(pause * 2, longestPause)) {
      const isDone = await this.#isUpToDate()
      if (isDone) pause = 1000
      await this.#newOccasion(isDone ? null : pause)
    }
  }

  async #isUpToDate(): Promise<boolean> {
    try {
      await this.run()
      const { doubtful } = await this.#messages.progress()
      return doubtful.length === 0
    } catch (error) {
      this.#account.gone.throwIfAborted()
      log.warning('Chat history sync failed', 'CHAT_SYNC', error)
      return false
    }
  }

  #newOccasion(limit: number | null): Promise<void> {
    return new Promise(resolve => {
      const heard = new AbortController()
      const end = () => {
        heard.abort()
        resolve()
      }
      const until = { signal: heard.signal }
      window.addEventListener('online', end, until)
      onReconnect(end, heard.signal)
      onForeground(end, heard.signal)
      this.#account.gone.addEventListener('abort', end, until)
      if (limit) setTimeout(end, limit)
      else this.#listen(end, heard.signal).catch(() => {})
    })
  }

  /** Calls `end` when there is news, as long as the user looks at the app or wants to be told. */
  async #listen(end: () => void, heard: AbortSignal) {
    const begun = Date.now()
    while (document.visibilityState === 'visible' || awayNotices.isOn) {
      const asked = Date.now()
      const state = await this.#service.news(this.#seen, heard)
      // It is away, or doesn't wait for news.
      if (state === null || (state === this.#seen && Date.now() - asked < 1000)) await rest(pauseBetweenNews, heard)
      else if (state !== this.#seen) {
        // Most of it is this device's own.
        await when(() => !this.#replies.isWriting, { signal: heard })
        return end()
      } else if (document.hidden && Date.now() - begun > pauseBetweenLooks) return end()
    }
  }

  async #readAll() {
    const maximum = await this.#begin()
    await this.#readNew(maximum)
    await this.#readDoubtful()
    await this.#readOld()
    await this.#tellSeen()
    await this.#forgetMemories()
  }

  async #begin(): Promise<number> {
    const { changed } = await this.#messages.progress()
    const { seq: maximum, state, ...news } = answered(await this.#service.state(changed < 0 ? null : changed))
    await this.#messages.begin(maximum, news.changed, news.seqList)
    this.#seen = state
    return maximum
  }

  async #readNew(maximum: number) {
    let { cursor } = await this.#messages.progress()
    while (cursor < maximum) {
      const before = cursor
      await this.inTurn(async service => {
        const page = answered(await service.after(before, pageSize))
        cursor = Math.max(before, ...page.map(message => message.seq))
        await this.#merge(page, { cursor })
      })
      // Nothing there yet, or no longer: don't let that delay the rest.
      if (cursor === before) return
    }
  }

  async #readOld() {
    let { backfill } = await this.#messages.progress()
    while (backfill > 0) {
      await this.inTurn(async service => {
        const page = answered(await service.upTo(backfill, pageSize))
        backfill = Math.min(lowestOf(page), backfill) - 1
        await this.#merge(page, { backfill })
      })
    }
  }

  async #readDoubtful() {
    let { doubtful } = await this.#messages.progress()
    while (doubtful.length > 0) {
      await this.inTurn(async service => {
        const highest = Math.max(...doubtful)
        const length = highest - Math.min(...doubtful) + 1
        const page = answered(await service.upTo(highest, Math.min(length, pageSize)))
        const lowest = lowestOf(page)
        doubtful = doubtful.filter(number => number < lowest)
        await this.#merge(page, { settled: { lowest, highest } })
      })
    }
  }

  async #merge(page: MessageModel[], step: SyncStep = {}) {
    const chats = [...new Set(page.map(message => message.bot_id))]
    const generating = chats.filter(botId => this.#replies.isGenerating(botId))
    const deletions = page.filter(message => message.content_type === MessageType.deleteConversation)
    const known = await this.#messages.messages(deletions.map(message => message.client_msg_id))
    const takenBack = await this.#messages.merge(page, generating, step)
    for (const { client_msg_id: id, bot_id: botId } of deletions) {
      const isNews = !known.some(message => message.client_msg_id === id)
      if (isNews && !(await this.#messages.hasBegun(botId))) deletedElsewhere.emit(botId)
    }
    for (const { bot_id: botId, seq } of takenBack) await this.#service.delete(botId, [seq])
  }

  #tellSeen(): Promise<void> {
    return this.inTurn(async service => {
      const { seen } = await this.#messages.progress()
      if (seen.length > 0 && (await service.markDisplayed(seen))) await this.#messages.seenEverywhere(seen)
    })
  }

  /** Rewound messages must be removed from the character's memory, too. */
  async #forgetMemories() {
    const { memories } = await this.#messages.progress()
    for (const memory of memories) {
      const { result } = await ask(rewindMemory, memory, { signal: this.#account.gone })
      if (result) await this.#messages.forgotten(memory)
    }
  }
}

export const chatHistory = perAccount(account => new ChatHistorySync(account))

function answered<T>(answer: T | null): T {
  if (answer === null) throw new Error('The message service gave no answer')
  return answer
}

/** An empty page means that there are no older messages. */
function lowestOf(page: MessageModel[]): number {
  const numbers = page.map(message => message.seq).filter(number => number > 0)
  return numbers.length > 0 ? Math.min(...numbers) : 1
}
