import { track } from '../common/track'
import { t } from '../i18n'
import { ActionRow, RowGroup, Sheet, showAppBottomSheet } from '../ui'

/** Asks whether a picture of the user, or of somebody they want to be, shall be drawn or is their own. */
export function askForOwnPicture(from: string) {
  track('CreateProfileGenderShow', { from })
  return askForWay('SelectCreateSexSheet', t('changeAvatar'))
}

/** Asks the same about photos for the album of a character. */
export const askForNewPhoto = () => askForWay('CustomBotAddMediaBottomSheet', t('photos'))

const askForWay = (name: string, title: string) =>
  showAppBottomSheet<'draw' | 'upload'>(name, close => (
    <Sheet title={title} close={close}>
      <RowGroup>
        <ActionRow icon="sparkles" label={t('generateAiPhotoLower')} onClick={() => close('draw')} />
        <ActionRow icon="image-plus" label={t('uploadPhoto')} onClick={() => close('upload')} />
      </RowGroup>
    </Sheet>
  ))
