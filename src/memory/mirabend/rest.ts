/** Waits, unless what it waits for has no use any more. */
export const rest = (milliseconds: number, gone: AbortSignal): Promise<void> =>
  new Promise((resolve, reject) => {
    gone.throwIfAborted()
    const timer = setTimeout(resolve, milliseconds)
    const end = () => {
      clearTimeout(timer)
      reject(gone.reason)
    }
    gone.addEventListener('abort', end, { once: true })
  })
