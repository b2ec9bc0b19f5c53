import { t } from '../../../i18n'
import { currentAddress } from '../../../media'
import { busy, loadPicture, toast, uploadPart } from '../../../ui'
import { inLines } from './inLines'

// In parts of the picture's width

/** Below what cards show in their corners, and above the face. */
const top = 0.2
const widest = 0.84
const largest = 0.125
const smallest = 0.06
const mostLines = 2

/** Writes the title on a cover, and uploads it. Returns undefined if the user has been told what went wrong. */
export async function withTitle(url: string, title: string): Promise<string | undefined> {
  const cover = await busy(loadPicture(currentAddress(url)))
  if (!cover) return void toast.error(t('loadPhotoFailed'))
  const { naturalWidth: width, naturalHeight: height } = cover
  const canvas = new OffscreenCanvas(width, height)
  const context = canvas.getContext('2d')!
  context.drawImage(cover, 0, 0)

  const veil = context.createLinearGradient(0, 0, 0, 0.7 * width)
  veil.addColorStop(0, '#0008')
  veil.addColorStop(1, '#0000')
  context.fillStyle = veil
  context.fillRect(0, 0, width, 0.7 * width)

  let size = largest
  const write = () => {
    context.font = `600 ${size * width}px ui-serif, Georgia, "Noto Serif", serif`
    return inLines(title.trim(), widest * width, text => context.measureText(text).width)
  }
  let lines = write()
  while (lines.length > mostLines && size > smallest) {
    size *= 0.92
    lines = write()
  }
  context.textAlign = 'center'
  context.textBaseline = 'top'
  context.fillStyle = '#fff'
  context.shadowColor = '#000a'
  context.shadowBlur = 0.03 * width
  for (const [i, line] of lines.entries()) context.fillText(line, width / 2, (top + i * size * 1.12) * width)
  return busy(uploadPart(await canvas.convertToBlob({ type: 'image/jpeg', quality: 0.9 })))
}
