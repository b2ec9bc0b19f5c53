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
    const problem = problemOf(text)
    if (problem) return toast.error(problem)
    this.change(text)
    await this.save()
  }

  /** Keeps the text if the service refuses it. */
  async save() {
    const problem = await busy(this.#save())
    if (problem !== null) return toast.refused(problem, t('saveFailed'))
    track('PinnedMemorySaveSuccess')
    toast.success(t('savedSuccessfully'))
  }

  /** Adds this device's changes to the latest text. Returns null, or why that is impossible. */
  async #save(): Promise<string | null> {
    const latest = await ask(getPinnedMemory, { botId: this.#chatId })
    if (!latest.result) return latest.errorMsg
    const memory = merged(this.text, this.saved, latest.data.memory)
    const problem = problemOf(memory)
    if (problem) return problem
    const { result, errorMsg } = await ask(setPinnedMemory, { botId: this.#chatId, memory })
    if (!result) return errorMsg
    this.keep(memory)
    return null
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

function problemOf(text: string): string | null {
  const { length } = [...text]
  return length > mostLetters ? t('tooLong', length, mostLetters) : null
}

/** Repeats the changes of a text, line by line, in a version that another device has saved since. */
function merged(text: string, before: string, latest: string): string {
  if (latest === before) return text
  const [lines, former] = [text.split('\n'), before.split('\n')]
  const left = latest.split('\n').filter(line => lines.includes(line) || !former.includes(line))
  const added = lines.filter(line => !former.includes(line) && !left.includes(line))
  return [...left, ...added].join('\n')
}
