import { t } from '../../i18n'
import { openFile } from '../../platform/files'
import { toast } from '../layers/Overlays'

/** More would not fit into a phone's memory. */
const mostPixels = 100_000_000

/**
 * Lets the user pick a picture and hands it to `use`. Returns undefined if the user cancelled or has been told why the
 * file can't be used.
 */
export async function openPicture<T>(use: (picture: HTMLImageElement) => Promise<T>): Promise<T | undefined> {
  const file = await openFile('image/*')
  if (!file) return undefined
  const url = URL.createObjectURL(file)
  try {
    const picture = await loadPicture(url)
    const isTooLarge = picture && picture.naturalWidth * picture.naturalHeight > mostPixels
    if (picture && !isTooLarge) return await use(picture)
    toast.error(t(isTooLarge ? 'pictureTooLarge' : 'notAPicture'))
    return undefined
  } finally {
    URL.revokeObjectURL(url)
  }
}

/** Returns undefined if it can't be loaded or is no picture. */
export async function loadPicture(url: string): Promise<HTMLImageElement | undefined> {
  const picture = new Image()
  // Its size is known before it is decoded.
  const isLoaded = new Promise(resolve => {
    picture.onload = () => resolve(picture.naturalWidth > 0)
    picture.onerror = () => resolve(false)
  })
  picture.src = url
  return (await isLoaded) ? picture : undefined
}

/** As fractions of the picture's width and height. */
export interface Area {
  left: number
  top: number
  width: number
  height: number
  /** Of the mirrored picture. */
  isFlipped?: boolean
}

/**
 * Returns a part of the picture as a JPEG, at most `most` pixels wide. Whatever else was in the file is gone, such as
 * where the photo was taken.
 */
export function toJpeg(picture: HTMLImageElement, area: Area, most: number): Promise<Blob> {
  const { naturalWidth, naturalHeight } = picture
  const { top, width, height, isFlipped } = area
  const left = isFlipped ? 1 - area.left - width : area.left
  const [x, y, across, down] = [left * naturalWidth, top * naturalHeight, width * naturalWidth, height * naturalHeight]
  const scale = Math.min(1, most / across)
  const canvas = new OffscreenCanvas(Math.ceil(across * scale), Math.ceil(down * scale))
  const context = canvas.getContext('2d')!
  context.fillStyle = 'white'
  context.fillRect(0, 0, canvas.width, canvas.height)
  context.imageSmoothingQuality = 'high'
  if (isFlipped) context.setTransform(-1, 0, 0, 1, canvas.width, 0)
  context.drawImage(picture, x, y, across, down, 0, 0, canvas.width, canvas.height)
  return canvas.convertToBlob({ type: 'image/jpeg', quality: 0.88 })
}
