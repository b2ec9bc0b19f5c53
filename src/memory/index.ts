export { type MemoryItem, memory } from './MirabendManager'
export { isMemoryWatched } from './reports'
export { startMemory } from './start'
