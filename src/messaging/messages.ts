import { perAccount } from '../common/account'
import { messagesChanged, type XMPPMessageModel } from '../models'
import { DatabaseStore } from '../storage'
import type { MessageStore } from './store/MessageStore'

export const databaseOf = (userId: string) => `quorvel_${userId}`

/** The file of the messages: whether the device gives it out, and another try if not. */
export const messageDatabase = perAccount(
  account =>
    new DatabaseStore<MessageStore>(
      account,
      databaseOf(account.userId),
      () => new Worker(new URL('./store/messages.worker.ts', import.meta.url), { type: 'module' }),
      (changed: XMPPMessageModel[]) => changed.length > 0 && messagesChanged.emit(changed),
    ),
)

/** The messages of whoever is signed in: what `MessageStore` does, with promises. Every change raises `messagesChanged`. */
export const messages = () => messageDatabase().calls
