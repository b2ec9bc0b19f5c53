/*
 * Shows the form for a phone number and, once the code step is active, that step in its place.
 * Both use the same logic, so the number and country are kept while the view changes.
 */
import { t } from '../../../i18n'
import { page } from '../../../navigation'
import { Button, Icon, Screen, TextField } from '../../../ui'
import { CodeStepView } from '../codes/CodeStepView'
import { Heading } from '../codes/Heading'
import { PhoneLoginLogic } from './PhoneLoginLogic'

/**
 * The address is empty until the number can be right, which keeps the button disabled. The row is
 * fixed to left-to-right, so the dial code stands before the number in right-to-left languages
 * too.
 */
export default page(PhoneLoginLogic, ({ logic }) => {
  const { codes, country } = logic
  if (codes.isShown) return <CodeStepView step={codes} />
  return (
    <Screen
      bottom={
        <Button disabled={!logic.address} onClick={codes.begin}>
          {t('continue')}
        </Button>
      }
    >
      <Heading title={t('enterPhoneNumber')} />
      <div className="flex gap-8" dir="ltr">
        <button
          type="button"
          aria-label={`${country.name} +${country.dialCode}`}
          onClick={logic.onTapCountry}
          className="flex h-56 shrink-0 items-center gap-4 rounded-16 bg-white/5 px-12 text-16 font-medium transition active:scale-96"
        >
          {country.code} +{country.dialCode}
          <Icon name="chevron-down" size={16} className="text-white/64" />
        </button>
        <TextField
          value={logic.number}
          onChange={logic.change}
          label={t('phone')}
          type="tel"
          autoComplete="tel"
          autoFocus
          onSubmit={codes.begin}
          className="min-w-0 flex-1"
        />
      </div>
    </Screen>
  )
})
