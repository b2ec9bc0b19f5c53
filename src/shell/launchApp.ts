import { autorun } from 'mobx'
import { catchErrors, startAnalytics } from '../analytics'
import { log } from '../common/log'
import { showFirstPage } from '../features/account/LoginManager'
import { currentLocale, t } from '../i18n'
import { startMessaging } from '../messaging'
import { navigation, showForMissingPages } from '../navigation'
import { followKeyboard } from '../platform/keyboard'
import {
  afterSignIn,
  followDeviceLanguage,
  languageChanged,
  likes,
  messageModes,
  restoreLanguage,
  sessionRefused,
  userManager,
} from '../session'
import { toast } from '../ui'
import { MissingPage } from './MissingPage'
import { routes } from './routes'

/** Brings the app up to its first page. */
export async function launchApp(): Promise<void> {
  catchErrors()
  log.info('[main] launchApp', 'ROOT')
  // Before anything is drawn: all of it would be drawn again.
  followKeyboard()
  navigation.start(routes)
  showForMissingPages(MissingPage)
  // What fails costs itself, never the start.
  await step('language', restoreLanguage)
  await step('messages', startMessaging)
  await step('session', () => userManager.restore())
  await step('analytics', startAnalytics)
  autorun(() => {
    document.documentElement.lang = currentLocale()
  })
  afterSignIn(() => likes().flush())
  afterSignIn(followDeviceLanguage)
  afterSignIn(({ gone }) => {
    languageChanged.on(() => void messageModes().ensureLoaded(), gone)
    return messageModes().ensureLoaded()
  })
  sessionRefused.on(() => {
    showFirstPage()
    toast.error(t('signInExpired'))
  })
  showFirstPage()
}

async function step(name: string, run: () => unknown) {
  try {
    await run()
  } catch (error) {
    log.error(`${name} did not start`, 'ROOT', error)
  }
}
