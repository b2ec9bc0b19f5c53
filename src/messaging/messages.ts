import { perAccount } from '../common/account'
import { messagesChanged, type XMPPMessageModel } from '../models'
import { DatabaseStore } from '../storage/DatabaseStore'
import type { MessageStore } from './store/MessageStore'

/** The file of the messages: whether the device gives it out, and another try if not. */
export const messageDatabase = perAccount(
  account =>
    new DatabaseStore<MessageStore>(
      account,
      () => new Worker(new URL('./store/messages.worker.ts', import.meta.url), { type: 'module' }),
      (changed: XMPPMessageModel[]) => changed.length > 0 && messagesChanged.emit(changed),
    ),
)

/** The messages of whoever is signed in: what `MessageStore` does, with promises. Every change raises `messagesChanged`. */
export const messages = () => messageDatabase().calls
