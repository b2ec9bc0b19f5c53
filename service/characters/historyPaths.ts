import { createHistory, deleteHistory, renameHistory, switchHistory } from '../../src/contract'
import type { Parts } from '../parts'
import type { Api } from '../requests/Api'

/** Requests for separate chat histories. Each of them returns the new state. */
export function historyPaths(api: Api, { characters, messages }: Parts) {
  const { histories } = characters
  /** Runs a change to a character's histories, if the character exists. */
  const after = (userId: string, originalBotId: string, step: (botId: string) => void) => {
    const { userId: botId } = characters.open(userId, originalBotId)
    step(botId)
    return histories.of(userId)(botId)
  }

  api.own(createHistory, ({ userId, input: { originalBotId, title } }) =>
    after(userId, originalBotId, botId => histories.begin(userId, botId, title)),
  )
  api.own(switchHistory, ({ userId, input: { originalBotId, historyBotId } }) =>
    after(userId, originalBotId, botId => histories.open(userId, botId, historyBotId)),
  )
  api.own(renameHistory, ({ userId, input: { originalBotId, historyBotId, title } }) =>
    after(userId, originalBotId, botId => histories.rename(userId, botId, historyBotId, title)),
  )
  api.own(deleteHistory, ({ userId, input: { originalBotId, historyBotId } }) =>
    after(userId, originalBotId, botId => {
      histories.delete(userId, botId, historyBotId)
      messages.deleteChat(userId, historyBotId)
    }),
  )
}
