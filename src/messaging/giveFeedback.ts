/*
 * Opens a dialog for the user's opinion of a chat and sends the text with the ids of the character
 * and the newest message. The outcome appears as a toast and is also returned to the dialog's
 * caller, `askForText`.
 */
import { ask } from '../api'
import { track } from '../common/track'
import { sendFeedback } from '../contract'
import { t } from '../i18n'
import { messages } from '../messages'
import { botEventParams, chatIdOf, type UserModel } from '../models'
import { askForText, toast } from '../ui'

/** Asks what the user thinks of a chat, and tells the service. */
export async function giveFeedback(bot: UserModel) {
  const { userId: botId, kind: botKind } = bot
  track('ChatReportClick', botEventParams(bot))
  track('ChatFeedbackClick', botEventParams(bot))
  // Read before the dialog opens, so the feedback refers to the chat as it stood then. In an empty
  // chat `newest` is undefined and no message id is given.
  const [newest] = await messages().page(chatIdOf(bot), { limit: 1 })
  const question = { title: t('feedback'), label: t('feedbackContent'), value: '', maxLength: 600, lines: 5 }
  await askForText('FeedBackBottomSheet', { ...question, action: t('submit'), required: true }, async content => {
    track('ChatReportSend', botEventParams(bot))
    track('ChatFeedbackSend', botEventParams(bot))
    const about = { botId, botKind, messageId: newest?.client_msg_id }
    const { result, errorMsg } = await ask(sendFeedback, { content, source: 'bot_feedback', score: 0, ...about })
    if (result) toast.success(t('thankYouForFeedback'))
    else toast.refused(errorMsg, t('somethingWentWrongSubmitLater'))
    return result
  })
}
