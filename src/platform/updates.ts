/** Looks for a new version of the app, and waits until all of it is there. The next reload starts it. */
export async function findUpdate(): Promise<'found' | 'none' | 'failed'> {
  try {
    const kept = await navigator.serviceWorker?.getRegistration()
    await kept?.update()
    const next = kept?.installing
    if (!next) return 'none'
    return await new Promise(resolve => {
      next.addEventListener('statechange', () => {
        if (next.state === 'activated') resolve('found')
        if (next.state === 'redundant') resolve('failed')
      })
    })
  } catch {
    return 'failed'
  }
}
