/** In milliseconds: by then the first page is there, which the rest would hold up. */
const restAfter = 1000

/** What makes a page an app: it can lie on the home screen, and it opens without a network. */
export function settleIn() {
  const workers = navigator.serviceWorker
  if (workers?.controller) workers.addEventListener('controllerchange', showNewVersion, { once: true })
  setTimeout(() => {
    link('manifest', '/manifest.webmanifest')
    link('apple-touch-icon', '/icon-192.png')
    // It keeps the app's files, and fetches those of a new version. While the app is being developed, they change too often.
    if (!import.meta.env.DEV) workers?.register('/service-worker.js').catch(() => {})
  }, restAfter)
}

const link = (rel: string, href: string) =>
  document.head.append(Object.assign(document.createElement('link'), { rel, href }))

/** Whoever has begun to use the app meets the new version the next time. */
function showNewVersion() {
  if (!navigator.userActivation.hasBeenActive) location.reload()
}
