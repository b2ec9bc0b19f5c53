/*
 * Runs `MessageStore` in the worker, on the database it is handed.
 */
import { serveStore } from '../storage/database'
import { MessageStore } from './MessageStore'

serveStore(self, (database, userId) => new MessageStore(database, userId))
