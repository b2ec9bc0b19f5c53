/** Looks for a new version of the app, and waits until all of it is there. The next reload starts it. */
export async function findUpdate(): Promise<'found' | 'none' | 'failed'> {
  try {
    const kept = await navigator.serviceWorker?.getRegistration()
    await kept?.update()
    const next = kept?.installing
    if (!next) return (await isFormer()) ? 'found' : 'none'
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

/** Goes on with the newest version that can be had. */
export async function startUpdate() {
  await findUpdate()
  location.reload()
}

/** A new version is there already, and this page is still the one before. */
async function isFormer(): Promise<boolean> {
  const own = document.querySelector('script[src]')!.getAttribute('src')!
  return !(await (await fetch('/')).text()).includes(own)
}
