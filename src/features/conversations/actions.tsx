import { characters } from '../../characters'
import { track } from '../../common/track'
import { t } from '../../i18n'
import {
  archivedConversation,
  conversations,
  deleteChat,
  forcedReadState,
  messages,
  pinnedConversation,
  restartChat,
} from '../../messaging'
import { botEventParams, type ConversationModel, chatIdOf, displayName, UserModel } from '../../models'
import { ActionRow, Avatar, busy, confirm, RowGroup, Sheet, showAppBottomSheet, toast } from '../../ui'
import type { SlidableAction } from './Slidable'

/** The character of a conversation, with only an id if the device doesn't know them yet. */
export const botOf = (conversationId: string): UserModel =>
  characters().get(conversationId) ?? UserModel.make({ userId: conversationId })

export function readAction(conversation: ConversationModel): SlidableAction {
  const { conversationId } = conversation
  const isRead = conversations().isRead(conversation)
  return {
    ...(isRead
      ? { name: 'unread', icon: 'mail', label: t('unread') }
      : { name: 'read', icon: 'mail-open', label: t('read') }),
    run: () => {
      forcedReadState.set(conversationId, !isRead)
      // Otherwise the next message would count them again.
      if (!isRead) void messages().markRead(chatIdOf(botOf(conversationId)))
    },
  }
}

export function pinAction(conversationId: string): SlidableAction {
  const isPinned = !!pinnedConversation.get(conversationId)
  return {
    ...(isPinned
      ? { name: 'unpin', icon: 'pin-off', label: t('unpin') }
      : { name: 'pin', icon: 'pin', label: t('pin') }),
    run: () => {
      pinnedConversation.set(conversationId, !isPinned)
      const bot = characters().get(conversationId)
      track(isPinned ? 'MessageUnfavoriteClick' : 'MessageFavoriteClick', {
        ...(bot && botEventParams(bot)),
        conversation_id: conversationId,
      })
    },
  }
}

export function archiveAction(conversationId: string): SlidableAction {
  const isArchived = !!archivedConversation.get(conversationId)
  return {
    ...(isArchived
      ? { name: 'unarchived', icon: 'archive-restore', label: t('unarchive') }
      : { name: 'archived', icon: 'archive', label: t('archive') }),
    run: () => archivedConversation.set(conversationId, !isArchived),
  }
}

/** All actions for a conversation, for long presses and keyboard users. */
export async function showConversationMoreSheet(conversation: ConversationModel) {
  const { conversationId } = conversation
  const bot = botOf(conversationId)
  const isArchived = archivedConversation.get(conversationId)
  const usual = [
    readAction(conversation),
    ...(isArchived ? [] : [pinAction(conversationId)]),
    archiveAction(conversationId),
  ]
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
        <ActionRow icon="rotate-ccw" label={t('restartChat')} danger onClick={() => close(() => restart(bot))} />
        <ActionRow icon="trash-2" label={t('deleteChat')} danger onClick={() => close(() => remove(bot))} />
      </RowGroup>
    </Sheet>
  ))
  await run?.()
}

const from = 'swipe_more'

async function restart(bot: UserModel) {
  track('ChatDeleteHistoryDialogShow', botEventParams(bot))
  const isSure = await confirm({
    name: 'DeleteHistoryBottomSheet',
    title: t('restartChat'),
    text: t('restartChatWarning', displayName(bot)),
    confirm: t('restart'),
    danger: true,
  })
  if (!isSure) return
  track('ChatDeleteHistoryDialogClick', { click_type: 'confirm', from, ...botEventParams(bot) })
  if (!(await busy(restartChat(bot)))) toast.error(t('somethingWentWrongTryAgain'))
}

async function remove(bot: UserModel) {
  track('UnmatchDialogShow', { from, ...botEventParams(bot) })
  const isSure = await confirm({
    name: 'UnmatchBotBottomSheet',
    title: t('deleteChatQuestion'),
    text: t('deleteChatWarning'),
    confirm: t('delete'),
    danger: true,
  })
  if (!isSure) return
  if (!(await busy(deleteChat(bot)))) return toast.error(t('somethingWentWrongTryAgain'))
  track('UnmatchSuccess', { ...botEventParams(bot), click_type: 'confirm', from })
  toast.success(t('deletedSuccessfully'))
}
