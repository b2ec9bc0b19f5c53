import { track } from '../common/track'
import { t } from '../i18n'
import { botEventParams, displayName, type UserModel } from '../models'
import { busy, confirm, toast } from '../ui'
import { deleteChat, restartChat } from './chats'

/** Clears a chat after asking. `from` names the place in events. */
export async function askToRestart(bot: UserModel, from: string) {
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

/** Deletes a chat after asking. Returns whether it was deleted. */
export async function askToDelete(bot: UserModel, from: string): Promise<boolean> {
  track('UnmatchDialogShow', { from, ...botEventParams(bot) })
  const isSure = await confirm({
    name: 'UnmatchBotBottomSheet',
    title: t('deleteChatQuestion'),
    text: t('deleteChatWarning'),
    confirm: t('delete'),
    danger: true,
  })
  if (!isSure) return false
  if (!(await busy(deleteChat(bot)))) {
    toast.error(t('somethingWentWrongTryAgain'))
    return false
  }
  track('UnmatchSuccess', { ...botEventParams(bot), click_type: 'confirm', from })
  toast.success(t('deletedSuccessfully'))
  return true
}
