/*
 * Loads what the profile set-up needs and suggests random names, preferring the stored names from
 * the service to those in the app's configuration.
 */
import { ask } from '../../../api'
import { interestsManager } from '../../../characters'
import { list, text } from '../../../common/record'
import { getUserNames } from '../../../contract'
import { currentLocale } from '../../../i18n'
import { localizedValue } from '../../../models'
import { appConfig } from '../../../session'
import { stored } from '../../../storage'

const localizedUserNames = stored('LOCALIZED_USER_NAMES', list(text()))

/** Preloads the data for the profile set-up. */
export const prepareSetUp = () => Promise.all([interestsManager.load(), loadUserNames()])

async function loadUserNames() {
  const locale = currentLocale()
  const { names } = (await ask(getUserNames)).data
  // If the language changed during the request, the names belong to the old one and are dropped.
  // An empty answer doesn't overwrite stored names either.
  if (names.length && currentLocale() === locale) await localizedUserNames.set(names)
}

/** Suggests a name. Empty if there are none. */
export function randomName(): string {
  const stored = localizedUserNames.get()
  const names = stored.length ? stored : (localizedValue(appConfig().randomUsername, currentLocale()) ?? [])
  // With an empty list, the index is 0 and finds nothing, hence the empty string.
  return names[Math.floor(Math.random() * names.length)] ?? ''
}
