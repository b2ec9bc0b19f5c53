import { t } from '../../i18n'
import { uploadPicture } from '../../media'
import { toast } from '../layers/Overlays'
import { askForPart } from './askForPicture'
import { loadPicture } from './openPicture'

/** Lets the user choose which part of a picture is the face, and uploads it. */
export const askForFace = (url: string) => partFrom(url, picture => askForPart(picture, 'face'))

/** Uploads a part of a picture. Returns undefined if there is none, or if the user has been told what went wrong. */
export async function partFrom(
  url: string,
  cut: (picture: HTMLImageElement) => Promise<Blob | undefined>,
): Promise<string | undefined> {
  const picture = await loadPicture(url)
  if (!picture) return void toast.error(t('loadPhotoFailed'))
  const part = await cut(picture)
  return part && uploadPart(part)
}

/** Uploads what was cut out of a picture. Returns undefined if the user has been told what went wrong. */
export async function uploadPart(picture: Blob): Promise<string | undefined> {
  const { url, reason } = await uploadPicture(picture)
  if (reason) toast.error(reason, 5)
  return url || undefined
}
