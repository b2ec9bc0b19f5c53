/** Lets the app open without a server: a worker keeps its files, and fetches those of a new version behind its back. */
export function keepAppFiles() {
  const workers = navigator.serviceWorker
  // While the app is being developed, its files change too often to be kept.
  if (!workers || import.meta.env.DEV) return
  if (workers.controller) workers.addEventListener('controllerchange', showNewVersion, { once: true })
  workers.register('/service-worker.js').catch(() => {})
}

/** Whoever has begun to use the app meets the new version the next time. */
function showNewVersion() {
  if (!navigator.userActivation.hasBeenActive) location.reload()
}
