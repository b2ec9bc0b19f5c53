export type { MessageStore, Page, SyncStep } from './MessageStore'
export { databaseOf, messageDatabase, messages } from './messages'
export type { Confirmation } from './stream'
