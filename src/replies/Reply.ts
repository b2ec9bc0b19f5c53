import { makeAutoObservable, observableRef } from 'mobx'
import { type XMPPMessageModel, XMPPMsgStatus } from '../models'
import { type ChatStreamException, isConnectionError } from './ChatStreamException'

/** A character's reply as a page shows it, while it is being written and after. */
export class Reply {
  state: 'writing' | 'done' | 'failed' | 'cancelled' = 'writing'
  /** Its messages as far as they have come, in order. Those that still grow have the status `sending`. */
  messages: readonly XMPPMessageModel[] = []
  /** Why it failed. */
  error: ChatStreamException | null = null
  readonly #cancelled = new AbortController()

  constructor() {
    makeAutoObservable(this, { messages: observableRef, error: observableRef, cancelled: false })
  }

  get cancelled(): AbortSignal {
    return this.#cancelled.signal
  }

  /** It could not be heard to its end, which says nothing about the reply itself. */
  get isInterrupted(): boolean {
    return this.error !== null && isConnectionError(this.error)
  }

  cancel() {
    this.end('cancelled')
    this.#cancelled.abort()
  }

  show(messages: readonly XMPPMessageModel[]) {
    if (this.state === 'writing') this.messages = messages
  }

  /** What is not finished by now never will be. */
  end(state: 'done' | 'failed' | 'cancelled', error: ChatStreamException | null = null) {
    if (this.state !== 'writing') return
    this.state = state
    this.error = error
    this.messages = this.messages.filter(message => message.status === XMPPMsgStatus.succeeded)
  }
}
