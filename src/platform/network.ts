import { onForeground } from './foreground'

/** Waits, but resolves early when the network or the user comes back. */
export function pause(milliseconds: number, gone: AbortSignal): Promise<void> {
  return new Promise((resolve, reject) => {
    gone.throwIfAborted()
    const over = new AbortController()
    const signal = AbortSignal.any([gone, over.signal])
    const timer = setTimeout(() => over.abort(), milliseconds)
    signal.addEventListener('abort', () => {
      clearTimeout(timer)
      if (gone.aborted) reject(gone.reason)
      else resolve()
    })
    addEventListener('online', () => over.abort(), { signal })
    onForeground(() => over.abort(), signal)
  })
}

/** "none", or what the phone says: "wifi", "cellular" ... Most browsers don't. */
export const connectionKind = (): string =>
  navigator.onLine ? ((navigator as { connection?: { type?: string } }).connection?.type ?? 'other') : 'none'
