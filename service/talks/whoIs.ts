import { Gender, nameOf } from '../../src/models'
import type { Parts } from '../parts'

/** Whom a character talks to in a chat: the user, or who they want to be there. */
export function whoIs({ accounts, personas }: Pick<Parts, 'accounts' | 'personas'>, userId: string, chatId: string) {
  const role = personas.in(userId, chatId)
  return {
    userName: role?.persona.name || accounts.get(userId).name || 'you',
    role: role && {
      gender: role.persona.gender === Gender.unknown ? '' : nameOf(Gender, role.persona.gender),
      about: role.persona.description,
      /** When the user became that, in milliseconds. */
      since: role.since,
    },
  }
}
