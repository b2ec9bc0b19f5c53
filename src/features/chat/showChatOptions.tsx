/*
 * Shows a sheet of actions for one chat and runs the chosen one afterwards. Rows don't act
 * themselves: each closes the sheet with a function as its result, and showChatOptions calls that
 * function once the sheet has returned it.
 */
import { t } from '../../i18n'
import { askToDelete, askToRestart } from '../../messaging'
import { displayName } from '../../models'
import { closePage, open } from '../../navigation'
import { ActionRow, Avatar, RowGroup, Sheet, showAppBottomSheet } from '../../ui'
import type { ChatController } from './ChatController'

const from = 'chat_detail'

/** Opens the actions for a whole chat. */
export async function showChatOptions({ chat: { bot, gone }, search, openPersona, openPinned }: ChatController) {
  const leave = async () => {
    // The chat page closes only if the deletion went through; otherwise the user stays in the
    // chat.
    if (await askToDelete(bot, from)) closePage(gone)
  }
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
        <ActionRow icon="drama" label={t('persona')} onClick={() => close(() => openPersona('details'))} />
        <ActionRow icon="history" label={t('history')} onClick={() => close(() => open('/chatHistory', { bot }))} />
      </RowGroup>
      <RowGroup>
        <ActionRow
          icon="rotate-ccw"
          label={t('restartChat')}
          danger
          onClick={() => close(() => askToRestart(bot, from))}
        />
        <ActionRow icon="trash-2" label={t('deleteChat')} danger onClick={() => close(leave)} />
      </RowGroup>
    </Sheet>
  ))
  // Closing the sheet without a choice gives no function, so nothing runs. Awaiting it keeps the
  // returned promise open until the action has finished.
  await run?.()
}
