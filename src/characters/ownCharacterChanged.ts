import { event } from '../common/event'
import type { UserModel } from '../models'

/** The user has made this character, or changed them. */
export const ownCharacterChanged = event<UserModel>()
