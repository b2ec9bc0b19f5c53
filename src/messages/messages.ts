import { perAccount } from '../common/account'
import { type MessageModel, messagesChanged } from '../models'
import { DatabaseStore } from '../storage'
import type { MessageStore } from './MessageStore'

export const databaseOf = (userId: string) => `quorvel_${userId}`

/** The user's message database. Tells whether it could be opened, and can try again. */
export const messageDatabase = perAccount(
  account =>
    new DatabaseStore<MessageStore>(
      account,
      databaseOf(account.userId),
      () => new Worker(new URL('./messages.worker.ts', import.meta.url), { type: 'module' }),
      (changed: MessageModel[]) => changed.length > 0 && messagesChanged.emit(changed),
    ),
)

/** The signed-in user's messages: the methods of `MessageStore` as promises. Every change raises `messagesChanged`. */
export const messages = () => messageDatabase().calls
