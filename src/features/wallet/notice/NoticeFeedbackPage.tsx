/*
 * Shows one of four screens, chosen by the logic's state: thanks after sending, the open question,
 * advice about rights, or a summary to submit. The order of the checks matters, as more than one
 * can apply. Taps only call the logic, and its new state decides what comes next.
 */
import { t } from '../../../i18n'
import { page } from '../../../navigation'
import { ActionRow, Button, Notice, RowGroup, Screen } from '../../../ui'
import { NoticeFeedbackLogic } from './NoticeFeedbackLogic'

export default page(NoticeFeedbackLogic, ({ logic }) => {
  const { args, question, steps, isSent, isAboutRights } = logic
  const title = t(args.wish === 'hide' ? 'hideAd' : 'reportAd')
  // Has to come before the question: whoever hides a notice sends their answer without it being
  // stored in `steps`, so `question` is still set afterwards.
  if (isSent)
    return (
      <Screen onBack={null} bottom={<Button onClick={logic.finish}>{t('done')}</Button>}>
        <Notice icon="shield-check" title={t('adWontShowAgain')} text={t('adFeedbackThanks')} className="py-80" />
      </Screen>
    )
  // The key gives each question a screen of its own, so nothing kept inside carries over to the
  // next.
  if (question)
    return (
      <Screen key={question.title} title={title}>
        <h2 className="pt-16 text-18 font-bold">{t(question.title)}</h2>
        <RowGroup className="mt-16">
          {question.answers.map(answer => {
            // An answer is either a bare text key, which leaves `next` undefined and ends the
            // questions, or a pair with the question that follows.
            const [text, next] = typeof answer === 'string' ? [answer] : answer
            return (
              <ActionRow key={text} icon="chevron-right" label={t(text)} onClick={() => logic.choose(text, next)} />
            )
          })}
        </RowGroup>
      </Screen>
    )
  if (isAboutRights)
    return (
      <Screen title={title} bottom={<Button onClick={logic.writeToUs}>{t('reportInHelpCenter')}</Button>}>
        <h2 className="pt-16 text-18 font-bold">{t('intellectualPropertyGuidelines')}</h2>
        <p className="pt-8 text-14 text-white/64">{t('helpCenterReportHint')}</p>
        <RowGroup className="mt-16">
          <ActionRow icon="copy" label={args.botId} onClick={logic.copyId} />
        </RowGroup>
      </Screen>
    )
  return (
    <Screen title={title} bottom={<Button onClick={logic.submit}>{t('submit')}</Button>}>
      <h2 className="pt-16 text-18 font-bold">{t('aboutToSubmitReport')}</h2>
      {steps.map(({ question, answer }) => (
        <section key={question.title} className="mt-12 rounded-16 bg-white/5 p-16">
          <h3 className="text-14 text-white/64">{t(question.title)}</h3>
          <p className="pt-4 text-16">{t(answer)}</p>
        </section>
      ))}
    </Screen>
  )
})
