import { makeAutoObservable, observableRef } from 'mobx'

/** What stands between asterisks: something that is done, not said. */
export const actions = /\*+[^*]+\*+/g

interface Options {
  text?: string
  /** How many letters there may be. */
  maxLength?: () => number
  /** Told when the user begins an action with the sign for it. */
  onAction?: () => void
}

/** A text with *actions*, and the field in which it is being written. */
export class ChatPageTextFieldController {
  text: string
  hasFocus = false
  /** Where the user is to go on writing. It is a new object for every wish. */
  caret: { at: number } | null = null
  /** The field on the page, while there is one. */
  field: HTMLTextAreaElement | null = null
  readonly #maxLength: () => number
  readonly #onAction: Options['onAction']

  constructor({ text = '', maxLength = () => Number.POSITIVE_INFINITY, onAction }: Options = {}) {
    this.text = text
    this.#maxLength = maxLength
    this.#onAction = onAction
    makeAutoObservable(this, { caret: observableRef, field: false }, { autoBind: true })
  }

  /** There is more than blanks. */
  get hasText(): boolean {
    return /\S/.test(this.text)
  }

  get maxLength(): number {
    return this.#maxLength()
  }

  setText(text: string) {
    this.text = text.slice(0, Math.max(this.text.length, this.maxLength))
  }

  /** Who types on while a text is on its way keeps that. */
  sent(text: string) {
    if (this.text.startsWith(text)) this.text = this.text.slice(text.length)
  }

  setFocus(hasFocus: boolean) {
    this.hasFocus = hasFocus
  }

  /** What was typed becomes an action, or a new one begins behind it. */
  onTapAsterisk() {
    if (this.text.length >= this.maxLength) return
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
  // Nothing but asterisks: the user goes on in the middle of them.
  const even = action.trim().length % 2 ? `${action}*` : action
  return { text: even, caret: even.trim().length / 2 }
}
