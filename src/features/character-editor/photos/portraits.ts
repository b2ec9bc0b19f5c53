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
  const backgroundUrl = whole && (await busy(uploaded(whole)))
  if (!backgroundUrl) return undefined
  const avatarUrl = await partFrom(backgroundUrl, async picture => {
    const face = await findFace(picture)
    if (face) return partOf(picture, face, 'face')
    toast.warn(t('cropFaceForAvatar'))
    return askForPart(picture, 'face')
  })
  return { backgroundUrl, avatarUrl: avatarUrl || backgroundUrl }
}

/** Lets the user choose which part of a picture is the face. */
export const askForFace = (url: string) => partFrom(url, picture => askForPart(picture, 'face'))

/** Drawn faces are in the middle, if they can't be found. */
export const drawnFace = (url: string) =>
  partFrom(url, async picture => {
    const height = picture.naturalWidth / picture.naturalHeight
    const middle = { left: 0, top: (1 - height) / 2, width: 1, height }
    return partOf(picture, (await findFace(picture)) ?? middle, 'face')
  })

/** Uploads a part of a picture. Returns undefined if there is none, or if the user has been told what went wrong. */
async function partFrom(
  url: string,
  cut: (picture: HTMLImageElement) => Promise<Blob | undefined>,
): Promise<string | undefined> {
  const picture = await loadPicture(url)
  if (!picture) return void toast.error(t('loadPhotoFailed'))
  const part = await cut(picture)
  return part && uploaded(part)
}

async function uploaded(picture: Blob): Promise<string | undefined> {
  const { url, reason } = await uploadPicture(picture)
  if (reason) toast.error(reason, 5)
  return url || undefined
}
