import { isStoreApp } from './device'

interface LaunchQueue {
  setConsumer(run: (launch: { targetURL?: string }) => void): void
}

/** Calls `run` with the query of each link that is opened in the installed app while it runs. */
export function onLink(run: (query: string) => void) {
  if (isStoreApp()) void import('./storeApp').then(({ onAppLink }) => onAppLink(run))
  // The link that has started the app comes again.
  let first = performance.getEntriesByType('navigation')[0]?.name
  const queue = (window as { launchQueue?: LaunchQueue }).launchQueue
  queue?.setConsumer(({ targetURL }) => {
    if (targetURL && targetURL !== first) run(new URL(targetURL).search)
    first = undefined
  })
}
