import { list, maybe, record, text } from '../common/record'
import { PersonaModel } from '../models'
import { get, operationID, post } from './request'

const { personaId, ...content } = PersonaModel.fields

/** Newest first. */
export const listPersonas = get(
  '/user/persona/list',
  { operationID },
  record({ personaList: maybe(list(PersonaModel)) }),
)
/** Keep the `operationID` when trying again: whatever arrives twice, adds one persona. */
export const addPersona = post('/user/persona/add', { operationID: text(), ...content }, record({ personaId: text() }))
export const updatePersona = post('/user/persona/update', { operationID, personaId, ...content })
export const deletePersona = post('/user/persona/delete', { operationID, personaId })
/** `historyBotId` is empty for the first chat with a character. Without a persona, the global one speaks. */
export const applyPersona = post('/user/persona/apply', {
  operationID,
  botId: text(),
  historyBotId: text(),
  personaId: maybe(text()),
})
/** Keep the `operationID` when trying again: it is paid once. */
export const purchasePersonaSlot = post('/user/persona/slot/purchase', { operationID: text() })
