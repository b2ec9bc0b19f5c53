import { t } from '../../i18n'
import { toDataUrl } from '../../media'
import { openFiles } from '../../platform/files'
import { toast } from '../layers/Overlays'
import { loadPicture, openPicture, toJpeg } from './openPicture'

/** The most pixels of each side. */
const longestSide = 1280

/**
 * Lets the user pick a picture to send later, and returns it as a data URL, without its location data. Returns undefined
 * if the user cancelled or has been told what went wrong.
 */
export const pickPhoto = (): Promise<string | undefined> => openPicture(small)

/** Like `pickPhoto`, for several at once. */
export async function pickPhotos(mostAtOnce: number): Promise<string[]> {
  const files = await openFiles('image/*')
  const pictures: (string | undefined)[] = []
  for (const file of files.slice(0, mostAtOnce)) pictures.push(await photoIn(file))
  return pictures.filter(picture => picture !== undefined)
}

/** Like `pickPhoto`, for a file that was picked already. */
export async function photoIn(file: File): Promise<string | undefined> {
  const url = URL.createObjectURL(file)
  const picture = await loadPicture(url)
  const photo = picture && (await small(picture))
  if (!photo) toast.error(t('loadPhotoFailed'))
  URL.revokeObjectURL(url)
  return photo
}

async function small(picture: HTMLImageElement): Promise<string> {
  const ratio = picture.naturalWidth / picture.naturalHeight
  return toDataUrl(await toJpeg(picture, { left: 0, top: 0, width: 1, height: 1 }, longestSide * Math.min(1, ratio)))
}
