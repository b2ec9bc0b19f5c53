import { log } from '../common/log'
import { ownTab } from '../platform/tabLock'
import { boxes } from '../storage'

export type DeviceProblem = 'insecureAddress' | 'otherTab' | 'store'

/** Begins as soon as the browser comes to it, while it is still reading the rest of the app. */
export const openingDevice: Promise<DeviceProblem | null> = openDevice()

async function openDevice() {
  if (!isSecureContext) return 'insecureAddress'
  try {
    // The store opens meanwhile; only the one who owns it reads it.
    const [isOwner] = await Promise.all([ownTab(), boxes.openStore()])
    if (!isOwner) return 'otherTab'
    await boxes.open()
  } catch (error) {
    log.error('the store did not open', 'ROOT', error)
    return 'store'
  }
  return null
}
