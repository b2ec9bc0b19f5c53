import { t } from '../../i18n'
import { addToHomeScreen, isBehindShareButton } from '../../platform/homeScreen'
import { confirm } from './Dialog'

/** Where browsers have it that don't ask by themselves. */
export const homeScreenHint = () => t(isBehindShareButton() ? 'addToHomeScreenByShare' : 'addToHomeScreenByHand')

/** Lets the browser place the app on the home screen, or tells the user how to, and perhaps why. */
export async function askToInstall(reason = '') {
  if ((await addToHomeScreen()) !== 'manual') return
  const hint = { title: t('addToHomeScreen'), text: `${reason} ${homeScreenHint()}`.trim() }
  await confirm({ name: 'AddToHomeScreenDialog', ...hint, confirm: t('gotIt'), cancel: null })
}
