/*
 * Shows the form for reporting a character and, once logic.isSent is true, a confirmation in its
 * place. Chips set one target and any number of problems, and both feed canSubmit, which enables
 * the button. The chip lists come from the keys of targets and problems, so a new entry there
 * appears here without further changes.
 */
import { t } from '../../../i18n'
import { navigation, page } from '../../../navigation'
import { Button, Notice, Screen, TextField, WordChip } from '../../../ui'
import { AttachmentTiles } from './AttachmentTiles'
import { FormPart } from './FormPart'
import { type Problem, problems, ReportLogic, type Target, targets } from './ReportLogic'

export default page(ReportLogic, ({ logic }) => {
  const { target, problems: chosen, description, attachments, isSent, canSubmit } = logic
  // Replaces the whole form, so the same report can't be submitted again from this screen. The
  // button leads back to where the user came from.
  if (isSent)
    return (
      <Screen bottom={<Button onClick={() => navigation.back()}>{t('done')}</Button>}>
        <Notice
          icon="shield-check"
          title={t('reportedSuccessfully')}
          text={t('reportSubmittedWillVerify')}
          className="py-80"
        />
      </Screen>
    )
  // Tapping a chosen target again keeps it, whereas tapping a chosen problem takes it away. The
  // button gets logic.submit itself, which relies on the logic's autoBind.
  return (
    <Screen
      title={t('reportCharacter')}
      bottom={
        <Button disabled={!canSubmit} onClick={logic.submit}>
          {t('report')}
        </Button>
      }
    >
      <FormPart title={t('whyAreYouReporting')}>
        <div className="flex flex-wrap gap-x-8 gap-y-12">
          {(Object.keys(targets) as Target[]).map(name => (
            <WordChip
              key={name}
              label={t(targets[name])}
              chosen={name === target}
              onClick={() => logic.chooseTarget(name)}
            />
          ))}
        </div>
      </FormPart>
      <FormPart title={t('whichDescribesProblem')}>
        <div className="flex flex-wrap gap-x-8 gap-y-12">
          {(Object.keys(problems) as Problem[]).map(name => (
            <WordChip
              key={name}
              label={t(problems[name])}
              chosen={chosen.includes(name)}
              onClick={() => logic.toggleProblem(name)}
            />
          ))}
        </div>
      </FormPart>
      <FormPart title={`${t('reportDetails')} ${t('optional')}`}>
        <TextField
          value={description}
          onChange={logic.describe}
          label={t('reportDetails')}
          placeholder={t('describeSpecificIssueHint')}
          maxLength={600}
          counted
          lines={8}
        />
      </FormPart>
      <FormPart title={`${t('uploadImage')} ${t('optional')}`}>
        <AttachmentTiles attachments={attachments} />
      </FormPart>
    </Screen>
  )
})
