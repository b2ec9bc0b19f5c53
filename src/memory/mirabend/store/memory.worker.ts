/*
 * Serves the memory's stores, combined by `makeStores`, from a worker.
 */
import { serveStore } from '../../../storage/database'
import { makeStores } from './stores'

serveStore(self, makeStores)
