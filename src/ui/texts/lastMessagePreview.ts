/*
 * Reduces a message to one line according to its content type: its own words for some types, a
 * translated label in brackets for others, and an empty string for types without a case. The
 * filter check comes before the switch, so a filtered message yields only the notice.
 */
import { t } from '../../i18n'
import {
  audioContent,
  isFilteredForUser,
  multiTextChoicesContent,
  novelChoices,
  parsePictureMessage,
  richMediaContent,
  selectedTextChoice,
  uniqueChoices,
  VoiceCallStatusType,
  voiceCallContent,
  type XMPPMessageModel,
  XMPPMsgType,
} from '../../models'

/** What a message says, where there is room for one line. */
export function lastMessagePreview(message: XMPPMessageModel): string {
  if (isFilteredForUser(message, false, false)) return t('sensitiveContent')
  // Read ahead of the switch because narration takes its words from here too, not only audio.
  const { textMsg, content } = audioContent(message)
  switch (message.content_type) {
    case XMPPMsgType.text:
      return message.content
    case XMPPMsgType.image:
      // Without a caption, trimEnd drops the space after the label.
      return `[${t('photo')}] ${parsePictureMessage(message).textMsg}`.trimEnd()
    case XMPPMsgType.audio:
      return textMsg ? content : `[${t('voice')}]`
    case XMPPMsgType.video:
      return `[${t('video')}]`
    case XMPPMsgType.richMedia:
      return richMediaContent(message).text
    case XMPPMsgType.voiceCall:
      return `[${t(voiceCallContent(message).status === VoiceCallStatusType.canceled ? 'canceledCall' : 'voiceCall')}]`
    case XMPPMsgType.multiTextChoices:
      // The selected choice wins over the first one; with no choices at all the line is empty.
      return (selectedTextChoice(message) ?? multiTextChoicesContent(message).choices[0])?.content ?? ''
    case XMPPMsgType.aiGenerateImg:
      return `[${t('photo')}]`
    case XMPPMsgType.rolePlayNarration:
      return content
    case XMPPMsgType.novelChoices:
      return uniqueChoices(novelChoices(message))[0]?.content ?? ''
    default:
      return ''
  }
}
