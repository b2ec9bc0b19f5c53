export { type Calls, DatabaseStore } from './DatabaseStore'
export { deleteDatabase } from './databaseFolder'
export { type Stored, stored, storedPerUser } from './stored'
export { userScopedKey } from './userKeys'
