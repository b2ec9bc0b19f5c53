import { t } from '../../i18n'
import { busy, toast } from '../layers/Overlays'
import { askForPart, uploadPart } from './askForPicture'
import { loadPicture } from './openPicture'

/** Lets the user choose which part of a picture is the face, and uploads it. */
export const askForFace = (url: string) => partFrom(url, picture => askForPart(picture, 'face'))

/**
 * Uploads a part of a picture. Returns undefined if there is none, or if the user has been told what went wrong. They
 * wait until it is done, unless `during` lets them go on.
 */
export async function partFrom(
  url: string,
  cut: (picture: HTMLImageElement) => Promise<Blob | undefined>,
  during: <T>(work: Promise<T>) => Promise<T> = busy,
): Promise<string | undefined> {
  const picture = await during(loadPicture(url))
  if (!picture) return void toast.error(t('loadPhotoFailed'))
  const part = await cut(picture)
  return part && during(uploadPart(part))
}
