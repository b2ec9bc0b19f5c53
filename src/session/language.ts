import { ask } from '../api'
import { event } from '../common/event'
import { flag, text } from '../common/record'
import { track } from '../common/track'
import { setLanguage } from '../contract'
import { isLocale, languageOfDevice, loadLocale, resolveLocale } from '../i18n'
import { stored } from '../storage'

const appLanguage = stored('SELECTED_LOCAL_LANGUAGE_CODE', text('en'))
const hasAutoSet = stored('HAS_AUTO_SET_LOCAL_LANGUAGE', flag())
/** That of the device, until it has been seen to that characters answer in it. */
export const deviceChatLanguage = stored('AUTO_SET_CHAT_LANGUAGE', text())

/** The app's texts are in another language now; what the service has sent in the former one is outdated. */
export const languageChanged = event()

/** At start: the language that the user chose, or, the first time, that of the device. */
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
  await loadLocale(resolveLocale(language))
  void appLanguage.set(language)
  languageChanged.emit()
  void ask(setLanguage, { appLanguage: language })
}
