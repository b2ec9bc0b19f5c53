import { when } from 'mobx'
import { rest } from '../common/rest'
import type { AppUpdateInfo } from '../contract'
import { isOnThePhone } from '../media'
import { conversations } from '../messaging'
import { navigation, rootPage } from '../navigation'
import { findUpdate } from '../platform/updates'
import { isSkipped, newerVersion, offerUpdate } from '../ui'

/** In milliseconds: nobody is asked right below their finger. */
const pause = 1500

/** Nothing is open that a reload would interrupt, and nobody needs care. */
const isCalm = () =>
  rootPage() === 'tab' && !navigation.top && !isOnThePhone() && !conversations().isCareDay && !document.hidden

let wasOffered = false

/** Asks once. The question waits for a good moment. `known` is what the service has said already. */
export async function offerUpdateLater(known?: AppUpdateInfo) {
  const next = known ?? (await newerVersion())
  if (wasOffered || (next && isSkipped(next))) return
  wasOffered = true
  do {
    await when(isCalm)
    await rest(pause, new AbortController().signal)
  } while (!isCalm())
  await offerUpdate(next)
}

/** The service may know of a new version that the browser hasn't found yet. */
export async function followVersions() {
  const next = await newerVersion()
  if (!next) return
  // It starts by itself if the user has not begun.
  await findUpdate()
  await offerUpdateLater(next)
}
