import { currentAccount } from '../../common/account'
import { code, flag, list, maybe, packed, type RecordOf, record, text, whole } from '../../common/record'
import { serviceTime } from '../../common/serviceTime'

export const MessageFrom = {
  unknown: 0,
  /** Created on this device, such as a tip. */
  clientFakeMsgType: 1,
  userMsgType: 100,
  botMsgType: 101,
  sysMsgType: 200,
} as const

export const MessageStatus = { sending: 0, succeeded: 1, failed: 2, deleted: 4 } as const
export type MessageStatus = (typeof MessageStatus)[keyof typeof MessageStatus]

export const AttachedInfoMessageModel = record({
  canOverride: flag(),
  isFilter: flag(),
  groupId: text(),
  /** The user may be in danger, or has told bad news lately. Nothing should distract from that. */
  isCare: flag(),
})

export const AnalyticsParamModel = record({ sessionId: text(), sessionType: text(), chatTimes: whole() })
export const MemoryChatMessage = record({ role: text(), content: text(), timestamp: whole() })
export const MemoryParamModel = record({ messages: list(MemoryChatMessage), memories: text() })
export type MemoryParamModel = RecordOf<typeof MemoryParamModel>

/** Data that accompanies the user's messages: figures for the analytics, the character's memories, and the mode. */
export const ExtendMessageModel = record({
  analyticsParam: maybe(AnalyticsParamModel),
  memoryParam: maybe(MemoryParamModel),
  /** How the character is to answer, whatever the user chooses while the message waits. */
  messageMode: maybe(whole()),
})

/**
 * A message between the user and a character. Sender and kind are plain numbers, so that codes of later versions are
 * preserved.
 */
export const MessageModel = record({
  user_id: text(),
  /** The chat: the id of the character or of a history. */
  bot_id: text(),
  client_msg_id: text(),
  msg_from: whole(MessageFrom.userMsgType),
  sender_platform_id: whole(),
  session_type: whole(1),
  content_type: whole(),
  /** The text, or the kind's payload as JSON text. */
  content: text(),
  /** Microseconds since 1970. */
  send_time: whole(),
  status: code(MessageStatus, MessageStatus.sending),
  /** The service's number for this message, counted over all of the user's chats. 0 until it has one. */
  seq: whole(),
  /** The user has seen it. */
  display: flag(),
  attached_info: maybe(packed(AttachedInfoMessageModel)),
  ex: maybe(packed(ExtendMessageModel)),
  pin: flag(),
})
export type MessageModel = RecordOf<typeof MessageModel>

export const isFromUser = (message: MessageModel) => message.msg_from === MessageFrom.userMsgType
export const isFromCharacter = (message: MessageModel) => message.msg_from === MessageFrom.botMsgType
/** What a character writes by themselves to somebody who is away belongs to this group. */
export const awayGroup = 'away'
export const isAwayMessage = ({ attached_info: info }: MessageModel) => info?.groupId === awayGroup

/** Messages are ordered by time, and by id if the times are equal. */
export type MessagePosition = Pick<MessageModel, 'send_time' | 'client_msg_id'>

export const compareNewestFirst = (a: MessagePosition, b: MessagePosition) =>
  b.send_time - a.send_time || (a.client_msg_id < b.client_msg_id ? 1 : a.client_msg_id > b.client_msg_id ? -1 : 0)

export const makeMessageId = () => crypto.randomUUID().replaceAll('-', '')

/** Creates a message from the signed-in user. */
export const newOutgoing = (botId: string, contentType: number, content = ''): MessageModel =>
  MessageModel.make({
    client_msg_id: makeMessageId(),
    user_id: currentAccount().userId,
    bot_id: botId,
    content_type: contentType,
    content,
    send_time: serviceTime() * 1000,
    display: true,
  })
