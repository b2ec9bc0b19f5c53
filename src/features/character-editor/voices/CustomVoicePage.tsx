/*
 * Shows the voice picker on the form of the logic; the button stays disabled while the chosen
 * voice equals the one at the start.
 */
import { t } from '../../../i18n'
import { page } from '../../../navigation'
import { Button, Screen } from '../../../ui'
import { CustomVoiceLogic } from './CustomVoiceLogic'
import { VoicePicker } from './VoicePicker'

export default page(CustomVoiceLogic, ({ logic }) => (
  <Screen
    title={t('customizeVoice')}
    bottom={
      <Button disabled={!logic.isChanged} onClick={logic.save}>
        {t('save')}
      </Button>
    }
  >
    <VoicePicker form={logic.form} />
  </Screen>
))
