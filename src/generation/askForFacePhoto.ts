import { track } from '../common/track'
import { t } from '../i18n'
import { findFace } from '../platform/faces'
import { askForPart, busy, openPicture, partFrom, partOf, toast } from '../ui'

/**
 * Lets the user bring a photo of their face, and uploads it. Returns undefined if they cancelled or have been told what is
 * wrong, such as a photo without a face.
 */
export async function askForFacePhoto(): Promise<string | undefined> {
  const part = await openPicture(async picture => askForPart(picture, 'face', await busy(findFace(picture))))
  if (!part) return undefined
  // What was wrong with the last one no longer matters.
  toast.hide()
  const url = URL.createObjectURL(part)
  const address = await partFrom(url, async picture => {
    const face = await busy(findFace(picture))
    track('RedrawingUpLoadPhoto', { has_face: face !== undefined })
    // What is around it would be taken for hair and skin.
    if (face) return partOf(picture, face, 'face')
    toast.warn(t('noFaceDetected'), 5)
    return undefined
  })
  URL.revokeObjectURL(url)
  return address
}
