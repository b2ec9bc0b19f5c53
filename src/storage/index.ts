export { CustomBox } from './CustomBox'
export { hive } from './HiveManager'
export { Stored, stored, storedPerUser, userScopedKey } from './stored'
