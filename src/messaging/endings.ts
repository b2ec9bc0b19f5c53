/*
 * Asks the user before a chat is cleared or deleted or someone is blocked, then carries it out and
 * shows the outcome. Each exported function gives up at once if `waitsForCall()` is true, and then
 * opens its dialog. Both ways of blocking share `blocks`, which takes the request as a function,
 * while clearing and deleting go through `restartChat` and `deleteChat`. The returned boolean
 * tells the caller whether the main action took place, not whether the user agreed.
 */
import { ask, type NetResultData } from '../api'
import { blocked, creatorBlocked } from '../characters'
import { track } from '../common/track'
import { blockCharacter, blockCreator } from '../contract'
import { t } from '../i18n'
import { botEventParams, displayName, type UserModel } from '../models'
import { busy, confirm, confirmWithReason, toast, waitsForCall } from '../ui'
import { deleteChat, newestMessageId, restartChat } from './chats'

/** Clears a chat after asking, and returns whether it did. `from` names the place in events. */
export async function askToRestart(bot: UserModel, from: string): Promise<boolean> {
  if (waitsForCall()) return false
  track('ChatDeleteHistoryDialogShow', botEventParams(bot))
  const isSure = await confirm({
    name: 'DeleteHistoryBottomSheet',
    title: t('restartChat'),
    text: t('restartChatWarning', displayName(bot)),
    confirm: t('restart'),
    danger: true,
  })
  if (!isSure) return false
  track('ChatDeleteHistoryDialogClick', { click_type: 'confirm', from, ...botEventParams(bot) })
  const isDone = await busy(restartChat(bot))
  if (!isDone) toast.failed()
  return isDone
}

/** Deletes all chats with a character after asking. Returns whether they were deleted. */
export async function askToDelete(bot: UserModel, from: string): Promise<boolean> {
  if (waitsForCall()) return false
  track('UnmatchDialogShow', { from, ...botEventParams(bot) })
  // The open chat is counted along with the earlier ones: with two entries in `historyList`, the
  // warning speaks of 3 chats.
  const reason = await confirmWithReason({
    name: 'UnmatchBotBottomSheet',
    title: t('deleteChatQuestion'),
    text:
      bot.historyList.length > 0
        ? t('allChatsDeletedWarning', bot.historyList.length + 1, displayName(bot))
        : t('deleteChatWarning'),
    confirm: t('delete'),
  })
  // Only `undefined` ends it here. An empty reason is still an answer, so this must not become a
  // test for falsy values.
  if (reason === undefined) return false
  if (!(await busy(deleteChat(bot, reason)))) {
    toast.failed()
    return false
  }
  track('UnmatchSuccess', { ...botEventParams(bot), click_type: 'confirm', from })
  toast.success(t('deletedSuccessfully'))
  return true
}

/** Blocks a character after asking, and deletes the chats. Returns whether they are blocked. */
export async function askToBlock(bot: UserModel): Promise<boolean> {
  if (waitsForCall()) return false
  const { creator, userId: botId } = bot
  const name = displayName(bot)
  // Runs only once the user has given a reason, so the message id is that of the newest message at
  // that moment, not when the dialog opened.
  const block = async (content: string) =>
    ask(blockCharacter, { botId, content, messageId: await newestMessageId(bot) })
  if (!(await blocks('BlockCharacterBottomSheet', name, t('blockCharacterWarning', name), block))) return false
  track('BlockSuccess', { creator_id: creator, bot_id: botId })
  void blocked().refresh()
  // The block already stands, so a failed deletion is reported by a message of its own and the
  // result stays `true`. No reason is passed on, which leaves `deleteChat` with its empty default.
  if (!(await busy(deleteChat(bot)))) toast.error(t('chatLeftAfterBlocking', name))
  return true
}

/** Blocks whoever made a character after asking. Returns whether they are blocked. */
export async function askToBlockCreator(bot: UserModel): Promise<boolean> {
  if (waitsForCall()) return false
  const { creator, creatorName, userId: botId } = bot
  const text = `${t('blockCreatorWarning', creatorName)} ${t('chatsOfBlockedHidden')}`
  const block = async (content: string) =>
    ask(blockCreator, { creatorId: creator, content, botId, messageId: await newestMessageId(bot) })
  if (!(await blocks('BlockBotCreatorBottomSheet', creatorName, text, block))) return false
  track('BlockSuccess', { creator_id: creator, bot_id: botId })
  // No chat is deleted on this path; whoever listens to the event has to react to the block.
  creatorBlocked.emit(creator)
  return true
}

async function blocks(dialog: string, name: string, text: string, block: (why: string) => Promise<NetResultData>) {
  const reason = await confirmWithReason({ name: dialog, title: t('blockQuestion', name), text, confirm: t('block') })
  if (reason === undefined) return false
  // The refusal text comes from the service's answer, so both outcomes are shown here and callers
  // need no message for a failed block.
  const { result, errorMsg } = await busy(block(reason))
  if (result) toast.success(t('unblockInSettings', name))
  else toast.refused(errorMsg)
  return result
}
