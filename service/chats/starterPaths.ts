import {
  addChatStarter,
  deleteChatStarter,
  getChatStarters,
  proposeMessages,
  updateChatStarter,
} from '../../src/contract'
import type { Parts } from '../parts'
import type { Api } from '../requests/Api'
import { saidLately } from '../talks/saidLately'
import { proposalsBy, proposalsFor } from './proposals'

/** Requests for those who don't know what to say. */
export function starterPaths(api: Api, { characters, chatStarters, messages, model }: Parts) {
  api.own(getChatStarters, ({ userId }) => ({ list: chatStarters.of(userId) }))
  api.own(addChatStarter, ({ userId, input: { operationId, type, content } }) => ({
    contentId: chatStarters.add(userId, operationId, type, content),
  }))
  api.own(updateChatStarter, ({ userId, input }) => chatStarters.change(userId, input.contentId, input.content))
  api.own(deleteChatStarter, ({ userId, input }) => chatStarters.delete(userId, input.contentId))

  api.own(proposeMessages, async ({ userId, input: { botId } }) => {
    const history = saidLately(messages.newest(userId, botId))
    const talk = { character: characters.castOf(userId, botId), history }
    if (!model) return { list: proposalsFor(talk) }
    const list = await proposalsBy(model, talk).catch(error => {
      console.warn(`The proposals are made by rules: ${error}`)
      return proposalsFor(talk)
    })
    return { list }
  })
}
