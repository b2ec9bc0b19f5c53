import { t } from '../i18n'
import {
  audioContent,
  isFilteredForUser,
  messageText,
  multiTextChoicesContent,
  novelChoices,
  officialContent,
  parsePictureMessage,
  richMediaContent,
  uniqueChoices,
  VoiceCallStatusType,
  voiceCallContent,
  type XMPPMessageModel,
  XMPPMsgType,
} from '../models'

/** What a message says, where there is room for one line. */
export function lastMessagePreview(message: XMPPMessageModel): string {
  if (isFilteredForUser(message)) return t('sensitiveContent')
  switch (message.content_type) {
    case XMPPMsgType.image:
      return `[${t('photo')}] ${parsePictureMessage(message).textMsg}`.trimEnd()
    case XMPPMsgType.aiGenerateImg:
      return `[${t('photo')}]`
    case XMPPMsgType.video:
      return `[${t('video')}]`
    case XMPPMsgType.audio:
      return audioContent(message).textMsg ? messageText(message) : `[${t('voice')}]`
    case XMPPMsgType.voiceCall:
      return `[${callLabel(message)}]`
    case XMPPMsgType.richMedia:
      return richMediaContent(message).text || `[${t('photo')}]`
    case XMPPMsgType.officialMsg: {
      const { body, summary, title } = officialContent(message)
      return body || summary || title
    }
    case XMPPMsgType.multiTextChoices:
      return messageText(message) || (multiTextChoicesContent(message).choices[0]?.content ?? '')
    case XMPPMsgType.novelChoices:
      return uniqueChoices(novelChoices(message))[0]?.content ?? ''
    default:
      return messageText(message)
  }
}

function callLabel(message: XMPPMessageModel): string {
  const { status } = voiceCallContent(message)
  if (status === VoiceCallStatusType.canceled) return t('canceledCall')
  return t(status === VoiceCallStatusType.pending ? 'youReceivedAPhoneCall' : 'voiceCall')
}
