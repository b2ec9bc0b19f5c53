import { code, flag, json, list, map, maybe, number, type RecordOf, record, text, whole } from '../common/record'
import {
  AttachedInfoMessageModel,
  ExtendMessageModel,
  MessageModel,
  MessageModeModel,
  MessageStatus,
  StoryModeSettings,
} from '../models'
import { ofMessages } from './pages'
import { get, operationID, operationId, post, userId } from './request'

// How characters talk

export const getMessageModes = get(
  '/chat/supportedModes',
  { operationId, userId },
  record({ supportedModes: maybe(list(MessageModeModel)) }),
)
export const setMessageMode = post('/character/messageMode', { operationID, botId: text(), mode: whole() })
/** How stories are told in all story modes. */
export const getStoryModeSettings = get(
  '/chat/storyModeSettingOptions',
  { operationId },
  record({ tabs: StoryModeSettings }),
)
export const setStoryModeSettings = post('/chat/storyModeSetting', {
  operationId,
  format: map(whole()),
  preference: map(whole()),
})
/** For users who can't choose how stories are told. */
export const compensationId = 'story_personalize_compensation'
const compensation = { operationId, compensationId: text() }
export const getCompensation = post(
  '/user/gems/compensation/status',
  compensation,
  record({ claimed: flag(), claimableGems: whole() }),
)
export const claimCompensation = post('/user/gems/compensation/claim', compensation)
export const GreetingMessage = record({
  messageId: text(),
  msgFrom: whole(),
  contentType: whole(),
  /** Text, or the payload of another kind of message. */
  message: json(),
  sendTime: whole(),
  delayMs: whole(),
  attachedInfo: json(),
})
export type GreetingMessage = RecordOf<typeof GreetingMessage>
export const getGreeting = post('/chat/v2/greeting', { botId: text() }, record({ messages: list(GreetingMessage) }))
const count = number(-1)
/** How much of the conversation the service wants to receive. */
export const ChatContextLimits = record({
  default_subscriber_history_count: count,
  default_non_subscriber_history_count: count,
  modes: list(record({ mode: count, subscriber_history_count: count, non_subscriber_history_count: count })),
})
export type ChatContextLimits = RecordOf<typeof ChatContextLimits>
export const getContextLimits = get('/chat/v2/context/limits', { botId: text() }, ChatContextLimits)

/** Whoever cries for help is answered, also with nothing left to pay with. A recording is written down for that. */
export const hearCry = post(
  '/chat/cry',
  { botId: text(), message: text(), recordingUrl: text() },
  record({ isCry: flag(), words: text() }),
)

/** The reply arrives as a stream of events. */
export const streamReply = post('/chat/v2/llm/stream', {
  botId: text(),
  contentType: whole(),
  /** Text, or the payload of another kind of message. */
  message: json(),
  history: list(
    record({ role: text(), messageId: text(), sendTime: maybe(whole()), contentType: whole(), content: json() }),
  ),
  /** The id for the first message of the reply. */
  clientMsgId: text(),
  userMsgId: text(),
  sendTime: maybe(whole()),
  mode: whole(),
  ex: maybe(ExtendMessageModel),
})
export const reportChatEvent = post('/event/report', { operationID, type: whole(), user_id: text(), bot_id: text() })
export const rewindMemory = post('/memory/mem0/rewind', { operationId, botId: text(), messageIds: list(text()) })
/** Decides which of the offered replies was said. Returns the one that counts, as another device may have been faster. */
export const chooseReply = post(
  '/chat/choose/msg',
  { operationID, clientMsgId: text(), msgId: text(), chooseByUser: flag(true) },
  record({ msgId: text() }),
)
/** What the service remembers for users whose app doesn't do it. */
export const listMemories = post(
  '/memory/mem0/list',
  { operationId, userId, botId: text(), type: whole(), limit: whole(20), offset: whole(), direction: text() },
  record({
    results: list(record({ id: text(), memory: text(), createdAt: whole() })),
    next_offset: maybe(whole()),
  }),
)
export const countMemories = post('/memory/mem0/count', { operationId, botId: text() }, record({ count: whole() }))
export const deleteMemories = post('/memory/mem0/batch/delete', { operationId, memoryIds: list(text()) })
/** The user's pinned memory for a chat. */
export const getPinnedMemory = get('/memory/chat', { operationId, botId: text() }, record({ memory: text() }))
export const setPinnedMemory = post('/memory/chat/set', { operationId, botId: text(), memory: text() })

/** Publishes these messages on a page that anybody with the link can read. */
export const shareChat = post(
  '/chat/share',
  { operationID, botId: text(), seqList: list(whole()) },
  record({ link: text() }),
)

// Messages as stored by the message service

const history = record({ history: maybe(list(MessageModel)) })
const range = { operationId, userId, seq: whole(), ...ofMessages }
/**
 * The number of the newest message, and those of the messages that have changed since `changed`. If the device has already
 * `seen` this state, the answer waits for the next one, up to half a minute.
 */
export const getMaxSeq = post(
  '/msg/get_max_seq',
  { operationId, userId, changed: maybe(whole()), seen: maybe(text()) },
  record({ seq: whole(-1), changed: whole(-1), seqList: list(whole()), state: text() }),
)
/** The user has seen these messages, so they aren't new on other devices either. */
export const markDisplayed = post('/msg/display', { operationId, userId, clientMsgIdList: list(text()) })
export const getMessagesAfter = post('/msg/get_msg/asc', range, history)
export const getMessagesUpTo = post('/msg/get_msg', range, history)
/** The messages of one chat before a given time; 0 for the newest. */
export const getChatMessages = post(
  '/msg/history',
  { operationId, userId, botId: text(), sendTime: whole(), ...ofMessages },
  history,
)
/** A message that the app only records: it isn't sent to the character for an answer. */
export const NewMessage = record({
  userId: text(),
  botId: text(),
  clientMsgId: text(),
  msgFrom: whole(),
  contentType: whole(),
  content: text(),
  sendTime: whole(),
  senderPlatformId: whole(),
  sessionType: whole(1),
  status: code(MessageStatus, MessageStatus.succeeded),
  attachedInfo: maybe(AttachedInfoMessageModel),
  ex: maybe(ExtendMessageModel),
})
export type NewMessage = RecordOf<typeof NewMessage>
export const createMessages = post(
  '/msg/v2/batch_create/client',
  { operationId, userId, messages: list(NewMessage) },
  record({ status: text(), accepted: whole(), messages: list(record({ clientMsgId: text(), seq: whole() })) }),
)
/** Restores messages from a backup. Existing ones are not duplicated. `seqList` contains everything that changed. */
export const importMessages = post(
  '/msg/v2/batch_import',
  { operationId, userId, messages: list(record({ ...NewMessage.fields, pin: flag() })) },
  record({ seqList: list(whole()) }),
)
export const editMessage = post(
  '/msg/reset_msg',
  { operationId, userId, clientMsgId: text(), content: text(), lastUserSentClientMsgId: text() },
  record({ content: text(), msgId: text() }),
)
const messages = { operationId, userId, botId: text(), seqList: list(whole()) }
/** `action`: 2 if the conversation continues from before these messages. */
export const deleteMessages = post('/msg/del_msg', { ...messages, action: maybe(whole()) })
export const restoreMessages = post('/msg/restore_msg', messages)
