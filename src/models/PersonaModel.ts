import { code, flag, id, type RecordOf, record, text } from '../common/record'
import { Gender } from './enumerations'

/** Somebody whom the user can be when they talk to characters. */
export const PersonaModel = record({
  personaId: id(),
  name: text(),
  gender: code(Gender, Gender.unknown),
  avatarUrl: text(),
  /** What characters should know about them. */
  description: text(),
  /** The one for all chats that have no other. */
  isGlobal: flag(),
})
export type PersonaModel = RecordOf<typeof PersonaModel>
