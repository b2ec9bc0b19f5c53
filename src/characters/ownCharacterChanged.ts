import { event } from '../common/event'
import type { UserModel } from '../models'

/** The user has made this character, or changed them. */
export const ownCharacterChanged = event<UserModel>()

/** The user has deleted the character with this id. */
export const ownCharacterGone = event<string>()
