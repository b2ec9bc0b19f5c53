import { currentAccount } from '../common/account'
import { log } from '../common/log'

/** In milliseconds. */
const longest = 120_000

/** Uploads a file to an address that the service has provided. Returns whether it succeeded. */
export async function sendFile(url: string, file: Blob): Promise<boolean> {
  const { gone } = currentAccount()
  try {
    const signal = AbortSignal.any([gone, AbortSignal.timeout(longest)])
    const { ok } = await fetch(url, { method: 'PUT', body: file, headers: { 'content-type': file.type }, signal })
    return ok
  } catch (error) {
    gone.throwIfAborted()
    log.warning('a file did not reach the service', 'MEDIA_UPLOAD', error)
    return false
  }
}
