export { memory } from './MirabendManager'
export type { MemoryItem } from './mirabend'
export { startMemory } from './start'
