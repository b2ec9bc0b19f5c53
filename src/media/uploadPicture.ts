import { ask, sendFile } from '../api'
import { track } from '../common/track'
import { getUploadUrl, reviewPicture } from '../contract'
import { t } from '../i18n'

interface Uploaded {
  /** The picture's address, or empty if it was refused. */
  url: string
  /** A message for the user if it was refused. */
  reason: string
}

/** In milliseconds. */
const reviewTime = 120_000

/**
 * Uploads a JPEG and has the service check whether it is allowed. `onProgress` is told how much has been sent, from 0 to
 * 1.
 */
export async function uploadPicture(picture: Blob, onProgress?: (part: number) => void): Promise<Uploaded> {
  const started = performance.now()
  const { data } = await ask(getUploadUrl, { contentType: picture.type, fileType: 'jpeg' })
  const isStored = data.uploadUrl !== '' && (await sendFile(data.uploadUrl, picture, onProgress))
  const seconds = (performance.now() - started) / 1000
  track('UploadFile', { type: 'jpeg', success: isStored, size: picture.size / 2 ** 20, cost_time: seconds })
  if (!isStored) return { url: '', reason: t('imageUploadFailed') }

  const url = data.cdnUrl
  const review = await ask(reviewPicture, { url, hash: await sha256(picture) }, { timeout: reviewTime })
  if (review.result && review.data.safe) return { url, reason: '' }
  track('UploadFileUnSafe', { reason: review.result ? 'unsafe' : 'requestFailed' })
  const refused = review.data.reason.trim() || t('imageProhibitedContent')
  return { url: '', reason: review.result ? refused : review.errorMsg || t('imageUploadFailed') }
}

async function sha256(file: Blob): Promise<string> {
  const hash = new Uint8Array(await crypto.subtle.digest('SHA-256', await file.arrayBuffer()))
  return Array.from(hash, byte => byte.toString(16).padStart(2, '0')).join('')
}
