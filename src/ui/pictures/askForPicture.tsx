import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { t } from '../../i18n'
import { toDataUrl, uploadPicture } from '../../media'
import { Button } from '../Button'
import { IconButton } from '../IconButton'
import { busy, toast } from '../layers/Overlays'
import { Sheet, showAppBottomSheet } from '../layers/Sheet'
import { type Area, openPicture, toJpeg } from './openPicture'
import { PictureCrop } from './PictureCrop'
import { PictureFrame } from './PictureFrame'

/** What a picture is for: its frame, and the most pixels of its width. */
const shapes = {
  face: { ratio: 1, most: 640, frame: 'max-w-320 rounded-full' },
  /** Of a story. */
  cover: { ratio: 2 / 3, most: 1080, frame: 'max-w-280 rounded-20' },
  /** Fills the screen. */
  background: { ratio: 375 / 812, most: 1080, frame: 'max-w-208 rounded-20' },
}
type Shape = keyof typeof shapes
/** The height that the rest of the sheet needs. It can't be scrolled by the frame, which moves the picture. */
const besideFrame = '14rem'

/** Learns why there is no address: the service refuses the picture, or it didn't get there. */
type Failed = (reason: string, isRefused: boolean) => unknown

/**
 * Lets the user pick a picture and crop it, then uploads it. Returns its address, or undefined if the user cancelled or
 * has been told what went wrong.
 */
export async function askForPicture(shape: Shape = 'face', failed?: Failed): Promise<string | undefined> {
  const part = await openPicture(picture => askForPart(picture, shape))
  return part && busy(uploadPart(part, failed))
}

/** Uploads what was cut out of a picture. Returns undefined if the user has been told what went wrong. */
export async function uploadPart(part: Blob, failed?: Failed): Promise<string | undefined> {
  const { url, reason, isRefused = false } = await uploadPicture(part)
  if (reason) {
    toast.error(reason, 5)
    failed?.(reason, isRefused)
  }
  return url || undefined
}

/** Lets the user pick a picture and crop it. Returns it as a data URL, to be uploaded later. */
export async function cutPicture(shape: Shape): Promise<string | undefined> {
  const part = await openPicture(picture => askForPart(picture, shape))
  return part && toDataUrl(part)
}

/**
 * Lets the user crop a picture, beginning with a part of it. Resolves with a JPEG, or undefined if they cancelled.
 */
export const askForPart = (picture: HTMLImageElement, shape: Shape, start?: Area): Promise<Blob | undefined> =>
  showAppBottomSheet<Blob>('CropPicture', close => (
    <CropSheet picture={picture} shape={shape} start={start} close={close} />
  ))

/** Cuts a part out of a picture, as a JPEG. */
export const partOf = (picture: HTMLImageElement, area: Area, shape: Shape) => toJpeg(picture, area, shapes[shape].most)

interface Props {
  picture: HTMLImageElement
  shape: Shape
  start?: Area
  close: (part?: Blob) => void
}

const CropSheet = observer(({ picture, shape, start, close }: Props) => {
  const { ratio, frame } = shapes[shape]
  const [crop] = useState(() => {
    const crop = new PictureCrop(picture.naturalWidth / picture.naturalHeight, ratio)
    if (start) crop.showPart(start)
    return crop
  })
  const { isFlipped } = crop
  return (
    <Sheet
      title={t('cropPhoto')}
      close={close}
      actions={<IconButton name="mirror" size={20} label={t('flip')} onClick={() => crop.flip()} />}
    >
      <PictureFrame
        crop={crop}
        label={t('cropPhoto')}
        style={{ aspectRatio: ratio, width: `min(100%, (100dvh - ${besideFrame}) * ${ratio})` }}
        className={`mx-auto ${frame}`}
      >
        <img src={picture.src} alt="" draggable={false} className={`size-full ${isFlipped ? '-scale-x-100' : ''}`} />
      </PictureFrame>
      <Button
        onClick={async () => close(await partOf(picture, { ...crop.area, isFlipped }, shape))}
        className="mt-24 w-full"
      >
        {t('confirm')}
      </Button>
    </Sheet>
  )
})
