import { t } from '../../../i18n'
import { findFace } from '../../../platform/faces'
import { askForPart, busy, openPicture, partFrom, partOf, toast, uploadPart } from '../../../ui'

interface Portrait {
  backgroundUrl: string
  avatarUrl: string
}

/** Lets the user pick and crop a picture of a character. Their face is found in it, or cropped by the user. */
export async function askForPortrait(): Promise<Portrait | undefined> {
  const whole = await openPicture(picture => askForPart(picture, 'background'))
  const backgroundUrl = whole && (await busy(uploadPart(whole)))
  if (!backgroundUrl) return undefined
  const avatarUrl = await partFrom(backgroundUrl, async picture => {
    const face = await findFace(picture)
    if (face) return partOf(picture, face, 'face')
    toast.warn(t('cropFaceForAvatar'))
    return askForPart(picture, 'face')
  })
  return { backgroundUrl, avatarUrl: avatarUrl || backgroundUrl }
}
