import { currentLocale, fetchTexts } from '../i18n'
import { navigation } from '../navigation'
import { awaitInstallOffers } from '../platform/homeScreen'
import { tellAppIcon } from '../session'

// In milliseconds.
/** By then the first page is visible, which this work would delay. */
const restAfter = 1000
/** Browsers look for a new version when the app opens, which stays open for days. */
const pauseBetweenLooks = 6 * 60 * 60_000

/** Makes the page installable and available offline. */
export function settleIn() {
  awaitInstallOffers()
  const workers = navigator.serviceWorker
  let isFirst = !workers?.controller
  workers?.addEventListener('controllerchange', () => {
    if (isFirst) keepTexts()
    else void showNewVersion()
    isFirst = false
  })
  setTimeout(() => {
    tellAppIcon()
    // Caches the app's files, and fetches those of new versions. Not in development, where they change too often.
    if (!import.meta.env.DEV) workers?.register('/service-worker.js').catch(() => {})
  }, restAfter)
  setInterval(() => workers?.ready.then(worker => worker.update()).catch(() => {}), pauseBetweenLooks)
}

/** The texts came before there was anybody to keep them. */
const keepTexts = () => {
  if (currentLocale() !== 'en') void fetchTexts(currentLocale()).catch(() => {})
}

/** Switches to a new version. Whoever has already begun to use the app, or came for a certain page, is asked first. */
async function showNewVersion() {
  if (!navigator.userActivation.hasBeenActive && !navigation.top) return location.reload()
  const { offerUpdateLater } = await import('./offerUpdateLater')
  await offerUpdateLater()
}
