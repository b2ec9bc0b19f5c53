import { isStoreApp } from './device'

interface LaunchQueue {
  setConsumer(run: (launch: { targetURL?: string }) => void): void
}

/** Calls `run` with the query of each link that leads to the app and is opened while it runs, here or elsewhere. */
export function onLink(run: (query: string) => void) {
  if (isStoreApp()) void import('./storeApp').then(({ onAppLink }) => onAppLink(run))
  // Another tab could not show it, as only one has the app.
  document.addEventListener('click', event => {
    const link = event.target instanceof Element && event.target.closest('a')
    if (!link || link.origin !== location.origin || link.pathname !== '/' || !link.search) return
    event.preventDefault()
    run(link.search)
  })
  // The link that has started the app comes again.
  let first = performance.getEntriesByType('navigation')[0]?.name
  const queue = (globalThis as { launchQueue?: LaunchQueue }).launchQueue
  queue?.setConsumer(({ targetURL }) => {
    if (targetURL && targetURL !== first) run(new URL(targetURL).search)
    first = undefined
  })
}
