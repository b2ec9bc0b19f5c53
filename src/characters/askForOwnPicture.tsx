import { track } from '../common/track'
import { t } from '../i18n'
import { ActionRow, RowGroup, Sheet, showAppBottomSheet } from '../ui'

/** Asks whether a picture of the user, or of somebody they want to be, shall be drawn or is their own. */
export function askForOwnPicture(from: string) {
  track('CreateProfileGenderShow', { from })
  return showAppBottomSheet<'draw' | 'upload'>('SelectCreateSexSheet', close => (
    <Sheet title={t('changeAvatar')} close={close}>
      <RowGroup>
        <ActionRow icon="sparkles" label={t('generateAiPhotoLower')} onClick={() => close('draw')} />
        <ActionRow icon="image-plus" label={t('uploadPhoto')} onClick={() => close('upload')} />
      </RowGroup>
    </Sheet>
  ))
}
