/*
 * Shows one of two screens, chosen by `codes.isShown`: the field for the email, or the field for
 * the code once one was sent. Since `logic` outlives the switch, the typed address is still there
 * when the user goes back.
 */
import { t } from '../../../i18n'
import { page } from '../../../navigation'
import { Button, Screen, TextField } from '../../../ui'
import { CodeStepView } from './CodeStepView'
import { EmailLoginLogic } from './EmailLoginLogic'
import { Heading } from './Heading'

export default page(EmailLoginLogic, ({ logic }) =>
  logic.codes.isShown ? (
    <CodeStepView step={logic.codes} />
  ) : (
    <Screen
      bottom={
        <Button disabled={!logic.isValid} onClick={logic.onTapContinue}>
          {t('continue')}
        </Button>
      }
    >
      <Heading title={t('enterYourEmail')} />
      <TextField
        value={logic.email}
        onChange={logic.onChangeEmail}
        label={t('email')}
        type="email"
        autoComplete="email"
        autoFocus
        onSubmit={logic.onTapContinue}
      />
    </Screen>
  ),
)
