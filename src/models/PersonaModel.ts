import { code, flag, id, type RecordOf, record, text } from '../common/record'
import { Gender } from './enumerations'
import { DecorationConfigModel } from './UserModel'

/** Somebody that the user can be when talking to characters. */
export const PersonaModel = record({
  personaId: id(),
  name: text(),
  gender: code(Gender, Gender.unknown),
  avatarUrl: text(),
  /** What characters should know about them. */
  description: text(),
  /** Applies to all chats without a persona of their own. */
  isGlobal: flag(),
  decorationConfig: DecorationConfigModel,
})
export type PersonaModel = RecordOf<typeof PersonaModel>
