/*
 * Registers the work that runs for a signed-in user, from messaging to level celebrations. Most of
 * it is handed to `afterSignIn`, whose callbacks can take `gone`, the signal that ends their
 * listeners and timers. Likes, chat backgrounds and message modes share a pattern: they are
 * flushed at once, and again on every reconnect.
 */
import { settleLastCall } from '../calls'
import { blocked, chatBackgrounds, likeChanged, likes, messageModes, momentUpdates } from '../characters'
import { generations } from '../generation'
import { startMemory } from '../memory'
import { startMessaging } from '../messaging'
import { afterSignIn, followDeviceLanguage, languageChanged, onReconnect, whileSignedIn } from '../session'
import { celebrateLevels, inviteToClaim } from '../wallet'
import { demandUpdate } from './demandUpdate'
import { followLinks } from './followLinks'
import { followVersions } from './offerUpdateLater'

/** In milliseconds. */
const halfAnHour = 30 * 60_000
/** In which people take a like back. */
const timeToThink = 2000

/** Starts what only signed-in users need. It may load after they have signed in. */
export function startForUser() {
  startMessaging()
  startMemory()
  whileSignedIn(() => generations().resume())
  followLinks()
  afterSignIn(({ gone }) => {
    const send = () => void likes().flush()
    let timer: ReturnType<typeof setTimeout> | undefined
    likeChanged.on(() => {
      // Each change restarts the wait, so a like at 0 ms that is taken back at 1500 ms leads to
      // one flush, at 3500 ms.
      clearTimeout(timer)
      timer = setTimeout(send, timeToThink)
    }, gone)
    // `gone` ends the listener but not a timer that is already running, which would still flush
    // afterwards.
    gone.addEventListener('abort', () => clearTimeout(timer))
    onReconnect(send, gone)
    return likes().flush()
  })
  afterSignIn(() => blocked().refresh())
  afterSignIn(({ gone }) => {
    onReconnect(() => void chatBackgrounds().flush(), gone)
    return chatBackgrounds().flush()
  })
  afterSignIn(({ gone }) => {
    const updates = momentUpdates()
    // The first refresh is the one returned below; the interval adds one every 1,800,000 ms.
    const timer = setInterval(() => void updates.refresh(), halfAnHour)
    gone.addEventListener('abort', () => clearInterval(timer))
    return updates.refresh()
  })
  afterSignIn(settleLastCall)
  afterSignIn(followDeviceLanguage)
  afterSignIn(inviteToClaim)
  afterSignIn(demandUpdate)
  afterSignIn(followVersions)
  afterSignIn(celebrateLevels)
  afterSignIn(({ gone }) => {
    // A change of language asks for loading, a reconnect for flushing. Both also happen once right
    // away.
    languageChanged.on(() => void messageModes().ensureLoaded(), gone)
    onReconnect(() => void messageModes().flush(), gone)
    return Promise.all([messageModes().ensureLoaded(), messageModes().flush()])
  })
}
