import { ask } from '../api'
import { event } from '../common/event'
import { flag, text } from '../common/record'
import { track } from '../common/track'
import { setLanguage } from '../contract'
import { isLocale, languageOfDevice, loadLocale, resolveLocale } from '../i18n'
import { stored } from '../storage'

const appLanguage = stored('SELECTED_LOCAL_LANGUAGE_CODE', text('en'))
const hasAutoSet = stored('HAS_AUTO_SET_LOCAL_LANGUAGE', flag())
/** The device's language, until characters were told to answer in it. */
export const deviceChatLanguage = stored('AUTO_SET_CHAT_LANGUAGE', text())

/** The app's language changed, so texts from the service in the old one are outdated. */
export const languageChanged = event()

/** At startup: loads the language that the user chose, or on the first start that of the device. */
export async function restoreLanguage(): Promise<void> {
  await loadLocale(resolveLocale(appLanguage.get()))
  if (hasAutoSet.get()) return
  const language = languageOfDevice()
  void deviceChatLanguage.set(language)
  if (isLocale(language) && language !== appLanguage.get()) await changeAppLanguage(language, 'auto_check_set_local')
  void hasAutoSet.set(true)
}

export async function changeAppLanguage(language: string, from: string): Promise<void> {
  track('AppLocalLanguageChanged', { from, new_language: language, old_language: appLanguage.get() })
  // Whoever sees the new language can close the app at once.
  await loadLocale(resolveLocale(language), () => appLanguage.set(language))
  // Another one may have been chosen meanwhile.
  if (appLanguage.get() !== language) return
  languageChanged.emit()
  void ask(setLanguage, { appLanguage: language })
}
