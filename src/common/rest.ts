/** Resolves after a while, or rejects when `gone` aborts. */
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
