import { packed, readField, record, text } from '../../src/common/record'
import {
  createMessages,
  deleteMessages,
  editMessage,
  getChatMessages,
  getMaxSeq,
  getMessagesAfter,
  getMessagesUpTo,
  importMessages,
  markDisplayed,
  type NewMessage,
  restoreMessages,
} from '../../src/contract'
import { MessageFrom, MessageStatus, MessageType } from '../../src/models'
import type { Parts } from '../parts'
import type { Api } from '../requests/Api'
import { Refusal, Refused } from '../requests/envelope'

const noteTypes: readonly number[] = [
  MessageType.pin,
  MessageType.deleteMsg,
  MessageType.deleteConversation,
  MessageType.voiceCall,
]
const mostNotes = 500
/** So long a device waits for news, in milliseconds. */
const longestWait = 25_000
/** The chat goes on from before the deleted messages. */
const rewinds = 2
const Pinned = packed(record({ clientMsgId: text() }))

/** The requests of the message service. */
export function messagePaths(api: Api, parts: Parts) {
  const { storage, ties, messages, memories, sharedFacts, awayMessages, runningReplies, sessions, wait } = parts
  const { messageNotices } = parts
  const { histories } = parts.characters
  const stateOf = (userId: string) =>
    [messages.last(userId), messages.lastChange(userId), sharedFacts.last(userId)].join(' ')

  api.own(getMaxSeq, async ({ userId, session, input: { changed, seen } }) => {
    messageNotices.heardFrom(session)
    awayMessages.write(userId)
    if (stateOf(userId) === seen) {
      let isOver = false
      const end = wait(longestWait).then(() => {
        isOver = true
      })
      // It also rings for what was only tried, and when a device was signed out, which learns it with its next request.
      while (!isOver && stateOf(userId) === seen && sessions.userOfMessageKey(session))
        await messages.bell.heard(userId, end)
    }
    return {
      seq: messages.last(userId),
      changed: messages.lastChange(userId),
      seqList: changed === null ? [] : messages.changedAfter(userId, changed),
      state: stateOf(userId),
    }
  })
  api.own(markDisplayed, ({ userId, input }) => messages.markDisplayed(userId, input.clientMsgIdList))

  api.own(getMessagesAfter, ({ userId, input: { seq, pageSize } }) => ({
    history: messages.after(userId, seq, pageSize),
  }))
  api.own(getMessagesUpTo, ({ userId, input: { seq, pageSize } }) => ({
    history: messages.upTo(userId, seq, pageSize),
  }))
  api.own(getChatMessages, ({ userId, input: { botId, sendTime, pageSize } }) => {
    const before = sendTime || Number.MAX_SAFE_INTEGER
    return { history: messages.ofChat(userId, botId, before, pageSize) }
  })

  api.own(createMessages, ({ userId, input: { messages: notes } }) => {
    const isReadable = (note: NewMessage) => note.botId && note.clientMsgId && noteTypes.includes(note.contentType)
    if (notes.length < 1 || notes.length > mostNotes || !notes.every(isReadable))
      throw new Refusal(Refused.unreadable, 'These messages cannot be kept.')
    const created = storage.transaction(() =>
      notes.map(note => ({ clientMsgId: note.clientMsgId, seq: noted(userId, note) })),
    )
    return { status: 'accepted', accepted: created.length, messages: created }
  })

  api.own(importMessages, ({ userId, input }) => {
    // Restored messages aren't new on any device.
    const restored = input.messages.map(message => ({ ...messageIn(message), display: true }))
    // The feeds show the characters again.
    for (const chatId of new Set(restored.map(message => message.bot_id)))
      ties.end(userId, 'unwanted', histories.characterOf(userId, chatId))
    return { seqList: storage.transaction(() => messages.restore(userId, restored)) }
  })

  /** Stores a control message and applies it. */
  function noted(userId: string, note: NewMessage): number {
    const { botId, contentType, content, status } = note
    const { seq, send_time, isNew } = messages.keep(userId, { ...messageIn(note), msg_from: MessageFrom.userMsgType })
    if (!isNew && contentType === MessageType.voiceCall) messages.endRinging(userId, note.clientMsgId, false)
    if (!isNew) return seq
    if (contentType === MessageType.pin)
      messages.pin(userId, botId, readField(Pinned, content).clientMsgId, status === MessageStatus.succeeded)
    if (contentType === MessageType.deleteMsg || contentType === MessageType.deleteConversation) {
      runningReplies.end(userId, botId)
      messages.deleteBefore(userId, botId, send_time)
    }
    if (contentType === MessageType.deleteConversation) {
      for (const { historyBotId } of histories.of(userId)(botId).historyList) {
        histories.delete(userId, botId, historyBotId)
        messages.deleteChat(userId, historyBotId)
      }
    }
    return seq
  }

  api.own(deleteMessages, ({ userId, input: { botId, seqList, action } }) => {
    if (action === rewinds) runningReplies.end(userId, botId)
    messages.mark(userId, botId, seqList, MessageStatus.deleted)
  })
  api.own(restoreMessages, ({ userId, input: { botId, seqList } }) =>
    messages.mark(userId, botId, seqList, MessageStatus.succeeded),
  )

  api.own(editMessage, async ({ userId, input: { clientMsgId, content } }) => {
    if (!content.trim() || !messages.edit(userId, clientMsgId, content))
      throw new Refusal(Refused.notEditable, 'This message cannot be changed any more.')
    await memories.reread(userId, clientMsgId)
    return { content, msgId: clientMsgId }
  })
}

const messageIn = ({ pin, ...note }: NewMessage & { pin?: boolean }) => ({
  bot_id: note.botId,
  client_msg_id: note.clientMsgId,
  msg_from: note.msgFrom,
  content_type: note.contentType,
  content: note.content,
  send_time: note.sendTime,
  status: note.status,
  sender_platform_id: note.senderPlatformId,
  session_type: note.sessionType,
  attached_info: note.attachedInfo,
  ex: note.ex,
  pin,
})
