import { makeAutoObservable, observableRef } from 'mobx'
import { t } from '../../i18n'
import { editMessage } from '../../messaging'
import { isFromUser, messageText, type XMPPMessageModel } from '../../models'
import { toast } from '../../ui'
import type { Chat } from './Chat'
import type { ChatMessageList } from './list/ChatMessageList'

/** The user puts a reply into other words. */
export class MessageEdit {
  message: XMPPMessageModel | null = null
  text = ''
  isSaving = false
  readonly #chat: Chat
  readonly #list: ChatMessageList

  constructor(chat: Chat, list: ChatMessageList) {
    this.#chat = chat
    this.#list = list
    makeAutoObservable(this, { message: observableRef }, { autoBind: true })
  }

  get canSave(): boolean {
    return this.message !== null && /\S/.test(this.text) && this.text !== messageText(this.message) && !this.isSaving
  }

  start(message: XMPPMessageModel) {
    this.message = message
    this.text = messageText(message)
  }

  setText(text: string) {
    this.text = text
  }

  cancel() {
    if (!this.isSaving) this.message = null
  }

  async save() {
    const { message, text } = this
    const question = this.#list.rows.findLast(isFromUser)
    if (!message || !this.canSave || !question) return
    this.isSaving = true
    const edited = await editMessage(message, text, question)
    this.saved(edited !== null)
    if (edited) this.#chat.track('MessageEdit', { messageId: message.client_msg_id })
    else toast.error(t('saveChangesFailed'))
  }

  /** What was refused stays open, so that nothing is lost. */
  saved(isDone: boolean) {
    this.isSaving = false
    if (isDone) this.message = null
  }
}
