import { observer } from 'mobx-react-lite'
import { t } from '../../../i18n'
import { Button, Dots, Screen, VerificationField } from '../../../ui'
import type { CodeStep } from './CodeStep'
import { Heading } from './Heading'

/** Asks for the code that was sent. `address` is where it went, as people write it. */
export const CodeStepView = observer(({ step, address = step.address }: { step: CodeStep; address?: string }) => (
  <Screen bottom={step.isUnanswered && <Button onClick={step.check}>{t('retry')}</Button>}>
    <Heading title={t('enterSixDigitCode')} note={t('codeSentTo', address)} />
    <VerificationField value={step.code} onChange={step.onChange} error={step.error} autoFocus />
    {step.isChecking ? (
      <Dots className="h-44 w-56 text-bright" />
    ) : (
      <button
        type="button"
        onClick={step.resend}
        disabled={step.countdown > 0}
        className="h-44 text-14 font-medium text-bright disabled:text-white/50"
      >
        {t('resendCode')}
        {step.countdown > 0 && ` ${step.countdown}s`}
      </button>
    )}
  </Screen>
))
