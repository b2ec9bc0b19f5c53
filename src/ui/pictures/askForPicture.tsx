import { observer } from 'mobx-react-lite'
import { useEffect, useRef, useState } from 'react'
import { t } from '../../i18n'
import { uploadPicture } from '../../media'
import { openFile } from '../../platform/files'
import { Button } from '../Button'
import { busy, toast } from '../layers/Overlays'
import { Sheet, showAppBottomSheet } from '../layers/Sheet'
import { followFingers } from './followFingers'
import { PictureCrop } from './PictureCrop'

/**
 * Lets the user pick a picture and cut out a face, and uploads that part. Returns its address, or undefined if there is
 * none; the user then knows why.
 */
export async function askForPicture(): Promise<string | undefined> {
  const file = await openFile('image/*')
  if (!file) return undefined
  const picture = new Image()
  picture.src = URL.createObjectURL(file)
  try {
    await picture.decode()
  } catch {
    toast.error(t('loadPhotoFailed'))
    return undefined
  }
  const part = await showAppBottomSheet<Blob>('CropPicture', close => <CropSheet picture={picture} close={close} />)
  URL.revokeObjectURL(picture.src)
  if (!part) return undefined
  const { url, reason } = await busy(uploadPicture(part))
  if (reason) toast.error(reason, 5)
  return url || undefined
}

interface Props {
  picture: HTMLImageElement
  close: (part?: Blob) => void
}

const CropSheet = observer(({ picture, close }: Props) => {
  const frame = useRef<HTMLDivElement>(null)
  const [crop] = useState(() => new PictureCrop(picture.naturalWidth / picture.naturalHeight, 1))
  const { left, top, width, height } = crop.area
  useEffect(() => followFingers(frame.current!, crop), [])
  return (
    <Sheet title={t('cropPhoto')} close={close}>
      <div
        ref={frame}
        role="application"
        aria-label={t('cropPhoto')}
        // biome-ignore lint/a11y/noNoninteractiveTabindex: the arrow keys move the picture
        tabIndex={0}
        className="relative mx-auto aspect-square w-full max-w-320 touch-none overflow-hidden rounded-full"
      >
        <img
          src={picture.src}
          alt=""
          draggable={false}
          className="absolute max-w-none"
          style={{
            width: `${100 / width}%`,
            height: `${100 / height}%`,
            left: `${(-100 * left) / width}%`,
            top: `${(-100 * top) / height}%`,
          }}
        />
      </div>
      <Button onClick={async () => close(await cut(picture, crop))} className="mt-24 w-full">
        {t('confirm')}
      </Button>
    </Sheet>
  )
})

/** The most pixels of a face, in both directions. */
const most = 640

/** Returns the visible part as a JPEG. Whatever else was in the file is gone, such as where the photo was taken. */
async function cut(picture: HTMLImageElement, { area }: PictureCrop): Promise<Blob> {
  const { naturalWidth, naturalHeight } = picture
  const [width, height] = [area.width * naturalWidth, area.height * naturalHeight]
  const size = Math.ceil(Math.min(most, width))
  const canvas = new OffscreenCanvas(size, size)
  const context = canvas.getContext('2d')!
  context.imageSmoothingQuality = 'high'
  context.drawImage(picture, area.left * naturalWidth, area.top * naturalHeight, width, height, 0, 0, size, size)
  return canvas.convertToBlob({ type: 'image/jpeg', quality: 0.88 })
}
