import 'fake-indexeddb/auto'
import { IDBFactory } from 'fake-indexeddb'
import { vi } from 'vitest'

// Files run one after the other in the same process: each begins as if it were the first.
vi.resetModules()
vi.useRealTimers()
vi.restoreAllMocks()
vi.unstubAllGlobals()
vi.unstubAllEnvs()
globalThis.indexedDB = new IDBFactory()

// Older versions of Node don't have it.
globalThis.navigator ??= { language: 'en-US' } as Navigator
