export { messageDatabase, messages } from './messages'
export type { Chat, MessageStore, Page } from './store/MessageStore'
