/*
 * Shows the reasons as choices above a button that stays disabled until the logic accepts the
 * selection. Taps and typing go straight to the logic, which holds all the state, and the page is
 * drawn from that.
 */
import { t } from '../../../i18n'
import { page } from '../../../navigation'
import { Button, Choice, Screen, TextField } from '../../../ui'
import { DeleteAccountLogic } from './DeleteAccountLogic'

/**
 * The text field exists only while "other" is selected. Its text lives in the logic and isn't
 * cleared by deselecting, so it is back when "other" is selected again. Methods can be handed over
 * bare because the logic binds them.
 */
export default page(DeleteAccountLogic, ({ logic }) => (
  <Screen
    title={t('deleteAccount')}
    bottom={
      <Button kind="danger" disabled={!logic.canDelete} onClick={logic.onTapDeleteAccount}>
        {t('deleteAccount')}
      </Button>
    }
  >
    <p dir="auto" className="py-16 text-14 text-white/64">
      {t('deleteAccountFarewell')}
    </p>
    <h2 className="pt-8 pb-12 text-16 font-medium">{t('leavingBecause')}</h2>
    <div className="flex flex-col gap-8">
      {logic.reasons.map(reason => (
        <Choice
          key={reason}
          label={t(reason)}
          chosen={logic.isSelected(reason)}
          onClick={() => logic.toggleReason(reason)}
        />
      ))}
    </div>
    {logic.isSelected('other') && (
      <TextField
        value={logic.otherReason}
        onChange={logic.onChangeOtherReason}
        label={t('anythingToTellUs')}
        maxLength={4000}
        lines={8}
        autoFocus
        className="pt-8 [animation:rise_300ms_var(--ease-out)]"
      />
    )}
  </Screen>
))
