import { makeAutoObservable, reaction } from 'mobx'
import { currentMessageMode } from '../../characters'
import { SessionEnded } from '../../common/account'
import { log } from '../../common/log'
import { serviceTime } from '../../common/serviceTime'
import { t } from '../../i18n'
import { messages } from '../../messages'
import { budget, isCry, outbox, outgoingPictures, recordedCry, rewindConversation } from '../../messaging'
import {
  type AudioMessageModel,
  contentObject,
  ExtendMessageModel,
  isFromCharacter,
  isFromUser,
  isQuestion,
  type MessageModel,
  MessageStatus,
  MessageType,
  makeMessageId,
  messageText,
  newOutgoing,
  trackTypeName,
} from '../../models'
import { greetings, type PaidReply, replies, replyPaid } from '../../replies'
import { userManager } from '../../session'
import { isDeviceFull } from '../../storage'
import { busy, toast } from '../../ui'
import type { Chat } from './Chat'
import type { ChatVisit } from './ChatVisit'
import type { ChatMessageList } from './list/ChatMessageList'
import { payForStory } from './story/payForStory'

/** The longest time that the user's text waits for the greeting, in milliseconds. */
const greetingTime = 5000

/** Takes turns between the user and the character: writing, asking for another answer, rewinding. */
export class ChatTurns {
  /** The user's question is being prepared. */
  isAsking = false
  /** The user's turn is done, and the character hasn't started yet. */
  isExpecting = false
  /** The last answer that cost something. */
  paid: PaidReply | null = null
  /** The ids of all regenerated questions since the page was opened, with repetitions. */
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
    replyPaid.on(this.showCost, chat.gone)
    // In another history, the user is free to write.
    reaction(
      () => chat.id,
      () => this.end(),
      { signal: chat.gone },
    )
  }

  /** The user has to wait for the current answer. */
  get isAnswering(): boolean {
    const { id } = this.#chat
    return this.isAsking || outbox().isBusy(id) || replies().isGenerating(id)
  }

  get isBusy(): boolean {
    return this.isAnswering
  }

  /** There are free messages left. Pictures don't use them up, but can't do without them either. */
  get canSay(): boolean {
    return budget().free > 0
  }

  /** `picture` is a data URL. Returns whether the message was accepted; it is then stored on the device. */
  say(text: string, picture = ''): Promise<boolean> {
    return this.#ask(async () => {
      if (!(await this.#maySay(() => isCry(this.#chat.id, text)))) return null
      return picture
        ? this.#write(MessageType.image, JSON.stringify({ sourcePath: picture, textMsg: text.trim() }))
        : this.#write(MessageType.text, text)
    })
  }

  async #maySay(isCry: () => Promise<boolean>): Promise<boolean> {
    if (this.canSay) return payForStory(this.#chat.bot, isCry)
    if (await isCry()) return true
    toast.warn(t('noFreeMessagesLeft'))
    return false
  }

  /** Recordings needn't wait until the character has answered. Returns whether the message is stored on the device. */
  async sayAloud(voice: AudioMessageModel): Promise<boolean> {
    let said = voice
    const isHeard = async () => {
      said = (await busy(recordedCry(this.#chat.id, voice))) ?? voice
      return said !== voice
    }
    if (!(await this.#maySay(isHeard))) return false
    const question = await this.#write(MessageType.audio, JSON.stringify(said)).catch(this.#notKept)
    if (question) void this.#send(question)
    return question !== null
  }

  /** Lets the character continue without a question. */
  goOn() {
    return this.#ask(async () => {
      this.#chat.track('GoOnButtonClick', { click_count: ++this.#goOnClickCount })
      if (!(await this.#pays())) return null
      return newOutgoing(this.#chat.id, MessageType.goOn)
    })
  }

  resend(message: MessageModel) {
    return this.#ask(async () => {
      this.#chat.track('ResendClick')
      if (!this.canSay && !(await isCry(this.#chat.id, messageText(message)))) {
        toast.warn(t('noFreeMessagesLeft'))
        return null
      }
      if (!(await this.#pays(message))) return null
      return messages().sayAgain(message, { client_msg_id: makeMessageId(), send_time: serviceTime() * 1000 })
    })
  }

  /** Replaces the last answer with a new one. */
  regenerate() {
    return this.#ask(async () => {
      const start = this.#list.rows.findLast(isFromUser)?.send_time ?? 0
      const said = await messages().since(this.#chat.id, start)
      // The user may have let the character continue since, perhaps without success.
      const last = said.findLastIndex(isFromCharacter)
      const at = said.findLastIndex((message, i) => i < last && isQuestion(message))
      const answers = said.slice(at + 1).filter(isFromCharacter)
      if (at < 0) {
        toast.error(t('somethingWentWrongTryAgain'))
        return null
      }
      const [question, answer] = [said[at]!, answers[0]!]
      if (!(await this.#pays(question))) return null
      this.expect()
      if (!(await this.#takeBack(question, answers))) return null
      this.regenerated.push(question.client_msg_id)
      this.#chat.track('MessageRegenerate', {
        messageId: answer.client_msg_id,
        messageType: trackTypeName(answer),
        message_mode: this.#chat.bot.messageMode,
      })
      return question
    })
  }

  /** Asks again with other words to a voice message. */
  correct(message: MessageModel, text: string) {
    return this.#ask(async () => {
      const later = await messages().since(this.#chat.id, message.send_time + 1)
      if (!(await this.#pays(message))) return null
      this.expect()
      if (!(await this.#takeBack(message, later))) return null
      return { ...message, content: JSON.stringify({ ...contentObject(message.content), content: text }) }
    })
  }

  /** Removes everything after a message. */
  async rewindTo(message: MessageModel) {
    const later = await messages().since(this.#chat.id, message.send_time + 1)
    if (later.length === 0 && !this.isAnswering) return
    const isDone = busy(this.#takeBack(message, later))
    this.#list.goTo('newest')
    if (!(await isDone)) this.#list.jumpToMessage(message)
  }

  begin() {
    this.isAsking = true
  }

  expect(isExpecting = true) {
    this.isExpecting = isExpecting
  }

  end() {
    this.isAsking = false
    this.isExpecting = false
  }

  showCost(paid: PaidReply) {
    this.paid = paid
  }

  /** Allows one question at a time. Returns whether there was something to answer. */
  async #ask(prepare: () => Promise<MessageModel | null>): Promise<boolean> {
    if (this.isAnswering) return false
    this.begin()
    const question = await prepare().catch(this.#notKept)
    this.end()
    if (!question) return false
    void this.#send(question)
    return true
  }

  /** The answer may cost something, but only once for each question in the same mode. */
  async #pays(question?: MessageModel): Promise<boolean> {
    const { bot } = this.#chat
    return question?.ex?.messageMode === currentMessageMode(bot).mode || payForStory(bot)
  }

  async #write(type: number, content: string): Promise<MessageModel> {
    const { id, from } = this.#chat
    const ex = ExtendMessageModel.make({ analyticsParam: this.#visit.analyticsParam })
    const said = newOutgoing(id, type, content)
    const [message] = await messages().save([{ ...said, ex }])
    this.#chat.track('MessageSendStart', { messageType: trackTypeName(said), from })
    return message!
  }

  readonly #notKept = (error: unknown): null => {
    if (error instanceof SessionEnded) throw error
    log.error('the device keeps no messages', 'CHAT', error)
    this.#tellFailure()
    return null
  }

  #tellFailure(reason = '') {
    toast.refused(reason, t(isDeviceFull() ? 'deviceFull' : 'messageSendingFailed'))
  }

  async #send(question: MessageModel) {
    greetings().hurry(question.bot_id)
    this.expect()
    this.#list.jumpToNewest()
    await this.#letGreet()
    const ex = { ...(question.ex ?? ExtendMessageModel.make()), messageMode: currentMessageMode(this.#chat.bot).mode }
    const { status } = await outbox().send({ ...question, ex })
    if (question.bot_id === this.#chat.id) this.expect(false)
    // The page says by itself that there are no free messages left.
    const isKnown = this.#chat.gone.aborted || userManager.quota.hasRunOut
    if (status === MessageStatus.failed && !isKnown) this.#tellFailure(outgoingPictures().refusalOf(question))
  }

  /** In a new chat, the character has the first word. */
  async #letGreet() {
    if (userManager.isOffline || this.#list.rows.some(isFromCharacter)) return
    this.begin()
    await Promise.race([this.#visit.greeted, new Promise(resolve => setTimeout(resolve, greetingTime))])
    this.end()
  }

  /** Hides the messages at once, and shows them again if the service refuses. */
  async #takeBack(message: MessageModel, later: readonly MessageModel[]): Promise<boolean> {
    this.#list.hide(later.map(other => other.client_msg_id))
    const isDone = await rewindConversation(message)
    this.#list.hide([])
    if (!isDone) toast.failed()
    return isDone
  }
}
