import { makeAutoObservable, observableRef } from 'mobx'
import { SessionEnded } from '../../../common/account'
import { log } from '../../../common/log'
import { messageDatabase, messages, type Page } from '../../../messages'
import {
  compareNewestFirst,
  isFromCharacter,
  isFromUser,
  isValidMessage,
  type MessageModel,
  type MessagePosition,
} from '../../../models'

type End = 'older' | 'newer'

export const pageSize = 50
/** The position before all messages. */
export const chatBegin: MessagePosition = { send_time: 0, client_msg_id: '' }
/** The most messages that are loaded at once, however long somebody keeps scrolling. */
const mostMessages = 400

let count = 0

/** The loaded part of a chat, oldest message first. It grows and shrinks at either end. */
export class ChatPart {
  /** Identifies this part. */
  readonly key = ++count
  messages: readonly MessageModel[] = []
  hasOlder: boolean
  hasNewer: boolean
  /** The messages could not be read from the device. */
  failed = false
  readonly #botId: string
  readonly #start: MessagePosition | undefined
  #isReading = false

  /** Starts at a position, or with the newest messages. */
  constructor(botId: string, start?: MessagePosition) {
    this.#botId = botId
    this.#start = start
    this.hasOlder = start !== chatBegin
    this.hasNewer = start !== undefined
    makeAutoObservable(this, { messages: observableRef })
  }

  /** Loads the next page at one end, unless one is already loading. */
  async load(end: End) {
    const edge = this.messages.at(end === 'older' ? 0 : -1)
    const hasMore = end === 'older' ? this.hasOlder : this.hasNewer
    if (!hasMore || this.failed || this.#isReading) return
    this.#isReading = true
    try {
      const page: Page = edge ? (end === 'older' ? { before: edge } : { after: edge }) : { after: this.#start }
      this.add(await messages().page(this.#botId, { ...page, limit: pageSize }), end)
    } catch (error) {
      if (error instanceof SessionEnded) throw error
      log.error('messages cannot be read', 'CHAT', error)
      this.setFailed(true)
    } finally {
      this.#isReading = false
    }
  }

  async retry() {
    this.setFailed(false)
    if (messageDatabase().failed) messageDatabase().open()
    await this.load(this.hasNewer ? 'newer' : 'older')
  }

  add(page: readonly MessageModel[], end: End) {
    const isWhole = page.length === pageSize
    if (end === 'older') this.hasOlder = isWhole
    else this.hasNewer = isWhole
    this.#merge(page)
    const surplus = this.messages.length - mostMessages
    if (surplus > 0) this.drop(end === 'older' ? 'newer' : 'older', surplus)
  }

  /** Removes messages that are far from the visible ones. */
  drop(end: End, count: number) {
    if (count < 1) return
    if (end === 'older') {
      this.messages = this.messages.slice(count)
      this.hasOlder = true
    } else {
      this.messages = this.messages.slice(0, -count)
      this.hasNewer = true
    }
  }

  /** Applies changes to this chat's messages. Those outside the loaded part are read when needed. */
  follow(changed: readonly MessageModel[]) {
    const ours = changed.filter(message => message.bot_id === this.#botId)
    if (ours.length === 0) return
    const [first, last] = [this.messages[0], this.messages.at(-1)]
    const isBeyond = (message: MessageModel) =>
      (this.hasOlder && !(first && isInOrder(first, message))) || (this.hasNewer && !(last && isInOrder(message, last)))
    this.#merge(ours, message => !isBeyond(message))
  }

  setFailed(failed: boolean) {
    this.failed = failed
  }

  #merge(fresh: readonly MessageModel[], fits = (_: MessageModel) => true) {
    const ids = new Set(fresh.map(message => message.client_msg_id))
    const others = this.messages.filter(message => !ids.has(message.client_msg_id))
    const shown = fresh.filter(message => isSaid(message) && fits(message))
    this.messages = [...others, ...shown].sort((a, b) => compareNewestFirst(b, a))
  }
}

/** Only messages from the user or the character, not the service's own records. */
const isSaid = (message: MessageModel) => isValidMessage(message) && (isFromUser(message) || isFromCharacter(message))

const isInOrder = (a: MessagePosition, b: MessagePosition) => compareNewestFirst(a, b) >= 0
