import { makeAutoObservable, observableRef } from 'mobx'
import { type MessageModel, MessageStatus } from '../models'
import { type ChatStreamException, isConnectionError } from './ChatStreamException'

/** A character's reply for display, during and after writing. */
export class Reply {
  state: 'writing' | 'done' | 'failed' | 'cancelled' = 'writing'
  /** The messages so far, in order. Incomplete ones have the status `sending`. */
  messages: readonly MessageModel[] = []
  /** Why it failed. */
  error: ChatStreamException | null = null
  readonly #cancelled = new AbortController()

  constructor() {
    makeAutoObservable(this, { messages: observableRef, error: observableRef, cancelled: false })
  }

  get cancelled(): AbortSignal {
    return this.#cancelled.signal
  }

  /** The connection broke, which says nothing about the reply itself. */
  get isInterrupted(): boolean {
    return this.error !== null && isConnectionError(this.error)
  }

  cancel() {
    this.end('cancelled')
    this.#cancelled.abort()
  }

  show(messages: readonly MessageModel[]) {
    if (this.state === 'writing') this.messages = messages
  }

  /** Anything unfinished stays so. */
  end(state: 'done' | 'failed' | 'cancelled', error: ChatStreamException | null = null) {
    if (this.state !== 'writing') return
    this.state = state
    this.error = error
    this.messages = this.messages.filter(message => message.status === MessageStatus.succeeded)
  }
}
