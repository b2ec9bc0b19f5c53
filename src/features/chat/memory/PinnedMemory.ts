import { makeAutoObservable } from 'mobx'
import { ask } from '../../../api'
import { track } from '../../../common/track'
import { getPinnedMemory, setPinnedMemory } from '../../../contract'
import { t } from '../../../i18n'
import { onReconnect } from '../../../session'
import { busy, toast } from '../../../ui'

/** The longest text, in letters. */
export const mostLetters = 5000

/** The user's own notes for the character to keep in mind. */
export class PinnedMemory {
  text = ''
  saved = ''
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

  get isChanged(): boolean {
    return this.text !== this.saved
  }

  async load() {
    this.setState('loading')
    const { result, data } = await ask(getPinnedMemory, { botId: this.#chatId }, { signal: this.#gone })
    if (result) this.keep(data.memory)
    this.setState(result ? 'there' : 'failed')
  }

  change(text: string) {
    if (!this.isChanged) track('PinnedMemoryEdit')
    this.text = text
  }

  /** Adds a line and saves the text, if there is room. */
  async add(line: string) {
    const text = [this.text, line].filter(Boolean).join('\n')
    const { length } = [...text]
    if (length > mostLetters) return toast.error(t('tooLong', length, mostLetters))
    this.change(text)
    await this.save()
  }

  /** Keeps the text if the service refuses it. */
  async save() {
    const { text: memory } = this
    const { result, errorMsg } = await busy(ask(setPinnedMemory, { botId: this.#chatId, memory }))
    if (!result) return toast.error(errorMsg || t('saveFailed'))
    this.keep(memory)
    track('PinnedMemorySaveSuccess')
    toast.success(t('savedSuccessfully'))
  }

  cancel() {
    this.text = this.saved
  }

  keep(memory: string) {
    this.saved = memory
    this.text = memory
  }

  setState(state: PinnedMemory['state']) {
    this.state = state
  }
}
