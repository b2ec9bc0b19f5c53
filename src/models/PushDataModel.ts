import { type RecordOf, record, text } from '../common/record'
import { displayName } from './characters'
import { isAwayMessage, type MessageModel } from './messages'
import type { UserModel } from './UserModel'

/** What a notice on the phone is about. Phones only know texts. */
export const PushDataModel = record({
  /** It decides where the notice leads to. */
  type: text(),
  subType: text(),
  botId: text(),
  /** For whom it is. */
  userId: text(),
  botName: text(),
  botFaceUrl: text(),
  clientMsgId: text(),
  messageType: text('0'),
  groupId: text(),
})
export type PushDataModel = RecordOf<typeof PushDataModel>

type Writer = Pick<UserModel, 'userId' | 'name'> & Partial<UserModel>

/** A character has written. */
export const pushOf = (message: MessageModel, bot: Writer, userId: string): PushDataModel => ({
  type: 'imSendMsg',
  subType: isAwayMessage(message) ? 'imSendMsgForRecall' : '',
  botId: bot.userId,
  userId,
  botName: displayName(bot),
  botFaceUrl: bot.avatarUrl ?? '',
  clientMsgId: message.client_msg_id,
  messageType: String(message.content_type),
  groupId: message.attached_info?.groupId ?? '',
})
