import { code, list, maybe, packed, type RecordOf, readField, record, text, whole } from '../../src/common/record'
import { AttachedInfoMessageModel, ExtendMessageModel, XMPPMsgFrom, XMPPMsgStatus, XMPPMsgType } from '../../src/models'
import type { Api } from '../requests/api'
import { Refusal, Refused } from '../requests/envelope'
import { size } from '../requests/pages'
import type { Storage } from '../storage'
import type { Messages } from './Messages'

const Range = record({ botId: text(), seq: whole(), sendTime: whole(), pageSize: size(50) })
const Numbers = record({ botId: text(), seqList: list(whole()) })
const Edit = record({ clientMsgId: text(), content: text() })
/** What the app writes down by itself: it is not said to a character, who would answer. */
const Note = record({
  botId: text(),
  clientMsgId: text(),
  contentType: whole(),
  content: text(),
  sendTime: whole(),
  senderPlatformId: whole(),
  sessionType: whole(1),
  status: code(XMPPMsgStatus, XMPPMsgStatus.succeeded),
  attachedInfo: maybe(AttachedInfoMessageModel),
  ex: maybe(ExtendMessageModel),
})
type Note = RecordOf<typeof Note>
const Notes = record({ messages: list(Note) })
const noteTypes: readonly number[] = [
  XMPPMsgType.pin,
  XMPPMsgType.deleteMsg,
  XMPPMsgType.deleteConversation,
  XMPPMsgType.voiceCall,
]
const mostNotes = 500
const Pinned = packed(record({ clientMsgId: text() }))

/** The paths of the message service. */
export function messagePaths(api: Api, storage: Storage, messages: Messages) {
  api.own('POST /msg/get_max_seq', ({ userId }) => ({ seq: messages.last(userId) }))

  api.own('POST /msg/get_msg/asc', ({ userId, input }) => {
    const { seq, pageSize } = Range.read(input)
    return { history: messages.after(userId, seq, pageSize) }
  })
  api.own('POST /msg/get_msg', ({ userId, input }) => {
    const { seq, pageSize } = Range.read(input)
    return { history: messages.upTo(userId, seq, pageSize) }
  })
  api.own('POST /msg/history', ({ userId, input }) => {
    const { botId, sendTime, pageSize } = Range.read(input)
    const before = sendTime || Number.MAX_SAFE_INTEGER
    return { history: messages.ofChat(userId, botId, before, pageSize) }
  })

  api.own('POST /msg/v2/batch_create/client', ({ userId, input }) => {
    const notes = Notes.read(input).messages
    const isReadable = (note: Note) => note.botId && note.clientMsgId && noteTypes.includes(note.contentType)
    if (notes.length < 1 || notes.length > mostNotes || !notes.every(isReadable))
      throw new Refusal(Refused.unreadable, 'These messages cannot be kept.')
    const created = storage.transaction(() =>
      notes.map(note => ({ clientMsgId: note.clientMsgId, seq: noted(userId, note) })),
    )
    return { status: 'accepted', accepted: created.length, messages: created }
  })

  /** Keeps it, and does what it says. */
  function noted(userId: string, note: Note): number {
    const { botId, contentType, content, sendTime, status } = note
    const { seq, isNew } = messages.keep(userId, {
      bot_id: botId,
      client_msg_id: note.clientMsgId,
      msg_from: XMPPMsgFrom.userMsgType,
      content_type: contentType,
      content,
      send_time: sendTime,
      status,
      sender_platform_id: note.senderPlatformId,
      session_type: note.sessionType,
      attached_info: note.attachedInfo,
      ex: note.ex,
    })
    if (!isNew) return seq
    if (contentType === XMPPMsgType.pin)
      messages.pin(userId, botId, readField(Pinned, content).clientMsgId, status === XMPPMsgStatus.succeeded)
    if (contentType === XMPPMsgType.deleteMsg || contentType === XMPPMsgType.deleteConversation)
      messages.deleteBefore(userId, botId, sendTime)
    return seq
  }

  for (const [path, status] of [
    ['/msg/del_msg', XMPPMsgStatus.deleted],
    ['/msg/restore_msg', XMPPMsgStatus.succeeded],
  ] as const)
    api.own(`POST ${path}`, ({ userId, input }) => {
      const { botId, seqList } = Numbers.read(input)
      messages.mark(userId, botId, seqList, status)
    })

  api.own('POST /msg/reset_msg', ({ userId, input }) => {
    const { clientMsgId, content } = Edit.read(input)
    if (!content.trim() || !messages.edit(userId, clientMsgId, content))
      throw new Refusal(Refused.notEditable, 'This message cannot be changed any more.')
    return { content, msgId: clientMsgId }
  })
}
