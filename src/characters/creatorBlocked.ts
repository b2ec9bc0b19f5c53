import { event } from '../common/event'

/** The user has blocked a creator, by this id. None of their characters is shown any more. */
export const creatorBlocked = event<string>()
