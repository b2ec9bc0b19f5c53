import { currentAccount } from '../../common/account'
import { code, flag, list, maybe, packed, type RecordOf, record, text, whole } from '../../common/record'
import { serviceTime } from '../../common/serviceTime'

export const XMPPMsgFrom = {
  unknown: 0,
  /** Made on this device, such as a tip. */
  clientFakeMsgType: 1,
  userMsgType: 100,
  botMsgType: 101,
  sysMsgType: 200,
} as const

export const XMPPMsgStatus = { sending: 0, succeeded: 1, failed: 2, deleted: 4 } as const
export type XMPPMsgStatus = (typeof XMPPMsgStatus)[keyof typeof XMPPMsgStatus]

export const AttachedInfoMessageModel = record({ canOverride: flag(), isFilter: flag(), groupId: text() })

export const AnalyticsParamModel = record({ sessionId: text(), sessionType: text(), chatTimes: whole() })
export const MemoryChatMessage = record({ role: text(), content: text(), timestamp: whole() })
export const MemoryParamModel = record({ messages: list(MemoryChatMessage), memories: text() })
export type MemoryParamModel = RecordOf<typeof MemoryParamModel>

/** What goes with a message that the user sends: figures for the analytics, and what the character remembers. */
export const ExtendMessageModel = record({
  analyticsParam: maybe(AnalyticsParamModel),
  memoryParam: maybe(MemoryParamModel),
})

/** One message between the user and a character. Sender and kind are plain numbers, so that codes of later versions survive. */
export const XMPPMessageModel = record({
  user_id: text(),
  /** The chat: the character's id, or the id of one of their histories. */
  bot_id: text(),
  client_msg_id: text(),
  msg_from: whole(XMPPMsgFrom.userMsgType),
  sender_platform_id: whole(),
  session_type: whole(1),
  content_type: whole(),
  /** The text, or the JSON text of the payload that belongs to the kind. */
  content: text(),
  /** Microseconds since 1970. */
  send_time: whole(),
  status: code(XMPPMsgStatus, XMPPMsgStatus.sending),
  /** The service's number of this message, counted over all chats of the user; 0 while it has none. */
  seq: whole(),
  /** The user has seen it. */
  display: flag(),
  attached_info: maybe(packed(AttachedInfoMessageModel)),
  ex: maybe(packed(ExtendMessageModel)),
  pin: flag(),
})
export type XMPPMessageModel = RecordOf<typeof XMPPMessageModel>

export const isFromUser = (message: XMPPMessageModel) => message.msg_from === XMPPMsgFrom.userMsgType
export const isFromCharacter = (message: XMPPMessageModel) => message.msg_from === XMPPMsgFrom.botMsgType

/** Where a message stands in its chat: by time, and by id where times are equal. */
export type MessagePosition = Pick<XMPPMessageModel, 'send_time' | 'client_msg_id'>

export const compareNewestFirst = (a: MessagePosition, b: MessagePosition) =>
  b.send_time - a.send_time || (a.client_msg_id < b.client_msg_id ? 1 : a.client_msg_id > b.client_msg_id ? -1 : 0)

export const makeMessageId = () => crypto.randomUUID().replaceAll('-', '')

/** A message that the signed-in user sends. */
export const newOutgoing = (botId: string, contentType: number, content = ''): XMPPMessageModel =>
  XMPPMessageModel.make({
    client_msg_id: makeMessageId(),
    user_id: currentAccount().userId,
    bot_id: botId,
    content_type: contentType,
    content,
    send_time: serviceTime() * 1000,
    display: true,
  })
