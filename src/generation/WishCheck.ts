import { makeAutoObservable, observableRef, reaction } from 'mobx'
import type { GenerateKind, Wish } from './GenerateTask'

interface Question<W extends Wish> {
  kind: GenerateKind<W>
  /** What the user asks for. `null` while something is missing. */
  wish: () => W | null
  /** The user is about to ask for it. */
  isOpen: () => boolean
}

/** In milliseconds, after the last change. */
const pause = 600

/** Tells what will not be in a result, before it is paid. */
export class WishCheck<W extends Wish> {
  /** What the service says about a wish. */
  answer = { about: '', missing: '' }
  readonly #question: Question<W>

  constructor(question: Question<W>, gone: AbortSignal) {
    this.#question = question
    makeAutoObservable(this, { answer: observableRef })
    reaction(
      () => (question.isOpen() ? this.#wording : ''),
      wording => wording && void this.#ask(),
      { delay: pause, fireImmediately: true, signal: gone },
    )
  }

  get missing(): string {
    return this.answer.about === this.#wording ? this.answer.missing : ''
  }

  /** Returns `false` if the user only learns now that something will be missing. */
  async isTold(): Promise<boolean> {
    if (this.answer.about === this.#wording) return true
    await this.#ask()
    return !this.missing
  }

  hear(about: string, missing: string) {
    this.answer = { about, missing }
  }

  /** The same wish is only asked about once. */
  get #wording(): string {
    const { kind, wish } = this.#question
    const wanted = wish()
    return wanted && kind.missing ? JSON.stringify(wanted) : ''
  }

  async #ask() {
    const about = this.#wording
    const { kind, wish } = this.#question
    const wanted = wish()
    const missing = wanted && (await kind.missing?.(wanted))
    if (typeof missing === 'string') this.hear(about, missing)
  }
}
