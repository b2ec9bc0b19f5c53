import { toDataUrl } from '../../media'
import { openPicture, toJpeg } from './openPicture'

/** The most pixels of each side. */
const most = 1280

/**
 * Lets the user pick a picture to send later, and returns it as a data URL, without its location data. Returns undefined
 * if the user cancelled or has been told what went wrong.
 */
export const pickPhoto = (): Promise<string | undefined> =>
  openPicture(async picture => {
    const ratio = picture.naturalWidth / picture.naturalHeight
    return toDataUrl(await toJpeg(picture, { left: 0, top: 0, width: 1, height: 1 }, most * Math.min(1, ratio)))
  })
