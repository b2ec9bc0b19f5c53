import roboto from '@fontsource-variable/roboto/files/roboto-latin-wght-normal.woff2?url'
import { toDataUrl } from './dataUrl'

/** Phones can't handle larger pictures. */
const mostPixels = 16_000_000

/** Turns an element into a picture of this width, in pixels, once everything in it has loaded. */
export async function toPng(element: HTMLElement, width: number): Promise<Blob> {
  const pictures = [...element.querySelectorAll('img')].map(image => image.decode().catch(() => {}))
  const [{ domToBlob }, font] = await Promise.all([import('modern-screenshot'), fontStyle(), ...pictures])
  const { offsetWidth, offsetHeight } = element
  const scale = Math.min(width / offsetWidth, Math.sqrt(mostPixels / (offsetWidth * offsetHeight)))
  return domToBlob(element, { scale, type: 'image/png', font: { cssText: font } })
}

/** The picture is drawn apart from the page, so it needs the font within itself. Other scripts use the phone's fonts. */
async function fontStyle(): Promise<string> {
  const file = await toDataUrl(await (await fetch(roboto)).blob())
  return `@font-face { font-family: "Roboto Variable"; font-weight: 100 900; src: url(${file}) }`
}
