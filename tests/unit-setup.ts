import 'fake-indexeddb/auto'
import { IDBFactory } from 'fake-indexeddb'
import { vi } from 'vitest'

// Test files run one after the other in the same process. Each starts with fresh modules.
vi.resetModules()
vi.useRealTimers()
vi.restoreAllMocks()
vi.unstubAllGlobals()
vi.unstubAllEnvs()
globalThis.indexedDB = new IDBFactory()

// Older versions of Node don't have it.
globalThis.navigator ??= { language: 'en-US' } as Navigator
