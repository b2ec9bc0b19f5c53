/*
 * Builds the actions that a conversation offers, for swipes and for the sheet with all of them.
 * Each builder reads the present state once and returns a name, an icon, a label and a run that
 * switches to the opposite. An action is therefore good for one use and must be built again after
 * the state has changed. The sheet reuses these builders and adds export, backup, restart,
 * deletion, reporting and blocking.
 */
import { characters, reportBot } from '../../characters'
import { track } from '../../common/track'
import { t } from '../../i18n'
import {
  archivedConversation,
  askToBlock,
  askToDelete,
  askToExport,
  askToRestart,
  chatHistory,
  conversations,
  forcedReadState,
  pinnedConversation,
} from '../../messaging'
import { botEventParams, type ConversationModel, chatIdOf, displayName, isMine, UserModel } from '../../models'
import { open } from '../../navigation'
import { ActionRow, Avatar, RowGroup, Sheet, showAppBottomSheet } from '../../ui'
import type { SlidableAction } from './Slidable'

/** The character of a conversation, with only an id if the device doesn't know them yet. */
export const botOf = (conversationId: string): UserModel =>
  characters().get(conversationId) ?? UserModel.make({ userId: conversationId })

export function readAction(conversation: ConversationModel): SlidableAction {
  const { conversationId } = conversation
  // Label and effect both rest on this one value, so the action does what it said even if a
  // message arrives in between. A read conversation offers 'unread', and run then stores false.
  const isRead = conversations().isRead(conversation)
  return {
    ...(isRead
      ? { name: 'unread', icon: 'mail', label: t('unread') }
      : { name: 'read', icon: 'mail-open', label: t('read') }),
    run: () => {
      forcedReadState.set(conversationId, !isRead)
      const bot = botOf(conversationId)
      // Otherwise the next message would count them again. In a novel, the lines are still to be told.
      if (!isRead && !bot.novelId) void chatHistory().markRead(chatIdOf(bot))
    },
  }
}

export function pinAction(conversationId: string): SlidableAction {
  // A conversation without an entry counts as not pinned.
  const isPinned = !!pinnedConversation.get(conversationId)
  return {
    ...(isPinned
      ? { name: 'unpin', icon: 'pin-off', label: t('unpin') }
      : { name: 'pin', icon: 'pin', label: t('pin') }),
    run: () => {
      // For a pinned conversation this stores false, and the event below is
      // 'MessageUnfavoriteClick'.
      pinnedConversation.set(conversationId, !isPinned)
      const bot = characters().get(conversationId)
      track(isPinned ? 'MessageUnfavoriteClick' : 'MessageFavoriteClick', {
        ...(bot && botEventParams(bot)),
        conversation_id: conversationId,
      })
    },
  }
}

/**
 * Works as pinAction does, but sends no event of its own.
 */
export function archiveAction(conversationId: string): SlidableAction {
  const isArchived = !!archivedConversation.get(conversationId)
  return {
    ...(isArchived
      ? { name: 'unarchived', icon: 'archive-restore', label: t('unarchive') }
      : { name: 'archived', icon: 'archive', label: t('archive') }),
    run: () => archivedConversation.set(conversationId, !isArchived),
  }
}

/**
 * Tells the dialogs opened from the sheet where the user came from.
 */
const from = 'swipe_more'

/** All actions for a conversation, for long presses and keyboard users. */
export async function showConversationMoreSheet(conversation: ConversationModel) {
  const { conversationId } = conversation
  const bot = botOf(conversationId)
  const isArchived = archivedConversation.get(conversationId)
  // Built once, before the sheet opens, so the labels don't change while it is shown. Archived
  // conversations can't be pinned from here.
  const usual = [
    readAction(conversation),
    ...(isArchived ? [] : [pinAction(conversationId)]),
    archiveAction(conversationId),
  ]
  // A tap closes the sheet with a function as its result instead of running it at once, so that a
  // dialog or page doesn't open on top of the sheet. Blocking is offered only for characters that
  // are neither the user's own nor part of a story or novel.
  const run = await showAppBottomSheet<() => unknown>('ConvCellMoreBottomSheet', close => (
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
        {usual.map(({ name, icon, label, run }) => (
          <ActionRow key={name} icon={icon} label={label} onClick={() => close(run)} />
        ))}
      </RowGroup>
      <RowGroup>
        <ActionRow icon="file-text" label={t('exportChat')} onClick={() => close(() => askToExport(bot, from))} />
        <ActionRow icon="archive" label={t('chatBackup')} onClick={() => close(() => open('/chatBackup'))} />
      </RowGroup>
      <RowGroup>
        <ActionRow
          icon="rotate-ccw"
          label={t('restartChat')}
          danger
          onClick={() => close(() => askToRestart(bot, from))}
        />
        <ActionRow icon="trash-2" label={t('deleteChat')} danger onClick={() => close(() => askToDelete(bot, from))} />
        <ActionRow icon="flag" label={t('report')} danger onClick={() => close(() => reportBot(bot, from))} />
        {!isMine(bot) && !bot.storyId && !bot.novelId && (
          <ActionRow icon="ban" label={t('blockCharacter')} danger onClick={() => close(() => askToBlock(bot))} />
        )}
      </RowGroup>
    </Sheet>
  ))
  // Nothing was chosen if the sheet was merely dismissed, and then nothing runs.
  await run?.()
}
