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

/** What a picture is for: its frame, and the most pixels of its width. */
const shapes = {
  face: { ratio: 1, most: 640, frame: 'max-w-320 rounded-full' },
  /** Fills the screen. */
  background: { ratio: 375 / 812, most: 1080, frame: 'max-w-208 rounded-20' },
}
type Shape = keyof typeof shapes

/**
 * Lets the user pick a picture and crop it, then uploads it. Returns its address, or undefined if the user cancelled or
 * has been told what went wrong.
 */
export async function askForPicture(shape: Shape = 'face'): Promise<string | undefined> {
  const file = await openFile('image/*')
  if (!file) return undefined
  const picture = new Image()
  picture.src = URL.createObjectURL(file)
  try {
    await picture.decode()
  } catch {
    URL.revokeObjectURL(picture.src)
    toast.error(t('loadPhotoFailed'))
    return undefined
  }
  const part = await showAppBottomSheet<Blob>('CropPicture', close => (
    <CropSheet picture={picture} shape={shape} close={close} />
  ))
  URL.revokeObjectURL(picture.src)
  if (!part) return undefined
  const { url, reason } = await busy(uploadPicture(part))
  if (reason) toast.error(reason, 5)
  return url || undefined
}

interface Props {
  picture: HTMLImageElement
  shape: Shape
  close: (part?: Blob) => void
}

const CropSheet = observer(({ picture, shape, close }: Props) => {
  const { ratio, most, frame: look } = shapes[shape]
  const frame = useRef<HTMLDivElement>(null)
  const [crop] = useState(() => new PictureCrop(picture.naturalWidth / picture.naturalHeight, ratio))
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
        style={{ aspectRatio: ratio }}
        className={`relative mx-auto w-full touch-none overflow-hidden ${look}`}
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
      <Button onClick={async () => close(await cut(picture, crop, most))} className="mt-24 w-full">
        {t('confirm')}
      </Button>
    </Sheet>
  )
})

/** Returns the visible part as a JPEG. Whatever else was in the file is gone, such as where the photo was taken. */
async function cut(picture: HTMLImageElement, { area }: PictureCrop, most: number): Promise<Blob> {
  const { naturalWidth, naturalHeight } = picture
  const [width, height] = [area.width * naturalWidth, area.height * naturalHeight]
  const scale = Math.min(1, most / width)
  const canvas = new OffscreenCanvas(Math.ceil(width * scale), Math.ceil(height * scale))
  const context = canvas.getContext('2d')!
  context.imageSmoothingQuality = 'high'
  const { left, top } = area
  context.drawImage(picture, left * naturalWidth, top * naturalHeight, width, height, 0, 0, canvas.width, canvas.height)
  return canvas.convertToBlob({ type: 'image/jpeg', quality: 0.88 })
}
