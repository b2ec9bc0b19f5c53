/** In pixels, from the right and the lower edge. */
const edge = 20

/** Writes the app's name into a picture that leaves the app. */
export async function withMark(file: Blob): Promise<Blob> {
  const picture = await createImageBitmap(file)
  const { width, height } = picture
  const canvas = new OffscreenCanvas(width, height)
  const context = canvas.getContext('2d')!
  context.drawImage(picture, 0, 0)
  picture.close()
  const fontOf = (size: number) => `700 ${size}px "Roboto Variable", sans-serif`
  context.font = fontOf(100)
  const wanted = width / (width < height ? 3 : 4)
  const size = (100 * wanted) / context.measureText('Quorvel').width
  context.font = fontOf(size)
  context.textAlign = 'right'
  context.fillStyle = 'rgb(255 255 255 / 80%)'
  context.shadowColor = 'rgb(0 0 0 / 40%)'
  context.shadowBlur = size / 8
  context.fillText('Quorvel', width - edge, height - edge)
  return canvas.convertToBlob({ type: file.type, quality: 0.92 })
}
