import { briefOf, displayName, type UserModel } from '../models'
import { userManager } from '../session'

/** What is written about a character, with the names that its author left open. */
export const withNames = (text: string, bot: UserModel, userName = userManager.user.name): string =>
  text.replaceAll('{{user}}', () => userName).replaceAll('{{char}}', () => displayName(bot))

/** A character in a few words. */
export const inFewWords = (bot: UserModel): string => withNames(briefOf(bot), bot)
