import { ask, sendFile } from '../api'
import { track } from '../common/track'
import { getUploadUrl, reviewPicture } from '../contract'
import { t } from '../i18n'

interface Uploaded {
  /** The picture's address, or empty if it could not be uploaded. */
  url: string
  /** A message for the user if it could not be uploaded. */
  reason: string
  /** The service has looked at the picture and doesn't want it. */
  isRefused?: boolean
}

/** In milliseconds. */
const reviewTime = 120_000

/**
 * Uploads a JPEG and has the service check whether it is allowed. `onProgress` is told how much has been sent, from 0 to
 * 1.
 */
export async function uploadPicture(picture: Blob, onProgress?: (part: number) => void): Promise<Uploaded> {
  const url = await uploadFile(picture, 'jpeg', onProgress)
  if (!url) return { url, reason: t('imageUploadFailed') }
  const review = await ask(reviewPicture, { url, hash: await sha256(picture) }, { timeout: reviewTime })
  if (review.result && review.data.safe) return { url, reason: '' }
  track('UploadFileUnSafe', { reason: review.result ? 'unsafe' : 'requestFailed' })
  const refused = review.data.reason.trim() || t('imageProhibitedContent')
  if (review.result) return { url: '', reason: refused, isRefused: true }
  return { url: '', reason: review.errorMsg || t('imageUploadFailed') }
}

/** Returns the file's address, or an empty text if that failed. */
export async function uploadFile(file: Blob, type: string, onProgress?: (part: number) => void): Promise<string> {
  const started = performance.now()
  const { data } = await ask(getUploadUrl, { contentType: file.type, fileType: type })
  const isStored = data.uploadUrl !== '' && (await sendFile(data.uploadUrl, file, onProgress))
  const seconds = (performance.now() - started) / 1000
  track('UploadFile', { type, success: isStored, size: file.size / 2 ** 20, cost_time: seconds })
  return isStored ? data.cdnUrl : ''
}

async function sha256(file: Blob): Promise<string> {
  const hash = new Uint8Array(await crypto.subtle.digest('SHA-256', await file.arrayBuffer()))
  return Array.from(hash, byte => byte.toString(16).padStart(2, '0')).join('')
}
