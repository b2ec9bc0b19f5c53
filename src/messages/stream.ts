/*
 * Writes what the service reports about a streamed reply into the message table.
 * `confirmUserMessage` gives the user's message its number and, once the replies are stored as
 * succeeded, the service's times; `completeMessage` inserts a finished message or joins it with
 * the stored one. Both look up the row by id first, throw if it belongs to another chat, sender or
 * content type, and leave deleted messages as they are.
 */
import { isFromCharacter, isFromUser, type MessageModel, MessageStatus, MessageType } from '../models'
import type { MessageTable } from './MessageTable'
import { mergeContent } from './merge'

/** The service's confirmation of the user's message and the replies to it, keyed by id. */
export interface Confirmation {
  seq: number
  /** 0 if the service didn't say. */
  sendTime: number
  replies: Record<string, { sendTime: number; seq: number }>
}

/**
 * The service has received the user's message. Sets its number, and the service's times for it and its replies, either
 * all of them or none.
 */
export function confirmUserMessage(table: MessageTable, message: MessageModel, confirmation: Confirmation) {
  const known = table.get(message.client_msg_id)
  if (!known) throw new Error(`Stream user message is missing: messageId=${message.client_msg_id}`)
  const { seq } = confirmation
  if (known.bot_id !== message.bot_id || known.content_type !== message.content_type || !isFromUser(known)) {
    throw new Error(`Stream user confirmation identity conflicts: messageId=${message.client_msg_id}`)
  }
  // A lower number than the stored one is outdated: with 7 stored, 5 is ignored, while 7 passes
  // again and may still bring the times.
  const isLate = seq < known.seq
  if (known.status === MessageStatus.deleted || isLate) return
  table.update('seq = ?', 'client_msg_id = ?', seq, known.client_msg_id)
  for (const [id, time] of Object.entries(confirmedTimes(table, known, confirmation))) {
    table.update('send_time = ?', 'client_msg_id = ?', time, id)
  }
}

function confirmedTimes(
  table: MessageTable,
  user: MessageModel,
  { sendTime, replies }: Confirmation,
): Record<string, number> {
  if (sendTime <= 0 || Object.keys(replies).length === 0) return {}
  const times: Record<string, number> = { [user.client_msg_id]: sendTime }
  for (const [id, reply] of Object.entries(replies)) {
    const known = table.get(id)
    if (known && (known.bot_id !== user.bot_id || !isFromCharacter(known))) {
      throw new Error('Stream reply confirmation identity conflicts')
    }
    // A stored reply without a number matches whatever number is confirmed. One reply that is
    // missing or unfinished gives up all times, since service times next to local ones could
    // change the order of the messages.
    const isSame = known?.status === MessageStatus.succeeded && (known.seq < 1 || known.seq === reply.seq)
    if (!isSame || reply.sendTime <= 0) return {}
    times[id] = reply.sendTime
  }
  return times
}

/**
 * Stores a completed message of a reply. Returns the result (null if it was deleted), and whether this completed it.
 */
export function completeMessage(
  table: MessageTable,
  message: MessageModel,
): { message: MessageModel | null; newlyCompleted: boolean } {
  const known = table.get(message.client_msg_id)
  if (!known) return { message: table.put(message), newlyCompleted: true }
  if (
    known.bot_id !== message.bot_id ||
    known.msg_from !== message.msg_from ||
    known.content_type !== message.content_type
  ) {
    throw new Error('Stream message identity conflicts with local data')
  }
  if (known.status === MessageStatus.deleted) return { message: null, newlyCompleted: false }
  // Zero means that there is no number yet, so only two different positive numbers conflict.
  if (known.seq > 0 && message.seq > 0 && known.seq !== message.seq) {
    throw new Error('Stream message sequence conflicts with local data')
  }
  return {
    message: table.put(joined(message, known), known),
    newlyCompleted: known.status !== MessageStatus.succeeded,
  }
}

/**
 * The new message wins, except for what the row has already settled: with 12 stored and 0
 * arriving, `seq` stays 12, and with 0 stored it becomes the new number. `display` never goes back
 * to false, nor does a user's message that succeeded become unsent again.
 */
const joined = (message: MessageModel, known: MessageModel): MessageModel => ({
  ...message,
  pin: known.pin,
  display: message.display || known.display,
  seq: known.seq || message.seq,
  send_time: known.send_time || message.send_time,
  attached_info: message.attached_info ?? known.attached_info,
  ex: message.ex ?? known.ex,
  content:
    message.content_type === MessageType.text ? message.content : mergeContent(known.content, message.content, true),
  status: isFromUser(message) && known.status === MessageStatus.succeeded ? MessageStatus.succeeded : message.status,
})
