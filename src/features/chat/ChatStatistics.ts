/*
 * Listens to the messages sent and received in one chat, and turns them into stored counters and
 * analytics events. A successful send raises the count for the character, the user's total and the
 * length of this conversation. Once chat.gone aborts, the length is reported together with the
 * regenerated questions.
 */
import { swipeCount } from '../../characters'
import { flag, whole } from '../../common/record'
import {
  type MessageModel,
  MessageStatus,
  messageReceived,
  messageSent,
  sentMessageCount,
  trackTypeName,
} from '../../models'
import { storedPerUser } from '../../storage'
import type { Chat } from './Chat'
import type { ChatTurns } from './ChatTurns'
import { countDayOneMessage } from './countDayOneMessage'
import type { ChatMessageList } from './list/ChatMessageList'

export const totalSentCount = storedPerUser('SEND_MESSAGE_COUNT', whole())
const hasSent = storedPerUser('USE_HAS_SEND_MESSAGE', flag())

/** Counts messages for the analytics, and for features that depend on these counts. */
export class ChatStatistics {
  readonly #chat: Chat
  readonly #list: ChatMessageList
  #conversationLength = 0

  constructor(chat: Chat, list: ChatMessageList, turns: ChatTurns) {
    this.#chat = chat
    this.#list = list
    // Reads chat.id at each event, so the filter follows when the page moves to another history.
    const isHere = (message: MessageModel) => message.bot_id === chat.id
    messageSent.on(message => isHere(message) && this.#sent(message), chat.gone)
    messageReceived.on(message => isHere(message) && this.#received(message), chat.gone)
    chat.gone.addEventListener('abort', () => {
      // Nothing is reported if no message was sent successfully during the visit.
      if (this.#conversationLength === 0) return
      // Regenerated ids a, a and b give 3 retries in total, but 2 unique messages.
      chat.track('ConversationEnd', {
        conversation_length: this.#conversationLength,
        retry_times_total: turns.regenerated.length,
        retry_times_unique_message: new Set(turns.regenerated).size,
      })
    })
  }

  #sent({ client_msg_id: messageId, status }: MessageModel) {
    if (status !== MessageStatus.succeeded) return
    const { userId } = this.#chat.bot
    const { from } = this.#chat
    const count = sentMessageCount(userId)
    // This and the next check must run before the counters below are raised, or the first message
    // would no longer look like one.
    if (count.get() === 0) this.#chat.track('FirstMessageSend', { messageType: 'text', messageId, from })
    if (!hasSent.get()) this.#chat.track('NewUserSendMessage', { from, swipe_times: swipeCount.get() })
    countDayOneMessage(this.#chat.bot, from)
    this.#conversationLength++
    void count.set(count.get() + 1)
    void totalSentCount.set(totalSentCount.get() + 1)
    void hasSent.set(true)
  }

  #received(message: MessageModel) {
    // No known interval is reported as the string '-1'; 2.5 seconds become '2.50'.
    const seconds = this.#list.secondsToAnswer(message)
    this.#chat.track('MessageReceived', {
      messageId: message.client_msg_id,
      messageType: trackTypeName(message),
      intervalTime: seconds === null ? '-1' : seconds.toFixed(2),
      filter: message.attached_info?.isFilter === true,
    })
  }
}
