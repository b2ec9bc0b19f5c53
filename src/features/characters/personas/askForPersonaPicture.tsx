import { track } from '../../../common/track'
import { t } from '../../../i18n'
import { ActionRow, RowGroup, Sheet, showAppBottomSheet } from '../../../ui'

/** Asks whether the picture shall be drawn, or is the user's own. */
export function askForPersonaPicture() {
  track('CreateProfileGenderShow', { from: 'persona' })
  return showAppBottomSheet<'draw' | 'upload'>('SelectCreateSexSheet', close => (
    <Sheet title={t('changeAvatar')} close={close}>
      <RowGroup>
        <ActionRow icon="sparkles" label={t('generateAiPhotoLower')} onClick={() => close('draw')} />
        <ActionRow icon="image-plus" label={t('uploadPhoto')} onClick={() => close('upload')} />
      </RowGroup>
    </Sheet>
  ))
}
