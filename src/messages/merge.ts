import { list, packed, readField, text } from '../common/record'
import {
  audioContent,
  contentObject,
  isQuestion,
  isSpoken,
  type MessageModel,
  MessageStatus,
  MessageType,
  pinContent,
} from '../models'
import type { MessageTable } from './MessageTable'
import { settleAnswered } from './questions'
import { isAmong, isControl, isNoPin, isUnread } from './schema'

interface MergeRules {
  userId: string
  /** Chats in which a reply is being written. Their messages from the service are skipped for now. */
  generating: readonly string[]
  /** Messages up to this number are from before the user signed in here, so they count as seen. */
  seenUpTo: number
}

interface Merged {
  /** The numbers of messages to fetch again, because they are unfinished or deleted. */
  unfinished: number[]
  /** Messages that the user deleted but the service still has. */
  takenBack: MessageModel[]
}

/**
 * Merges messages from the service without losing data that only this device has. Unreadable ones are skipped, so that
 * they never block the others.
 */
export function merge(table: MessageTable, messages: readonly MessageModel[], rules: MergeRules): Merged {
  const unfinished: number[] = []
  const takenBack: MessageModel[] = []
  const merged: MessageModel[] = []
  const ids = JSON.stringify(messages.map(message => message.client_msg_id))
  const numbers = JSON.stringify(messages.map(message => message.seq))
  const stored = new Map(table.find(isAmong, ids).map(message => [message.client_msg_id, message]))
  /** The same messages under the ids that they had on this device. */
  const renamed = table.find(`seq > 0 AND seq IN (SELECT value FROM json_each(?)) AND NOT ${isAmong}`, numbers, ids)
  /** Novels are read line by line, also on the next device. */
  const isOfNovel = (botId: string) =>
    messages.some(message => message.bot_id === botId && message.content_type === MessageType.novelChoices) ||
    table.find('bot_id = ? AND content_type = ? LIMIT 1', botId, MessageType.novelChoices).length > 0
  for (const message of messages.toSorted((a, b) => a.seq - b.seq)) {
    if (!message.client_msg_id || !message.bot_id || message.user_id !== rules.userId || message.seq < 1) continue
    const known = stored.get(message.client_msg_id)
    if (known && known.bot_id !== message.bot_id) continue
    if (known && isDeleted(known) && known.seq === 0 && !isDeleted(message)) {
      takenBack.push(message)
      unfinished.push(message.seq)
      continue
    }
    const twins = renamed.filter(({ seq, bot_id: botId }) => seq === message.seq && botId === message.bot_id)
    const copies = known ? [known, ...twins] : twins
    if (rules.generating.includes(message.bot_id) || isUnfinished(message)) {
      unfinished.push(message.seq)
      continue
    }
    for (const twin of twins) table.put({ ...twin, status: MessageStatus.deleted, seq: 0 })
    const isFromBefore = message.seq <= rules.seenUpTo && !isOfNovel(message.bot_id)
    const display = copies.length > 0 ? copies.some(copy => copy.display) : isFromBefore
    const joined = {
      ...(known ? withLocalParts(message, known) : message),
      display: message.display || display,
      pin: message.pin || copies.some(copy => copy.pin),
    }
    merged.push(table.put(joined, known))
  }
  for (const botId of new Set(merged.map(message => message.bot_id))) {
    applyDeletions(table, botId)
    applyPins(table, botId)
    settleAnswered(table, botId)
  }
  return { unfinished, takenBack }
}

const isDeleted = ({ status }: MessageModel) => status === MessageStatus.deleted

const isUnfinished = (message: MessageModel) =>
  message.status === MessageStatus.sending || (isSpoken(message.content_type) && audioContent(message).streamNotFinish)

function withLocalParts(message: MessageModel, known: MessageModel): MessageModel {
  if (known.content_type !== message.content_type) return message
  return {
    ...message,
    status: isUnanswered(message, known) ? known.status : message.status,
    content: message.content_type === MessageType.text ? message.content : mergeContent(known.content, message.content),
    attached_info: message.attached_info ?? known.attached_info,
    ex: message.ex ?? known.ex,
  }
}

/** The service has the message, but the character hasn't answered it yet. */
const isUnanswered = (message: MessageModel, known: MessageModel) =>
  (known.status === MessageStatus.failed || known.status === MessageStatus.sending) &&
  message.status === MessageStatus.succeeded &&
  isQuestion(message)

/** Merges two versions of a payload. Only the device's version refers to local files. */
export function mergeContent(known: string, incoming: string, keepMissing = false): string {
  const [old, fresh] = [contentObject(known), contentObject(incoming)]
  const files = Object.fromEntries(['sourcePath', 'soundPath'].filter(key => old[key]).map(key => [key, old[key]]))
  return Object.keys(fresh).length > 0 ? JSON.stringify({ ...(keepMissing && old), ...fresh, ...files }) : incoming
}

/** Clearing a chat is a message, too. Everything before it is deleted, whichever arrives first. */
export function applyDeletions(table: MessageTable, botId: string) {
  const isDeletion = `${isControl} AND content_type != ${MessageType.pin} AND status = ${MessageStatus.succeeded}`
  const [deletion] = table.find(`bot_id = ? AND ${isDeletion} ORDER BY send_time DESC LIMIT 1`, botId)
  if (deletion) table.delete(`bot_id = ? AND send_time < ? AND ${isNoPin}`, botId, deletion.send_time)
}

/** The last pin message about a message decides, whichever arrives first. */
export function applyPins(table: MessageTable, botId: string) {
  const pins = table.find(
    `bot_id = ? AND ${isControl} AND content_type = ${MessageType.pin} ORDER BY seq = 0, seq, send_time`,
    botId,
  )
  const last = new Map(pins.map(message => [pinContent(message).clientMsgId, message]))
  for (const message of last.values()) {
    const { clientMsgId, seq } = pinContent(message)
    const pin = message.status === MessageStatus.succeeded ? 1 : 0
    table.update(
      'pin = ?',
      'bot_id = ? AND (client_msg_id = ? OR (seq > 0 AND seq = ?)) AND pin != ?',
      pin,
      botId,
      clientMsgId,
      seq,
      pin,
    )
  }
}

/** Applies messages seen on another device. Returns the ids of those that haven't arrived yet. */
export function applyDisplayMarks(table: MessageTable, waiting: string[], fresh: readonly MessageModel[]): string[] {
  const markers = fresh.filter(({ content_type, status }) => {
    return content_type === MessageType.markDisplay && status === MessageStatus.succeeded
  })
  const marks = new Set([...waiting, ...markers.flatMap(displayMarks)])
  return [...marks].filter(mark => {
    const isInNovel = mark.startsWith(novelMark)
    const message = table.get(isInNovel ? mark.slice(novelMark.length) : mark)
    const isUpTo = `bot_id = ? AND send_time <= ? AND ${isUnread}`
    if (message && isInNovel) table.update('display = 1', isUpTo, message.bot_id, message.send_time)
    else if (message && !message.display) table.put({ ...message, display: true })
    return !message
  })
}

const displayMarks = ({ content }: MessageModel) =>
  readField(packed(list(text())), content).filter(id => id && id !== novelMark)

/** Before the id of the last line that was read in a novel. */
const novelMark = '__novel_display_checkpoint__:'
