import { likes, messageModes } from '../characters'
import { startMemory } from '../memory'
import { startMessaging } from '../messaging'
import { afterSignIn, followDeviceLanguage, languageChanged } from '../session'

/** What only those need who are signed in. It may come later than they are. */
export function startForUser() {
  startMessaging()
  startMemory()
  afterSignIn(() => likes().flush())
  afterSignIn(followDeviceLanguage)
  afterSignIn(({ gone }) => {
    languageChanged.on(() => void messageModes().ensureLoaded(), gone)
    return messageModes().ensureLoaded()
  })
}
