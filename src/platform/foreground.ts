/** Calls `run` whenever the user returns to the app, until `gone` aborts. */
export const onForeground = (run: () => void, gone: AbortSignal) =>
  document.addEventListener('visibilitychange', () => document.visibilityState === 'visible' && run(), { signal: gone })
