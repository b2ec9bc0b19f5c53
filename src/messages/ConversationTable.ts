import {
  audioContent,
  ConversationModel,
  isFromUser,
  isValidMessage,
  type MessageModel,
  MessageType,
  qualifiesAsLastMessage,
} from '../models'
import type { MessageTable } from './MessageTable'
import { isControl, isLeft, isUnread } from './schema'

/** The history that an entry in the list of conversations shows. */
export interface Chat {
  /** The character's id. */
  conversationId: string
  botId: string
  isNovel: boolean
}

const { deleteMsg, deleteConversation } = MessageType

/** The entries of the list of conversations, stored so that the list appears at once. */
export class ConversationTable {
  readonly #messages: MessageTable

  constructor(messages: MessageTable) {
    this.#messages = messages
  }

  all(): ConversationModel[] {
    const { database } = this.#messages
    const counts = database.rows(`SELECT bot_id, COUNT(*) FROM xmpp_table WHERE ${isUnread} GROUP BY bot_id`)
    const unread = new Map(counts.map(([botId, count]) => [botId, Number(count)]))
    return database.rows('SELECT conversationId, lastMessage FROM conversation_table').map(row => {
      const entry = ConversationModel.read({ conversationId: row[0], lastMessage: row[1] })
      const botId = entry.lastMessage?.bot_id ?? entry.conversationId
      return {
        ...entry,
        unreadCount: unread.get(botId) ?? 0,
        hasHistory: this.#hasHistory(entry.conversationId, botId),
      }
    })
  }

  /** Updates an entry from its chat. Returns null if the conversation was deleted. */
  refresh({ conversationId, botId, isNovel }: Chat): ConversationModel | null {
    const deletion = this.#control(botId, deleteConversation)
    const [newest] = this.#messages.newest(botId, 1, isValidMessage)
    if (deletion && !(newest && newest.send_time > deletion.send_time)) {
      this.delete(conversationId)
      return null
    }
    // What is still to be told in a novel stays a surprise.
    const isTold = (message: MessageModel) => !isNovel || isFromUser(message) || message.display
    const isLast = (message: MessageModel) => qualifiesAsLastMessage(message, isNovel) && isTold(message)
    const [said] = this.#messages.newest(botId, 1, isLast)
    // A cleared chat keeps its place in the list.
    const lastMessage = said ?? this.#control(botId, deleteMsg) ?? null
    const { database } = this.#messages
    database.run(
      'INSERT OR REPLACE INTO conversation_table (conversationId, lastMessage) VALUES (?, ?)',
      conversationId,
      lastMessage && JSON.stringify(lastMessage),
    )
    const unread = database.row(`SELECT COUNT(*) FROM xmpp_table WHERE bot_id = ? AND ${isUnread}`, botId)
    const hasHistory = this.#hasHistory(conversationId, botId)
    return ConversationModel.make({ conversationId, lastMessage, unreadCount: Number(unread?.[0]), hasHistory })
  }

  delete(conversationId: string) {
    this.#messages.database.run('DELETE FROM conversation_table WHERE conversationId = ?', conversationId)
  }

  /** Chats whose newest message is missing from their entry, because the app ended too early. */
  unlisted(): string[] {
    const last = this.#messages.database.rows("SELECT lastMessage ->> 'client_msg_id' FROM conversation_table")
    const listed = new Set(last.map(([id]) => id))
    const newest = this.#messages.newestOfAll(isValidMessage)
    return newest.filter(message => !listed.has(message.client_msg_id)).map(message => message.bot_id)
  }

  /** The user has talked with the character, be it before they began a new story. */
  #hasHistory(conversationId: string, botId: string): boolean {
    return this.#hasTalk(botId) || (botId !== conversationId && this.#hasTalk(conversationId))
  }

  /** There is more than the character's greeting, or there was before the user cleared the chat. */
  #hasTalk(botId: string): boolean {
    const isTalk = (message: MessageModel) => isValidMessage(message) && !isGreeting(message)
    if (this.#messages.newest(botId, 1, isTalk).length > 0) return true
    const timeOf = (type: number) => this.#control(botId, type)?.send_time ?? 0
    return timeOf(deleteMsg) > timeOf(deleteConversation)
  }

  #control(botId: string, type: number): MessageModel | undefined {
    const isMeant = `bot_id = ? AND ${isControl} AND ${isLeft} AND content_type = ?`
    return this.#messages.find(`${isMeant} ORDER BY send_time DESC LIMIT 1`, botId, type)[0]
  }
}

const isGreeting = (message: MessageModel) =>
  !isFromUser(message) &&
  (message.content_type === MessageType.text ||
    (message.content_type === MessageType.audio && audioContent(message).textMsg))
