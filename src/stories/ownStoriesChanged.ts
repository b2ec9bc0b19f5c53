import { event } from '../common/event'

/** The user has published a story, or changed or deleted one. */
export const ownStoriesChanged = event()
