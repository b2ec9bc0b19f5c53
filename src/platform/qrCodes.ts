/** In milliseconds: codes are looked for this often. */
const every = 150
/** In pixels. Larger pictures only take longer. */
const longestSide = 640

/**
 * Shows what the back camera sees, and reads the codes in it until `gone` aborts. Throws if there is no camera, or if the
 * user doesn't allow it.
 */
export async function readQrCodes(video: HTMLVideoElement, read: (text: string) => void, gone: AbortSignal) {
  const [stream, { default: decode }] = await Promise.all([
    navigator.mediaDevices.getUserMedia({ video: { facingMode: 'environment' } }),
    import('jsqr'),
  ])
  const end = () => {
    for (const track of stream.getTracks()) track.stop()
  }
  if (gone.aborted) return end()
  gone.addEventListener('abort', end)
  video.srcObject = stream
  await video.play()
  const canvas = new OffscreenCanvas(1, 1)
  const look = () => {
    const scale = Math.min(1, longestSide / Math.max(video.videoWidth, video.videoHeight, 1))
    const [width, height] = [Math.round(video.videoWidth * scale), Math.round(video.videoHeight * scale)]
    if (!width || !height) return
    Object.assign(canvas, { width, height })
    const context = canvas.getContext('2d', { willReadFrequently: true })!
    context.drawImage(video, 0, 0, width, height)
    const found = decode(context.getImageData(0, 0, width, height).data, width, height)
    if (found?.data) read(found.data)
  }
  const timer = setInterval(look, every)
  gone.addEventListener('abort', () => clearInterval(timer))
}
