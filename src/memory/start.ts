/*
 * Connects the memory to replies, backups and app events by registering callbacks. Those that need
 * the manager call `memory()` when they run, not at startup, so they work with the one it returns
 * at that time.
 */
import { backUpWith, chatsSynced } from '../messaging'
import { messageReceived, messagesChanged } from '../models'
import { recallWith } from '../replies'
import { userForgotten } from '../session'
import { deleteDatabase } from '../storage'
import { databaseOf, memory } from './MirabendManager'

/** Called once at startup. */
export function startMemory() {
  recallWith({
    recall(message) {
      memory().hear(message)
      return memory().recall(message)
    },
    withoutForgotten: messages => memory().withoutForgotten(messages),
  })
  backUpWith({
    save: chatIds => memory().save(chatIds),
    restore: (saved, places) => memory().restore(saved, places),
  })
  messageReceived.on(message => memory().hear(message))
  messagesChanged.on(changed => memory().follow(changed))
  chatsSynced.on(() => void memory().sync())
  // The database is found by the user's id, without going through the manager.
  userForgotten.on(userId => void deleteDatabase(databaseOf(userId)))
}
