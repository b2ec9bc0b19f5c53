import { observable, runInAction } from 'mobx'
import type { CSSProperties } from 'react'
import { pause } from '../platform/network'
import { fromDataUrl, isDataUrl } from './dataUrl'
import { MediaAddress } from './MediaAddress'

const hues = observable.map<string, number>()
const asked = new Set<string>()

/** The hue of pages without a picture. */
const neutral = 280

/**
 * The main hue of a picture or colour, for `--hue` and the colours derived from it. Observable, so views update once it is known.
 * Pass the smallest version of the picture.
 */
export function hueOf(src: string): number {
  if (src && !asked.has(src)) {
    asked.add(src)
    // Deferred, since callers are rendering.
    setTimeout(findHue, 0, src)
  }
  return hues.get(src) ?? neutral
}

/** Styles a page in the colours of a picture. It is grey until the hue is known. */
export const hueStyle = (src: string) =>
  ({ '--hue': hueOf(src), '--tint': !src || hues.has(src) ? 1 : 0 }) as CSSProperties

/** In milliseconds: the first pause after a picture failed to load. */
const retryAfter = 2000
const never = new AbortController().signal

/** Retries with growing delays, as some hosts never give access to the pixels. */
async function findHue(src: string, wait = retryAfter): Promise<void> {
  try {
    const hue = mainHue(await pixelsOf(src))
    runInAction(() => hues.set(src, hue))
  } catch {
    await pause(wait, never)
    return findHue(src, wait * 2)
  }
}

const width = 38
const height = 81

/** `src` may also be a colour. */
async function pixelsOf(src: string): Promise<Uint8ClampedArray> {
  if (src.startsWith('#')) {
    const canvas = new OffscreenCanvas(1, 1).getContext('2d')!
    canvas.fillStyle = src
    canvas.fillRect(0, 0, 1, 1)
    return canvas.getImageData(0, 0, 1, 1).data
  }
  const file = isDataUrl(src) ? fromDataUrl(src) : await (await fetch(new MediaAddress(src).currentUrl)).blob()
  // Decoded off the main thread, which is busy moving cards.
  const image = await createImageBitmap(file, { resizeWidth: width, resizeHeight: height })
  const canvas = new OffscreenCanvas(width, height).getContext('2d', { willReadFrequently: true })!
  canvas.drawImage(image, 0, 0)
  image.close()
  return canvas.getImageData(0, 0, width, height).data
}

const linear = Array.from({ length: 256 }, (_, value) =>
  value <= 10 ? value / 255 / 12.92 : ((value / 255 + 0.055) / 1.055) ** 2.4,
)

/** Returns the OKLCH angle, one of 36, that has the most colour. */
function mainHue(pixels: Uint8ClampedArray): number {
  const shares = new Array<number>(36).fill(0)
  for (let i = 0; i < pixels.length; i += 4) {
    const red = linear[pixels[i]!]!
    const green = linear[pixels[i + 1]!]!
    const blue = linear[pixels[i + 2]!]!
    const l = Math.cbrt(0.4122 * red + 0.5363 * green + 0.0514 * blue)
    const m = Math.cbrt(0.2119 * red + 0.6807 * green + 0.1074 * blue)
    const s = Math.cbrt(0.0883 * red + 0.2817 * green + 0.63 * blue)
    const a = 1.978 * l - 2.4286 * m + 0.4506 * s
    const b = 0.0259 * l + 0.7828 * m - 0.8087 * s
    // Give the background more weight than the face, as skin has much the same hue in every picture.
    const column = ((i / 4) % width) / width
    const weight = column < 0.25 || column > 0.75 ? 1.5 : 1
    const angle = (Math.atan2(b, a) * 180) / Math.PI + 360
    shares[Math.floor(angle / 10) % 36]! += Math.hypot(a, b) * weight
  }
  const soft = shares.map((share, i) => share + 0.6 * (shares[(i + 1) % 36]! + shares[(i + 35) % 36]!))
  return soft.indexOf(Math.max(...soft)) * 10 + 5
}
