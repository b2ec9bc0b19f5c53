/** Keeps the screen on until `gone` aborts. Phones that save energy may refuse. */
export async function keepAwake(gone: AbortSignal) {
  const lock = await navigator.wakeLock?.request('screen').catch(() => null)
  if (gone.aborted) void lock?.release()
  else gone.addEventListener('abort', () => void lock?.release())
}
