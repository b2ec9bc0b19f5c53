import { flag, maybe, packed, type RecordOf, record, text, whole } from '../../common/record'
import { MessageModel } from './MessageModel'

/** An entry in the list of conversations. */
export const ConversationModel = record({
  /** The character's id, whichever of their histories is open. */
  conversationId: text(),
  lastMessage: maybe(packed(MessageModel)),
  unreadCount: whole(),
  /** There is more than the character's greeting. */
  hasHistory: flag(),
})
export type ConversationModel = RecordOf<typeof ConversationModel>
