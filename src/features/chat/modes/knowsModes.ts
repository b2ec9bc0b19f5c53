import { flag } from '../../../common/record'
import { storedPerUser } from '../../../storage'

/** The user has seen in which ways characters can answer. */
export const knowsModes = storedPerUser('MESSAGE_MODE_ENTERED', flag())
