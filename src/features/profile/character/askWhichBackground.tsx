import { t } from '../../../i18n'
import { ActionRow, RowGroup, Sheet, showAppBottomSheet } from '../../../ui'

/** Asks what to show behind a chat: another picture of the user's own, or the character's again. */
export const askWhichBackground = () =>
  showAppBottomSheet<'own' | 'character'>('ChangeBackground', close => (
    <Sheet title={t('changeBackground')} close={close}>
      <RowGroup>
        <ActionRow icon="image-plus" label={t('uploadPhoto')} onClick={() => close('own')} />
        <ActionRow icon="user" label={t('charactersPicture')} onClick={() => close('character')} />
      </RowGroup>
    </Sheet>
  ))
