export { memory } from './MirabendManager'
export type { MemoryItem } from './mirabend'
export { isMemoryWatched } from './reports'
export { startMemory } from './start'
