import { log } from '../common/log'
import { ownTab, startWhenFree } from '../platform/tabLock'
import { boxes } from '../storage'

export type DeviceProblem = 'insecureAddress' | 'otherTab' | 'store'

/** Starts as soon as this file runs, while the browser is still reading the rest of the app. */
export const openingDevice: Promise<DeviceProblem | null> = openDevice()

async function openDevice() {
  if (!isSecureContext) return 'insecureAddress'
  try {
    // Open the store in the meantime; only the owner reads it.
    const [isOwner] = await Promise.all([ownTab(), boxes.openStore()])
    if (!isOwner) {
      void startWhenFree()
      return 'otherTab'
    }
    await boxes.open()
  } catch (error) {
    log.error('failed to open the store', 'ROOT', error)
    return 'store'
  }
  return null
}
