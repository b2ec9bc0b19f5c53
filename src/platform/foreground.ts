/** Runs whenever the user comes back to the app, until `gone` aborts. */
export const onForeground = (run: () => void, gone: AbortSignal) =>
  document.addEventListener('visibilitychange', () => document.visibilityState === 'visible' && run(), { signal: gone })
