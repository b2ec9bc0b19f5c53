/*
 * Passes the requests about personas on to personas, with the user taken from the session and
 * never from the input.
 */
import {
  addPersona,
  applyPersona,
  deletePersona,
  listPersonas,
  purchasePersonaSlot,
  updatePersona,
} from '../../src/contract'
import type { Parts } from '../parts'
import type { Api } from '../requests/Api'

export function personaPaths(api: Api, { characters, personas }: Parts) {
  api.own(listPersonas, ({ userId }) => ({ personaList: personas.of(userId) }))

  // The operationID goes separately, so it doesn't become part of the persona's content.
  api.own(addPersona, ({ userId, input: { operationID, ...content } }) => ({
    personaId: personas.add(userId, operationID, content),
  }))

  api.own(updatePersona, ({ userId, input: { personaId, ...content } }) => {
    personas.change(userId, personaId, content)
    return { personaId }
  })

  api.own(deletePersona, ({ userId, input: { personaId } }) => personas.delete(userId, personaId))

  api.own(applyPersona, ({ userId, input: { botId, historyBotId, personaId } }) => {
    // A chat with its own history has its own persona. castOf is called before choosing, so if it
    // throws, no choice is stored.
    const chatId = historyBotId || botId
    characters.castOf(userId, chatId)
    personas.choose(userId, chatId, personaId ?? '')
  })

  api.own(purchasePersonaSlot, ({ userId, input: { operationID } }) => personas.buySlot(userId, operationID))
}
