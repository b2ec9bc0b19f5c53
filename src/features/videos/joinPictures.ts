import { t } from '../../i18n'
import { currentAddress } from '../../media'
import { appConfig } from '../../session'
import { busy, loadPicture, toast, uploadPart } from '../../ui'

/**
 * Uploads two pictures side by side, each twice as wide as high by three. Returns undefined if the user has been told what
 * went wrong.
 */
export async function joinPictures(urls: readonly string[]): Promise<string | undefined> {
  const pictures = await busy(Promise.all(urls.map(url => loadPicture(currentAddress(url)))))
  const found = pictures.filter(picture => picture !== undefined)
  if (found.length < urls.length) return void toast.error(t('loadPhotoFailed'))
  const height = Math.min(appConfig().spliceImageMaxHeight, Math.max(...found.map(one => one.naturalHeight)))
  const width = Math.round((height * 2) / 3)
  const canvas = new OffscreenCanvas(width * found.length, height)
  const context = canvas.getContext('2d')!
  context.imageSmoothingQuality = 'high'
  for (const [i, picture] of found.entries()) {
    const { naturalWidth, naturalHeight } = picture
    const scale = Math.max(width / naturalWidth, height / naturalHeight)
    const [across, down] = [width / scale, height / scale]
    // Faces are in the upper half.
    context.drawImage(picture, (naturalWidth - across) / 2, 0, across, down, i * width, 0, width, height)
  }
  return busy(uploadPart(await canvas.convertToBlob({ type: 'image/jpeg', quality: 0.9 })))
}
