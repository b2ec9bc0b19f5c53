import { onForeground } from './foreground'

/** Keeps the screen on until `gone` aborts. Phones that save energy may refuse. */
export async function keepAwake(gone: AbortSignal) {
  let lock: WakeLockSentinel | null | undefined
  const request = async () => {
    lock = await navigator.wakeLock?.request('screen').catch(() => null)
    if (gone.aborted) void lock?.release()
  }
  gone.addEventListener('abort', () => void lock?.release())
  // It ends when the user leaves the app.
  onForeground(request, gone)
  await request()
}
