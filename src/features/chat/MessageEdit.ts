import { makeAutoObservable, observableRef, reaction } from 'mobx'
import { wordsLimit } from '../../characters'
import { t } from '../../i18n'
import { editMessage } from '../../messaging'
import { isFromUser, type MessageModel, messageText } from '../../models'
import { ChatPageTextFieldController, toast } from '../../ui'
import type { Chat } from './Chat'
import type { ChatMessageList } from './list/ChatMessageList'

/** Lets the user reword a reply. */
export class MessageEdit {
  message: MessageModel | null = null
  field = new ChatPageTextFieldController()
  isSaving = false
  readonly #chat: Chat
  readonly #list: ChatMessageList

  constructor(chat: Chat, list: ChatMessageList) {
    this.#chat = chat
    this.#list = list
    makeAutoObservable(this, { message: observableRef, field: observableRef }, { autoBind: true })
    // Another history has other messages.
    reaction(
      () => chat.id,
      () => this.saved(true),
      { signal: chat.gone },
    )
  }

  /** The user is in the middle of something here. */
  get isBusy(): boolean {
    return this.message !== null
  }

  get canSave(): boolean {
    return this.message !== null && this.field.canBeSent && this.field.text !== messageText(this.message)
  }

  start(message: MessageModel) {
    const text = messageText(message)
    // Replies may be longer than the user's own messages.
    const maxLength = () => Math.max(text.length, wordsLimit(this.#chat.bot))
    this.field = new ChatPageTextFieldController({ text, maxLength })
    this.message = message
  }

  /** Ends the edit when the user goes back. Returns whether there was one. */
  leave(): boolean {
    const isEditing = this.message !== null
    this.cancel()
    return isEditing
  }

  cancel() {
    if (!this.isSaving) this.message = null
  }

  async save() {
    const { message, field, canSave, isSaving } = this
    const question = this.#list.rows.findLast(isFromUser)
    if (!message || !canSave || isSaving) return
    this.isSaving = true
    const edited = question ? await editMessage(message, field.text, question) : null
    this.saved(edited !== null)
    if (!edited) return toast.error(t('saveChangesFailed'))
    this.#chat.track('MessageEdit', {
      messageId: message.client_msg_id,
      message_mode: this.#chat.bot.messageMode,
    })
  }

  /** If the service refuses, the edit stays open so that nothing is lost. */
  saved(isDone: boolean) {
    this.isSaving = false
    if (isDone) this.message = null
  }
}
