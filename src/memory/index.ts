export { memoryOverrides, usualTuning } from './config'
export { type MemoryItem, memoriesArrived, memory } from './MirabendManager'
export { isMemoryWatched } from './reports'
export { startMemory } from './start'
