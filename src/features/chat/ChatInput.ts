import { makeAutoObservable, reaction } from 'mobx'
import { wordsLimit } from '../../characters'
import { missingLevel } from '../../generation'
import { t } from '../../i18n'
import { draftOf, draftPictureOf, isDraftSent } from '../../messaging'
import { open } from '../../navigation'
import { ChatPageTextFieldController, pickPhoto } from '../../ui'
import type { Chat } from './Chat'
import type { ChatTurns } from './ChatTurns'
import { showChatStarters } from './starters/showChatStarters'

/** The input field. Each chat keeps its unsent text and picture. */
export class ChatInput {
  readonly field: ChatPageTextFieldController
  isPickingImage = false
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
      id => {
        this.field.setText(draftOf(id).get())
        void this.#dropSent()
      },
      { signal },
    )
    reaction(
      () => this.field.text,
      draft => void (draft ? draftOf(chat.id).set(draft) : draftOf(chat.id).remove()),
      { signal },
    )
    void this.#dropSent()
  }

  /** The picture that goes with the text. Empty if there is none. */
  get pendingImage(): string {
    return draftPictureOf(this.#chat.id).get()
  }

  /** The user is in the middle of something here. */
  get isBusy(): boolean {
    return this.field.text !== ''
  }

  get canSend(): boolean {
    return this.#canSendWith(this.pendingImage)
  }

  closeKeyboard() {
    this.field.field?.blur()
  }

  async pickImage() {
    if (this.isPickingImage) return
    this.#setPicking(true)
    this.closeKeyboard()
    this.#chat.track('SendPicClick')
    const { id } = this.#chat
    try {
      const picture = await pickPhoto()
      if (!picture) return
      void draftPictureOf(id).set(picture)
      this.field.field?.focus()
    } finally {
      this.#setPicking(false)
    }
  }

  removePendingImage() {
    void draftPictureOf(this.#chat.id).remove()
  }

  /** The text and the picture are only removed if they were accepted. */
  async sendTextMessage() {
    const { pendingImage } = this
    const { id } = this.#chat
    if ((await this.sendWith(pendingImage)) && pendingImage) void draftPictureOf(id).remove()
  }

  /** Sends the text with this picture, if any. Returns whether it was accepted. */
  async sendWith(picture: string): Promise<boolean> {
    const { text } = this.field
    if (!this.#canSendWith(picture) || !(await this.#turns.say(text, picture))) return false
    this.field.sent(text)
    return true
  }

  /** Sends a line that the user picks. If that isn't possible now, it waits in the field, after what is there. */
  async onTapShortcut() {
    this.closeKeyboard()
    const text = await showChatStarters(this.#chat)
    if (text && !(await this.#turns.say(text))) this.field.setText([this.field.text, text].filter(Boolean).join(' '))
  }

  /**
   * Those who know each other a little say what it shall show. Others ask, beginning with a wish that they can go on with:
   * "Send me a selfie at the beach".
   */
  askForSelfie() {
    const { bot } = this.#chat
    if (!missingLevel(bot, 'selfie')) return void open('/selfie', { bot, from: 'chat_page' })
    const wish = t('sendMeASelfie')
    const { text } = this.field
    if (!text.includes(wish)) this.field.setText(`${[text.trim(), wish].filter(Boolean).join(' ')} `)
    this.field.field?.focus()
  }

  async #dropSent() {
    const { id, gone } = this.#chat
    const { text } = this.field
    if (!(await isDraftSent(id)) || gone.aborted || this.#chat.id !== id || this.field.text !== text) return
    this.field.setText('')
    this.removePendingImage()
  }

  #canSendWith(picture: string): boolean {
    const hasContent = this.field.canBeSent || (picture !== '' && !this.field.isTooLong)
    return hasContent && !this.#turns.isAnswering
  }

  #setPicking(isPicking: boolean) {
    this.isPickingImage = isPicking
  }
}
