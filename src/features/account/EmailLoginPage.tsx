/*
 * Draws both steps of the email login from one logic: first the address, then the six-digit code.
 * `isCodeStep` picks the screen, so moving between them is no navigation and the typed address
 * survives going back.
 */
import { t } from '../../i18n'
import { page } from '../../navigation'
import { Button, Dots, Screen, TextField, VerificationField } from '../../ui'
import { EmailLoginLogic } from './EmailLoginLogic'

/**
 * Retry shows only after a check without an answer, the one failure that keeps the typed code, and
 * it sends that code again. Resending stays disabled while the countdown runs: 18 seconds after a
 * code was sent, the button ends in 42s.
 */
export default page(EmailLoginLogic, ({ logic }) =>
  logic.isCodeStep ? (
    <Screen bottom={logic.isUnanswered && <Button onClick={logic.checkCode}>{t('retry')}</Button>}>
      <Heading title={t('enterSixDigitCode')} note={t('codeSentTo', logic.email)} />
      <VerificationField value={logic.code} onChange={logic.onCodeChange} error={logic.codeError} autoFocus />
      {logic.isChecking ? (
        <Dots className="h-44 w-56 text-bright" />
      ) : (
        <button
          type="button"
          onClick={logic.resendCode}
          disabled={logic.countdown > 0}
          className="h-44 text-14 font-medium text-bright disabled:text-white/50"
        >
          {t('resendCode')}
          {logic.countdown > 0 && ` ${logic.countdown}s`}
        </button>
      )}
    </Screen>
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

const Heading = ({ title, note }: { title: string; note?: string }) => (
  <div dir="auto" className="pt-16 pb-32">
    <h1 className="text-24 font-bold">{title}</h1>
    {note && <p className="pt-8 text-14 text-white/64">{note}</p>}
  </div>
)
