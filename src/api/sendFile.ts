import { currentAccount } from '../common/account'
import { log } from '../common/log'

/** In milliseconds. */
const longestUpload = 120_000

/**
 * Uploads a file to an address that the service has provided. Returns whether it succeeded. `onProgress` is told how much
 * has been sent, from 0 to 1.
 */
export async function sendFile(url: string, file: Blob, onProgress?: (part: number) => void): Promise<boolean> {
  const { gone } = currentAccount()
  // `fetch` doesn't report the progress of uploads.
  const request = new XMLHttpRequest()
  const abort = () => request.abort()
  const status = await new Promise<number>(resolve => {
    request.open('PUT', url)
    request.timeout = longestUpload
    request.setRequestHeader('content-type', file.type)
    request.upload.onprogress = ({ loaded, total }) => onProgress?.(loaded / total)
    request.onloadend = () => resolve(request.status)
    gone.addEventListener('abort', abort)
    request.send(file)
  })
  gone.removeEventListener('abort', abort)
  gone.throwIfAborted()
  if (status === 0) log.warning('a file did not reach the service', 'MEDIA_UPLOAD')
  return status >= 200 && status < 300
}
