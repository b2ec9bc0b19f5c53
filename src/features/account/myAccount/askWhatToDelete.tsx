import { grouped, t } from '../../../i18n'
import { userManager } from '../../../session'
import { ActionRow, Icon, RowGroup, Sheet, showAppBottomSheet } from '../../../ui'

/** Asks whether to delete all chats or the account. */
export const askWhatToDelete = () =>
  showAppBottomSheet<'chats' | 'account'>('DeleteChatsBeforeAccountBottomSheet', close => (
    <Sheet title={t('deleteAllChatsQuestion')} close={close}>
      <p className="pb-16 text-14 text-white/64">{t('leavingOnlyToEraseChats')}</p>
      {userManager.user.gems > 0 && (
        <p className="flex items-center gap-8 pb-16 text-14 text-bright">
          <Icon name="gem" size={16} />
          {t('yourBalance')}: {t('gemsAmount', grouped(userManager.user.gems))}
        </p>
      )}
      <RowGroup>
        <ActionRow icon="trash-2" label={t('deleteAllChats')} onClick={() => close('chats')} />
      </RowGroup>
      <RowGroup>
        <ActionRow icon="user" label={t('deleteAccount')} danger onClick={() => close('account')} />
      </RowGroup>
    </Sheet>
  ))
