import { record, text } from '../../src/common/record'
import type { Messages } from '../chats/Messages'
import type { Api } from '../requests/api'
import type { Characters } from './Characters'

const Step = record({ originalBotId: text(), historyBotId: text(), title: text() })

/** Chats that are begun anew beside the first one. Each answer tells how matters stand afterwards. */
export function historyPaths(api: Api, characters: Characters, messages: Messages) {
  const { histories } = characters
  const steps: Record<string, (userId: string, botId: string, id: string, title: string) => void> = {
    create: (userId, botId, _, title) => histories.begin(userId, botId, title),
    switch: (userId, botId, id) => histories.open(userId, botId, id),
    rename: (userId, botId, id, title) => histories.rename(userId, botId, id, title),
    delete(userId, botId, id) {
      histories.delete(userId, botId, id)
      messages.deleteBefore(userId, id, Number.MAX_SAFE_INTEGER)
    },
  }
  for (const [name, take] of Object.entries(steps))
    api.own(`POST /character/history/${name}`, ({ userId, input }) => {
      const { originalBotId, historyBotId, title } = Step.read(input)
      const { userId: botId } = characters.get(originalBotId)
      take(userId, botId, historyBotId, title)
      return histories.of(userId)(botId)
    })
}
