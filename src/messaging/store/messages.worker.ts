/*
 * Runs in a worker and opens a MessageStore for the user id that serveStore passes on.
 */
import { serveStore } from '../../storage/DatabaseStore'
import { MessageStore } from './MessageStore'

serveStore(self, userId => MessageStore.open(userId))
