export { DatabaseStore } from './DatabaseStore'
export { deleteDatabase } from './databaseFolder'
export { hive } from './HiveManager'
export { Stored, stored, storedPerUser, userScopedKey } from './stored'
