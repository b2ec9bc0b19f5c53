import { displayName, type UserModel } from '../models'
import { userManager } from '../session'

/** What is written about a character, with the names that its author left open. */
export const withNames = (text: string, bot: UserModel): string =>
  text.replaceAll('{{user}}', () => userManager.user.name).replaceAll('{{char}}', () => displayName(bot))
