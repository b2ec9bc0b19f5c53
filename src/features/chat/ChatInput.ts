import { makeAutoObservable, reaction } from 'mobx'
import { wordsLimit } from '../../characters'
import { draftOf } from '../../messaging'
import { ChatPageTextFieldController } from '../../ui'
import type { Chat } from './Chat'
import type { ChatTurns } from './ChatTurns'
import { showChatStarters } from './starters/showChatStarters'

/** The input field. Each chat keeps its unsent text. */
export class ChatInput {
  readonly field: ChatPageTextFieldController
  readonly #chat: Chat
  readonly #turns: ChatTurns

  constructor(chat: Chat, turns: ChatTurns) {
    this.#chat = chat
    this.#turns = turns
    this.field = new ChatPageTextFieldController({
      text: draftOf(chat.id).get(),
      maxLength: () => wordsLimit(chat.bot),
      onAction: () => chat.track('ActionButtonClick'),
    })
    makeAutoObservable(this, { field: false }, { autoBind: true })
    const signal = chat.gone
    reaction(
      () => chat.id,
      id => this.field.setText(draftOf(id).get()),
      { signal },
    )
    reaction(
      () => this.field.text,
      draft => void (draft ? draftOf(chat.id).set(draft) : draftOf(chat.id).remove()),
      { signal },
    )
  }

  get canSend(): boolean {
    return this.field.canBeSent && !this.#turns.isAnswering
  }

  closeKeyboard() {
    this.field.field?.blur()
  }

  /** The field is only cleared if the text was accepted. */
  async sendTextMessage() {
    const { text } = this.field
    if (this.canSend && (await this.#turns.say(text))) this.field.sent(text)
  }

  /** Sends a line that the user picks. If that isn't possible now, it waits in the field, after what is there. */
  async onTapShortcut() {
    this.closeKeyboard()
    const text = await showChatStarters(this.#chat)
    if (text && !(await this.#turns.say(text))) this.field.setText([this.field.text, text].filter(Boolean).join(' '))
  }
}
