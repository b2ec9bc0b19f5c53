import { ask } from '../api'
import { sendFeedback } from '../contract'
import type { Media, UserModel } from '../models'
import { showReportSheet, usualReasons } from '../ui'

/** Asks what is wrong with a picture or film of a character. `from` is the place, by its name in events. */
export const reportPicture = ({ userId: botId }: UserModel, { url, isVideo }: Media, from: string) =>
  showReportSheet('MediaReportBottomSheet', from, usualReasons, async (reasons, content) => {
    const about = { botId, url, reasons, content, score: 0 }
    return (await ask(sendFeedback, { ...about, source: isVideo ? 'video_report' : 'selfie_report' })).result
  })
