import { t } from '../../../i18n'
import { ActionRow, RowGroup, Sheet, showAppBottomSheet } from '../../../ui'

/** Asks whether to delete all chats or the account. */
export const askWhatToDelete = () =>
  showAppBottomSheet<'chats' | 'account'>('DeleteChatsBeforeAccountBottomSheet', close => (
    <Sheet title={t('deleteAllChatsQuestion')} close={close}>
      <p className="pb-16 text-14 text-white/64">{t('leavingOnlyToEraseChats')}</p>
      <RowGroup>
        <ActionRow icon="trash-2" label={t('deleteAllChats')} onClick={() => close('chats')} />
      </RowGroup>
      <RowGroup>
        <ActionRow icon="user" label={t('deleteAccount')} danger onClick={() => close('account')} />
      </RowGroup>
    </Sheet>
  ))
