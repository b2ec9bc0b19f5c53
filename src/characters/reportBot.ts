import { ask } from '../api'
import { track } from '../common/track'
import { sendFeedback } from '../contract'
import { botEventParams, type UserModel } from '../models'
import { showReportSheet } from '../ui'

const reasons = {
  violent_content: 'violentContent',
  explicit_or_adult_content: 'explicitOrAdultContent',
  hate_speech: 'hateSpeech',
  infringement_of_rights: 'infringementOfRights',
  self_harm: 'selfHarm',
  other_inappropriate_content: 'otherInappropriateContent',
} as const

/** Asks why the user reports a character. `from` is the place, by its name in events. */
export function reportBot(bot: UserModel, from: string) {
  const { userId: botId, kind: botKind } = bot
  track('ReportClick', { from, ...botEventParams(bot) })
  return showReportSheet('ReportCharacter', from, reasons, async (reasons, text) => {
    const content = text ? `profile: ${text}` : 'profile'
    return (await ask(sendFeedback, { content, source: 'bot_report', score: 0, botId, botKind, reasons })).result
  })
}
