import { whole } from '../common/record'
import { storedPerUser } from '../storage'

/** How many cards the user has swiped away. */
export const swipeCount = storedPerUser('SWIPE_CARD_TOTAL_TIMES', whole())
