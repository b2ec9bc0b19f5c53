import { autorun, reaction, when } from 'mobx'
import { catchErrors, startAnalytics } from '../analytics'
import { log } from '../common/log'
import { showFirstPage } from '../features/account/signIn'
import { currentLocale, t } from '../i18n'
import { navigation, showWhenBlocked, showWhenBroken } from '../navigation'
import { isStoreApp } from '../platform/device'
import { followKeyboard, followTouch } from '../platform/keyboard'
import { followTextSize } from '../platform/textSize'
import { followBlockedPages, restoreLanguage, sessionRefused, userManager } from '../session'
import { isDeviceFull } from '../storage'
import { toast } from '../ui'
import { BlockedPage } from './BlockedPage'
import { BrokenLayer } from './BrokenLayer'
import { type DeviceProblem, openingDevice } from './device'
import { followToken, keepLaunchLink } from './launchLink'
import { startRootPage } from './RootPage'
import { reopenPages } from './reopenPages'
import { routes } from './routes'
import { testersTools } from './testersTools'

/** Starts the app up to its first page. Returns the reason if it can't run here. */
export async function launchApp(): Promise<DeviceProblem | null> {
  catchErrors()
  log.info('[main] launchApp', 'ROOT')
  keepLaunchLink()
  const home = isStoreApp() && step('store app', beAtHome)
  // Before the first render, which would otherwise be repeated.
  followKeyboard()
  followTouch()
  followTextSize()
  navigation.start(routes)
  showWhenBroken(BrokenLayer)
  showWhenBlocked(BlockedPage)
  const problem = await openingDevice
  if (problem) return problem
  await home
  // A failing step must not stop the others.
  await step('language', restoreLanguage)
  await step('session', () => userManager.restore())
  // Newcomers see the first page before the rest has loaded.
  const ready = when(() => userManager.isSignedIn).then(() => step('what users need', startForUser))
  // Neither must hold up the first page. Earlier events are kept until then.
  setTimeout(step, 500, 'analytics', startAnalytics)
  setTimeout(step, 500, 'blocked pages', followBlockedPages)
  void step('tools for testers', () => testersTools.start?.())
  autorun(() => {
    document.documentElement.lang = currentLocale()
  })
  reaction(isDeviceFull, isFull => isFull && toast.error(t('deviceFull')))
  sessionRefused.on(() => {
    showFirstPage()
    toast.error(t('signInExpired'))
  })
  if (userManager.isSignedIn) await ready
  showFirstPage()
  await startRootPage()
  void step('token', followToken)
  await step('former pages', reopenPages)
  navigation.started()
  return null
}

async function beAtHome() {
  const { followBackKey, giveBrowser, giveNotices, giveShareSheet } = await import('../platform/storeApp')
  giveBrowser()
  giveShareSheet()
  await followBackKey()
  await giveNotices()
}

const startForUser = async () => (await import('./startForUser')).startForUser()

async function step(name: string, run: () => unknown) {
  try {
    await run()
  } catch (error) {
    log.error(`${name} did not start`, 'ROOT', error)
  }
}
