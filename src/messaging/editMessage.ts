import { SessionEnded } from '../common/account'
import { log } from '../common/log'
import { contentObject, type XMPPMessageModel, XMPPMsgType } from '../models'
import { chatHistory } from './ChatHistorySync'
import { messages } from './messages'

/**
 * Puts the user's words into a character's mouth. `question`: the message that it answered. Gives the message as it is now,
 * or null when the service did not take it: then nothing has changed.
 */
export async function editMessage(
  message: XMPPMessageModel,
  text: string,
  question: XMPPMessageModel,
): Promise<XMPPMessageModel | null> {
  const { client_msg_id: id, content_type: type, content: before } = message
  const content = type === XMPPMsgType.text ? text : JSON.stringify({ ...contentObject(before), content: text })
  try {
    // The service must have it first.
    const [known] = await chatHistory().numbered([id])
    return await chatHistory().inTurn(async service => {
      const edited = await service.edit(id, content, question.client_msg_id)
      if (!edited) return null
      return messages().replace(id, { ...known!, client_msg_id: edited.msgId || id, content: edited.content })
    })
  } catch (error) {
    if (error instanceof SessionEnded) throw error
    log.warning('Edit failed', 'LOCAL_CHAT', error)
    return null
  }
}
