import { makeAutoObservable, observableRef } from 'mobx'

/** Text between asterisks: something that is done, not said. */
export const actions = /\*+[^*]+\*+/g

interface Options {
  text?: string
  /** The maximum length. */
  maxLength?: () => number
  /** Called when the user starts an action by typing an asterisk. */
  onAction?: () => void
}

/** A text with *actions* and the field that it is typed in. */
export class ChatPageTextFieldController {
  text: string
  hasFocus = false
  /** Where to put the cursor. Each request is a new object. */
  caret: { at: number } | null = null
  /** The mounted field, if any. */
  field: HTMLTextAreaElement | null = null
  readonly #maxLength: () => number
  readonly #onAction: Options['onAction']

  constructor({ text = '', maxLength = () => Number.POSITIVE_INFINITY, onAction }: Options = {}) {
    this.text = text
    this.#maxLength = maxLength
    this.#onAction = onAction
    makeAutoObservable(this, { caret: observableRef, field: false }, { autoBind: true })
  }

  /** The text isn't too long, and has more than white space and asterisks. */
  get canBeSent(): boolean {
    return /[^\s*]/.test(this.text) && !this.isTooLong
  }

  get maxLength(): number {
    return this.#maxLength()
  }

  /** The text is kept as typed. The user has to shorten it. */
  get isTooLong(): boolean {
    return this.text.length > this.maxLength
  }

  setText(text: string) {
    this.text = text
  }

  /** Keeps what was typed while the text was being sent. */
  sent(text: string) {
    if (this.text.startsWith(text)) this.text = this.text.slice(text.length)
  }

  setFocus(hasFocus: boolean) {
    this.hasFocus = hasFocus
  }

  /** Turns the typed text into an action, or starts a new one after it. */
  onTapAsterisk() {
    this.#onAction?.()
    this.field?.focus()
    const { text, caret } = withAction(this.text)
    this.text = text
    this.caret = { at: caret }
  }
}

export function withAction(text: string): { text: string; caret: number } {
  const isWord = /\S/.test(text) && !/[ \n\r]$/.test(text) && text.search(actions) < 0
  if (!isWord) return { text: `${text}**`, caret: text.length + 1 }
  const action = `*${text}*`
  if (!/^\s*\*+\s*$/.test(action)) return { text: action, caret: action.length }
  // Nothing but asterisks: put the cursor between them.
  const even = action.trim().length % 2 ? `${action}*` : action
  return { text: even, caret: even.trim().length / 2 }
}
