import 'fake-indexeddb/auto'

// Older versions of Node have none.
globalThis.navigator ??= { language: 'en-US' } as Navigator
