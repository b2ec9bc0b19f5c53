import { list, maybe, record, text, whole } from '../../src/common/record'
import { AttachedInfoMessageModel, ExtendMessageModel, XMPPMsgStatus } from '../../src/models'
import type { Api } from '../requests/api'
import { Refusal, Refused } from '../requests/envelope'
import type { Messages } from './Messages'

const Range = record({ botId: text(), seq: whole(), sendTime: whole(), pageSize: whole(50) })
const Numbers = record({ seqList: list(whole()) })
const Edit = record({ clientMsgId: text(), content: text() })
const Created = record({
  messages: list(
    record({
      botId: text(),
      clientMsgId: text(),
      msgFrom: whole(),
      contentType: whole(),
      content: text(),
      sendTime: whole(),
      senderPlatformId: whole(),
      sessionType: whole(1),
      attachedInfo: maybe(AttachedInfoMessageModel),
      ex: maybe(ExtendMessageModel),
    }),
  ),
})

/** The paths of the message service. */
export function messagePaths(api: Api, messages: Messages) {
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
    return { history: messages.ofChat(userId, botId, sendTime || Number.MAX_SAFE_INTEGER, pageSize) }
  })

  api.own('POST /msg/v2/batch_create/client', ({ userId, input }) => {
    const created = Created.read(input).messages
    const seqs = messages.add(
      userId,
      created.map(message => ({
        bot_id: message.botId,
        client_msg_id: message.clientMsgId,
        msg_from: message.msgFrom,
        content_type: message.contentType,
        content: message.content,
        send_time: message.sendTime,
        sender_platform_id: message.senderPlatformId,
        session_type: message.sessionType,
        attached_info: message.attachedInfo,
        ex: message.ex,
      })),
    )
    return {
      status: 'accepted',
      accepted: created.length,
      messages: created.map(({ clientMsgId }, i) => ({ clientMsgId, seq: seqs[i] })),
    }
  })

  api.own('POST /msg/del_msg', ({ userId, input }) =>
    messages.mark(userId, Numbers.read(input).seqList, XMPPMsgStatus.deleted),
  )
  api.own('POST /msg/restore_msg', ({ userId, input }) =>
    messages.mark(userId, Numbers.read(input).seqList, XMPPMsgStatus.succeeded),
  )

  api.own('POST /msg/reset_msg', ({ userId, input }) => {
    const { clientMsgId, content } = Edit.read(input)
    if (!messages.edit(userId, clientMsgId, content))
      throw new Refusal(Refused.notEditable, 'This message cannot be changed any more.')
    return { content, msgId: clientMsgId }
  })
}
