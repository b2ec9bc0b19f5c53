import { makeAutoObservable, reaction } from 'mobx'
import { SessionEnded } from '../../common/account'
import { log } from '../../common/log'
import { serviceTime } from '../../common/serviceTime'
import { t } from '../../i18n'
import { messages, rewindConversation, sending } from '../../messaging'
import {
  ExtendMessageModel,
  isFromCharacter,
  isFromUser,
  isQuestion,
  makeMessageId,
  newOutgoing,
  trackTypeName,
  type XMPPMessageModel,
  XMPPMsgStatus,
  XMPPMsgType,
} from '../../models'
import { replies } from '../../replies'
import { isDeviceFull } from '../../storage'
import { busy, toast } from '../../ui'
import type { Chat } from './Chat'
import type { ChatVisit } from './ChatVisit'
import type { ChatMessageList } from './list/ChatMessageList'

/** User and character take turns: the user says something, asks for another answer, or goes back. */
export class ChatTurns {
  /** From the moment in which the user says something until it is answered, or has failed. */
  isAsking = false
  /** The user has done their part, and the character has not begun yet. */
  isExpecting = false
  /** The questions that were answered anew since the page was opened, as often as that happened. */
  readonly regenerated: string[] = []
  readonly #chat: Chat
  readonly #list: ChatMessageList
  readonly #visit: ChatVisit
  #goOnClickCount = 0

  constructor(chat: Chat, list: ChatMessageList, visit: ChatVisit) {
    this.#chat = chat
    this.#list = list
    this.#visit = visit
    makeAutoObservable(this, { regenerated: false }, { autoBind: true })
    reaction(
      () => replies().isGenerating(chat.id),
      () => this.expect(false),
      { signal: chat.gone },
    )
    // In another history the user is free to write.
    reaction(
      () => chat.id,
      () => this.end(),
      { signal: chat.gone },
    )
  }

  /** Nothing can be asked now. */
  get isAnswering(): boolean {
    return this.isAsking || replies().isGenerating(this.#chat.id)
  }

  /** Gives whether the text was taken: then it is on the device. */
  say(text: string): Promise<boolean> {
    return this.#ask(async () => {
      const ex = ExtendMessageModel.make({ analyticsParam: this.#visit.analyticsParam })
      const [message] = await messages().save([{ ...newOutgoing(this.#chat.id, XMPPMsgType.text, text), ex }])
      this.#chat.track('MessageSendStart', { messageType: 'text', from: this.#chat.from })
      return message!
    })
  }

  /** The character says more, without being asked something. */
  goOn() {
    return this.#ask(async () => {
      this.#chat.track('GoOnButtonClick', { click_count: ++this.#goOnClickCount })
      return newOutgoing(this.#chat.id, XMPPMsgType.goOn)
    })
  }

  resend(message: XMPPMessageModel) {
    return this.#ask(async () => {
      this.#chat.track('ResendClick')
      const again = { ...message, client_msg_id: makeMessageId(), send_time: serviceTime() * 1000, seq: 0 }
      return messages().sendAgain(message.client_msg_id, { ...again, status: XMPPMsgStatus.sending })
    })
  }

  /** Asks for another answer in the place of the last one. */
  regenerate() {
    return this.#ask(async () => {
      const start = this.#list.rows.findLast(isFromUser)?.send_time ?? 0
      const said = await messages().since(this.#chat.id, start)
      // The user may have let the character go on since, also in vain.
      const last = said.findLastIndex(isFromCharacter)
      const at = said.findLastIndex((message, i) => i < last && isQuestion(message))
      const answers = said.slice(at + 1).filter(isFromCharacter)
      if (at < 0) {
        toast.error(t('somethingWentWrongTryAgain'))
        return null
      }
      this.expect()
      if (!(await this.#takeBack(answers))) return null
      const [question, answer] = [said[at]!, answers[0]!]
      this.regenerated.push(question.client_msg_id)
      this.#chat.track('MessageRegenerate', {
        messageId: answer.client_msg_id,
        messageType: trackTypeName(answer),
        message_mode: this.#chat.bot.messageMode,
      })
      return question
    })
  }

  /** Goes back to a message: what was said after it is gone. */
  async rewindTo(message: XMPPMessageModel) {
    const said = await messages().since(this.#chat.id, message.send_time)
    const later = said.slice(said.findIndex(other => other.client_msg_id === message.client_msg_id) + 1)
    if (later.length === 0) return
    const isDone = busy(this.#takeBack(later))
    this.#list.goTo('newest')
    if (!(await isDone)) this.#list.jumpToMessage(message)
  }

  begin() {
    this.isAsking = true
  }

  expect(isExpecting = true) {
    this.isExpecting = isExpecting
  }

  end(chatId = this.#chat.id) {
    if (chatId !== this.#chat.id) return
    this.isAsking = false
    this.isExpecting = false
  }

  answered({ bot_id: chatId, status }: XMPPMessageModel) {
    const wasCancelled = replies().of(chatId)?.state === 'cancelled'
    if (status === XMPPMsgStatus.failed && !wasCancelled && !this.#chat.gone.aborted) {
      toast.error(t(isDeviceFull() ? 'deviceFull' : 'messageSendingFailed'))
    }
  }

  /** Until the character has answered, nothing else is asked. Gives whether there was something to answer. */
  async #ask(prepare: () => Promise<XMPPMessageModel | null>): Promise<boolean> {
    if (this.isAnswering) return false
    this.begin()
    const question = await prepare().catch(error => {
      if (error instanceof SessionEnded) throw error
      log.error('the device keeps no messages', 'CHAT', error)
      toast.error(t(isDeviceFull() ? 'deviceFull' : 'messageSendingFailed'))
      return null
    })
    if (question) {
      this.expect()
      this.#list.jumpToNewest()
      const done = sending().send(question).then(this.answered)
      void done.finally(() => this.end(question.bot_id))
    } else {
      this.end()
    }
    return question !== null
  }

  /** They are out of sight at once, and come back when the service refuses. */
  async #takeBack(said: readonly XMPPMessageModel[]): Promise<boolean> {
    const ids = said.map(message => message.client_msg_id)
    this.#list.hide(ids)
    const isDone = (await rewindConversation(this.#chat.id, ids)) !== null
    this.#list.hide([])
    if (!isDone) toast.error(t('somethingWentWrongTryAgain'))
    return isDone
  }
}
