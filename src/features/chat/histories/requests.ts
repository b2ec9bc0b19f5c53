import { ask, type NetResultData } from '../../../api'
import { characters } from '../../../characters'
import { type Histories, switchHistory } from '../../../contract'
import type { UserModel } from '../../../models'
import { busy, toast } from '../../../ui'

/** Applies the answer to a change of a character's histories, or shows a refusal. */
export async function changeHistories<Answer extends NetResultData<Histories>>(
  { userId }: UserModel,
  asked: Promise<Answer>,
): Promise<Answer> {
  const answer = await busy(asked)
  if (answer.result) characters().applyHistories(userId, answer.data)
  else toast.refused(answer.errorMsg)
  return answer
}

/** Switches to another chat with the same character. */
export const applyHistory = (bot: UserModel, chatId: string) => {
  const historyBotId = chatId === bot.userId ? '' : chatId
  return changeHistories(bot, ask(switchHistory, { originalBotId: bot.userId, historyBotId }))
}
