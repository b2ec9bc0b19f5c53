import { list, type RecordOf, record, text } from '../common/record'
import { get, operationId, post } from './request'

/** The longest line of each kind that users can keep. */
export const starterLengths = { inspiration: 50, scenario: 250 }
export type StarterType = keyof typeof starterLengths

/** A line that the user keeps for chats. */
export const ChatStarter = record({ contentId: text(), content: text() })
export type ChatStarter = RecordOf<typeof ChatStarter>
export const ChatStarterList = record({ type: text(), name: text(), list: list(ChatStarter) })
export type ChatStarterList = RecordOf<typeof ChatStarterList>

/** The line that was added or changed last comes first. */
export const getChatStarters = get('/chat/starter/list', { operationId }, record({ list: list(ChatStarterList) }))
/** Keep the `operationId` for retries, so that only one line is added. */
export const addChatStarter = post(
  '/chat/starter/add',
  { operationId: text(), content: text(), type: text() },
  record({ contentId: text() }),
)
export const updateChatStarter = post('/chat/starter/update', { operationId, content: text(), contentId: text() })
export const deleteChatStarter = post('/chat/starter/delete', { operationId, contentId: text() })
/** What the user could say next in a chat. */
export const proposeMessages = post(
  '/chat/starter/propose',
  { operationId, botId: text() },
  record({ list: list(text()) }),
)
