import { ask } from '../../../api'
import { list, text } from '../../../common/record'
import { getUserNames } from '../../../contract'
import { currentLocale } from '../../../i18n'
import { localizedValue } from '../../../models'
import { appConfig } from '../../../session'
import { stored } from '../../../storage'
import { interestsManager } from './InterestsManager'

const localizedUserNames = stored('LOCALIZED_USER_NAMES', list(text()))

/** Fetches what the set-up of a profile shows, so that it is there when the user comes to it. */
export const prepareSetUp = () => Promise.all([interestsManager.load(), loadUserNames()])

async function loadUserNames() {
  const locale = currentLocale()
  const { names } = (await ask(getUserNames)).data
  if (names.length && currentLocale() === locale) await localizedUserNames.set(names)
}

/** A name for somebody who does not think of one; empty when there is none to offer. */
export function randomName(): string {
  const stored = localizedUserNames.get()
  const names = stored.length ? stored : (localizedValue(appConfig().randomUsername, currentLocale()) ?? [])
  return names[Math.floor(Math.random() * names.length)] ?? ''
}
