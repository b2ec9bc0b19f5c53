/*
 * Asks the user for an opinion once enough messages have been sent. `askHowItGoes` listens for
 * received messages, waits for a calm moment, checks its conditions again and only then opens the
 * dialog. A user who sees room for improvement is led on to a text dialog, and those words are
 * sent as feedback.
 */
import { when } from 'mobx'
import { ask } from '../../api'
import { flag } from '../../common/record'
import { sendFeedback } from '../../contract'
import { t } from '../../i18n'
import { messageReceived } from '../../models'
import { appConfig } from '../../session'
import { stored } from '../../storage'
import { Avatar, askForText, Button, Dialog, mayAskForOpinion, showNamedDialog, toast } from '../../ui'
import type { Chat } from './Chat'
import { totalSentCount } from './ChatStatistics'

const hasAsked = stored('HAS_SHOW_SEND_MSG_RATE_DIALOG', flag())

/** After a certain number of messages, asks once how the user likes it here, when nothing else goes on. */
export const askHowItGoes = (chat: Chat, isCalm: () => boolean) =>
  messageReceived.on(async message => {
    // A function and not a value, because it is asked again after the wait, when both the count
    // and the flag may have changed.
    const isTime = () => totalSentCount.get() >= appConfig().sendMsgCountLimitForRate && !hasAsked.get()
    if (!isTime() || message.bot_id !== chat.id) return
    // If the chat goes first, the signal makes `when` reject. The empty `catch` swallows that, and
    // the check of `gone.aborted` below ends the matter.
    await when(isCalm, { signal: chat.gone }).catch(() => {})
    if (!isTime() || chat.gone.aborted || !mayAskForOpinion()) return
    // Set before the dialog opens, so closing it without an answer counts as asked too.
    void hasAsked.set(true)
    void askNow(chat, message.client_msg_id)
  }, chat.gone)

async function askNow(chat: Chat, messageId: string) {
  const answer = await showNamedDialog<'rate' | 'review'>('StoreRateDialog', close => (
    <Dialog
      title={
        <>
          <Avatar src={chat.bot.avatarUrl} size={72} className="mx-auto mb-12" />
          {t('enjoyingYourTimeWithMe')}
        </>
      }
      text={t('enjoyingOurChat')}
      buttons={
        <>
          <Button kind="quiet" onClick={() => close('review')}>
            {t('couldBeBetter')}
          </Button>
          <Button onClick={() => close('rate')}>{t('loveIt')}</Button>
        </>
      }
    />
  ))
  // Without an answer the event says `close`, and neither branch below runs.
  chat.track('RatingDialogClick', { click_type: answer ?? 'close' })
  if (answer === 'rate') toast.success(t('thankYouForFeedback'))
  if (answer === 'review') await askForAdvice(chat, messageId)
}

function askForAdvice(chat: Chat, messageId: string) {
  const { userId: botId, kind: botKind } = chat.bot
  const question = { title: t('feedback'), label: t('anythingToTellUs'), value: '', maxLength: 300, lines: 5 }
  // Returns `true` only after the service has accepted the words. A refusal is shown and gives
  // `false`, without the event or the thanks.
  return askForText('FeedBackDialog', { ...question, required: true, action: t('send') }, async content => {
    const about = { source: 'rating_feedback', score: 0, botId, botKind, messageId }
    const { result, errorMsg } = await ask(sendFeedback, { content, ...about })
    if (!result) {
      toast.refused(errorMsg)
      return false
    }
    chat.track('RatingDialogReviewSend', { message_id: messageId })
    toast.success(t('thankYouForFeedback'))
    return true
  })
}
