/*
 * Puts the questions that come before leaving or dropping changes, and hands the answers back as
 * promises. Nothing is saved or discarded here: a tapped row only closes the sheet with its name,
 * and the caller has to act on it.
 */
import { t } from '../../i18n'
import { ActionRow, Avatar, confirm, RowGroup, Sheet, showAppBottomSheet } from '../../ui'

/** Asks whether to keep an unfinished character. Resolves with the choice's name in events, or undefined to stay. */
export const askHowToLeave = (avatarUrl: string) =>
  showAppBottomSheet<'exit_save' | 'exit_discard'>('CreateBotPreventLeaveBottomSheet', close => (
    <Sheet title={t('leaveQuestion')} close={close}>
      <div className="flex items-center gap-12 pb-16">
        <Avatar src={avatarUrl} size={56} />
        <p className="min-w-0 flex-1 text-14 text-white/64">{t('contentSavedInDraftBox')}</p>
      </div>
      <RowGroup>
        <ActionRow icon="inbox" label={t('saveAsDraftAndExit')} onClick={() => close('exit_save')} />
      </RowGroup>
      <RowGroup>
        <ActionRow icon="trash-2" label={t('exitWithoutSaving')} danger onClick={() => close('exit_discard')} />
      </RowGroup>
    </Sheet>
  ))

/**
 * Has no option to save, unlike the sheet above, so it suits places where the only alternative to
 * discarding is to go on editing.
 */
export const confirmDiscard = () => confirm({ title: t('discardChangesQuestion'), confirm: t('discard') })
