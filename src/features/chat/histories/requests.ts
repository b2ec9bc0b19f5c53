import { ask, type NetResultData } from '../../../api'
import { characters } from '../../../characters'
import { type Histories, switchHistory } from '../../../contract'
import { t } from '../../../i18n'
import { chatIdOf, type UserModel } from '../../../models'
import { busy, toast } from '../../../ui'

/** Applies the answer to a change of a character's histories. Returns `false` after showing a refusal. */
export async function changeHistories(
  { userId }: UserModel,
  asked: Promise<NetResultData<Histories>>,
): Promise<boolean> {
  const { result, data, errorMsg } = await busy(asked)
  if (result) characters().applyHistories(userId, data)
  else toast.error(errorMsg || t('somethingWentWrongTryAgain'))
  return result
}

/** Switches to another chat with the same character. */
export async function openHistory(bot: UserModel, chatId: string): Promise<boolean> {
  if (chatId === chatIdOf(bot)) return true
  const historyBotId = chatId === bot.userId ? '' : chatId
  return changeHistories(bot, ask(switchHistory, { originalBotId: bot.userId, historyBotId }))
}
