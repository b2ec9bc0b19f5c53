import { list, maybe, record, text } from '../common/record'
import { PersonaModel } from '../models'
import { get, operationID, post } from './request'

const { personaId, ...content } = PersonaModel.fields
const Saved = record({ personaId: text() })

/** Newest first. */
export const listPersonas = get(
  '/user/persona/list',
  { operationID },
  record({ personaList: maybe(list(PersonaModel)) }),
)
/** Keep the `operationID` for retries, so that only one persona is added. */
export const addPersona = post('/user/persona/add', { operationID: text(), ...content }, Saved)
export const updatePersona = post('/user/persona/update', { operationID, personaId, ...content }, Saved)
export const deletePersona = post('/user/persona/delete', { operationID, personaId })
/** `historyBotId` is empty for the first chat with a character. An empty persona selects the global one. */
export const applyPersona = post('/user/persona/apply', {
  operationID,
  botId: text(),
  historyBotId: text(),
  personaId: maybe(text()),
})
/** Keep the `operationID` for retries, so that the user pays only once. */
export const purchasePersonaSlot = post('/user/persona/slot/purchase', { operationID: text() })
