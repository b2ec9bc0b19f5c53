import { isJpeg } from './isJpeg'

/** What kind of file this is, as those that read it want to know. */
export function typeOf(file: Uint8Array): string {
  if (isJpeg(file)) return 'image/jpeg'
  if (Buffer.from(file.subarray(4, 8)).toString() === 'ftyp') return 'video/mp4'
  const isWebp = Buffer.from(file.subarray(8, 12)).toString() === 'WEBP'
  return isWebp ? 'image/webp' : 'audio/mpeg'
}
