import { ask } from '../api'
import { track } from '../common/track'
import { sendFeedback } from '../contract'
import { botEventParams, type Media, type UserModel } from '../models'
import { showReportSheet, usualReasons } from '../ui'

/** Asks what is wrong with a picture or film of a character. `from` is the place, by its name in events. */
export const reportPicture = (bot: UserModel, { url, isVideo }: Media, from: string) =>
  showReportSheet('MediaReportBottomSheet', from, usualReasons, async (reasons, content) => {
    const about = { botId: bot.userId, url, reasons, content, score: 0 }
    const category = isVideo ? 'video_report' : 'selfie_report'
    const { result } = await ask(sendFeedback, { ...about, source: category })
    const told = { reason: reasons.join(', '), category, has_image: true, has_desc: content !== '', from }
    if (result) track('ReportSuccess', { ...botEventParams(bot), ...told })
    return result
  })
