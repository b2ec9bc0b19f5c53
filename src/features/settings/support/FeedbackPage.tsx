/*
 * Shows either the list of subjects or the form for the chosen one, depending on logic.subject
 * alone. Choosing an entry sets the subject and so swaps the screens without navigation. The form
 * writes each keystroke to the logic through set, and the submit button follows canSubmit.
 */
import { observer } from 'mobx-react-lite'
import { t } from '../../../i18n'
import { page } from '../../../navigation'
import { Button, Choice, Entry, type IconName, RowGroup, Screen, TextField } from '../../../ui'
import { AttachmentTiles } from './AttachmentTiles'
import { FeedbackLogic, type Subject, subjects } from './FeedbackLogic'
import { FormPart } from './FormPart'

/**
 * Typed as a full Record, so a subject added without an icon doesn't compile.
 */
const icons: Record<Subject, IconName> = {
  imageVideoGeneration: 'image',
  createCharacter: 'user-plus',
  accountLogin: 'user',
  bugReport: 'circle-alert',
  suggestions: 'lightbulb',
  subscriptionPayment: 'gem',
}

export default page(FeedbackLogic, ({ logic }) => {
  // The methods can be taken off the logic because it binds them with autoBind; unbound, they
  // would lose this.
  const { subject, canSubmit, choose, onTapSubmit } = logic
  // The key makes React build a new screen for another subject, so no state inside it carries over
  // from the one before.
  if (subject)
    return (
      <Screen
        key={subject}
        title={t(subjects[subject])}
        bottom={
          <Button disabled={!canSubmit} onClick={onTapSubmit}>
            {t('submit')}
          </Button>
        }
      >
        <Form logic={logic} subject={subject} />
      </Screen>
    )
  // The entries appear in the order in which subjects lists them, so reordering that object
  // reorders this list.
  return (
    <Screen title={t('feedback')}>
      <RowGroup title={t('whichDescribesProblem')}>
        {(Object.keys(subjects) as Subject[]).map(name => (
          <Entry key={name} icon={icons[name]} label={t(subjects[name])} onClick={() => choose(name)} />
        ))}
      </RowGroup>
    </Screen>
  )
})

/**
 * An observer of its own, since it reads the observable fields itself: typing then renders the
 * form again even if the page around it has no reason to.
 */
const Form = observer(({ logic, subject }: { logic: FeedbackLogic; subject: Subject }) => {
  // Order id and steps are shown for just the subjects for which canSubmit requires them, so the
  // two places must change together. Text typed under one subject stays in the logic when another
  // is chosen, and fields that both share, such as email and content, show it again.
  const { email, isEmailWrong, content, steps, orderId, paidFor, attachments, set } = logic
  return (
    <>
      <FormPart title={t('email')}>
        <TextField
          value={email}
          onChange={email => set({ email })}
          label={t('email')}
          placeholder={t('enterYourEmail')}
          type="email"
          autoComplete="email"
          maxLength={100}
          error={isEmailWrong ? t('enterValidEmail') : undefined}
        />
      </FormPart>
      {subject === 'subscriptionPayment' && (
        <FormPart title={t('orderId')}>
          <div className="flex gap-8 pb-8">
            {(['subscription', 'gems'] as const).map(name => (
              <Choice key={name} label={t(name)} chosen={paidFor === name} onClick={() => set({ paidFor: name })} />
            ))}
          </div>
          <TextField
            value={orderId}
            onChange={orderId => set({ orderId })}
            label={t('orderId')}
            placeholder={t('orderIdHint')}
            maxLength={100}
          />
        </FormPart>
      )}
      <FormPart title={t('feedbackContent')}>
        <TextField
          value={content}
          onChange={content => set({ content })}
          label={t('feedbackContent')}
          placeholder={t('describeSpecificIssueHint')}
          maxLength={10_000}
          lines={10}
        />
      </FormPart>
      {subject === 'bugReport' && (
        <FormPart title={t('stepsToReproduce')}>
          <TextField
            value={steps}
            onChange={steps => set({ steps })}
            label={t('stepsToReproduce')}
            placeholder={t('stepsToReproduceHint')}
            maxLength={5000}
            lines={5}
          />
        </FormPart>
      )}
      <FormPart title={`${t('uploadImageOrVideo')} ${t('optional')}`}>
        <AttachmentTiles attachments={attachments} />
      </FormPart>
    </>
  )
})
