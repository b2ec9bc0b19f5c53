/*
 * Offers search, pinned messages and history for a chat in a bottom sheet. Each row closes the
 * sheet with a function, which runs after the sheet has returned it.
 */
import { t } from '../../i18n'
import { displayName } from '../../models'
import { open } from '../../navigation'
import { ActionRow, Avatar, RowGroup, Sheet, showAppBottomSheet } from '../../ui'
import type { ChatController } from './ChatController'

/** What can be done with a whole chat. */
export async function showChatOptions({ chat: { bot }, search, openPinned }: ChatController) {
  const run = await showAppBottomSheet<() => unknown>('ChatOptions', close => (
    <Sheet
      close={close}
      title={
        <>
          <Avatar src={bot.avatarUrl} size={40} />
          <span className="truncate">{displayName(bot)}</span>
        </>
      }
    >
      <RowGroup>
        <ActionRow icon="search" label={t('searchChat')} onClick={() => close(search.enter)} />
        <ActionRow icon="pin" label={t('pinnedMessages')} onClick={() => close(openPinned)} />
        <ActionRow icon="history" label={t('history')} onClick={() => close(() => open('/chatHistory', { bot }))} />
      </RowGroup>
    </Sheet>
  ))
  // Nothing runs if the sheet was closed without a choice. `search.enter` works without its object
  // because ChatSearch binds its methods.
  await run?.()
}
