import { t } from '../../../i18n'
import { uploadPicture } from '../../../media'
import { findFace } from '../../../platform/faces'
import { askForPart, busy, loadPicture, openPicture, partOf, toast } from '../../../ui'

interface Portrait {
  backgroundUrl: string
  avatarUrl: string
}

/** Lets the user pick and crop a picture of a character. Their face is found in it, or cropped by the user. */
export async function askForPortrait(): Promise<Portrait | undefined> {
  const whole = await openPicture(picture => askForPart(picture, 'background'))
  if (!whole) return undefined
  const backgroundUrl = await busy(uploaded(whole))
  if (!backgroundUrl) return undefined
  const avatarUrl = await faceFrom(backgroundUrl)
  return { backgroundUrl, avatarUrl: avatarUrl || backgroundUrl }
}

/** Cuts the face out of a picture and uploads it. Returns undefined if the user cancelled or has been told what went wrong. */
export async function faceFrom(url: string, { byHand = false } = {}): Promise<string | undefined> {
  const picture = await loadPicture(url)
  const face = picture && !byHand ? await findFace(picture) : undefined
  if (!picture) return void toast.error(t('loadPhotoFailed'))
  if (!face && !byHand) toast.warn(t('cropFaceForAvatar'))
  const part = face ? await partOf(picture, face, 'face') : await askForPart(picture, 'face')
  return part && uploaded(part)
}

async function uploaded(picture: Blob): Promise<string | undefined> {
  const { url, reason } = await uploadPicture(picture)
  if (reason) toast.error(reason, 5)
  return url || undefined
}
