/*
 * Fetches suggested messages for one chat as soon as it is created, and again after a reconnect if
 * the last attempt failed.
 */
import { makeAutoObservable } from 'mobx'
import { ask } from '../../../api'
import { proposeMessages } from '../../../contract'
import { onReconnect } from '../../../session'

/** What the user could say next, as the service sees it. */
export class ChatProposals {
  texts: readonly string[] = []
  state: 'loading' | 'failed' | 'there' = 'loading'
  readonly #chatId: string
  readonly #gone: AbortSignal

  constructor(chatId: string, gone: AbortSignal) {
    this.#chatId = chatId
    this.#gone = gone
    makeAutoObservable(this, {}, { autoBind: true })
    void this.load()
    onReconnect(() => this.state === 'failed' && void this.load(), gone)
  }

  async load() {
    this.set('loading', [])
    const { result, data } = await ask(proposeMessages, { botId: this.#chatId }, { signal: this.#gone })
    this.set(result ? 'there' : 'failed', data.list)
  }

  /**
   * Both fields change in one action. `load` needs this after its `await`, where its own action
   * has already ended.
   */
  set(state: ChatProposals['state'], texts: readonly string[]) {
    this.state = state
    this.texts = texts
  }
}
