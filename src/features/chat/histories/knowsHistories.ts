import { flag } from '../../../common/record'
import { storedPerUser } from '../../../storage'

/** The user has found out that there can be several chats with a character. */
export const knowsHistories = storedPerUser('CHAT_HISTORY_ENTERED', flag())
