import { memo, useMemo, useState } from 'react'
import { pause } from '../platform/network'
import { MediaAddress } from './MediaAddress'

interface Props {
  src: string
  /** A smaller version that the device probably has, shown until the picture has loaded. */
  preview?: string
  /** Alternative text, unless the text beside it is enough. */
  alt?: string
  className?: string
}

/**
 * Used for all pictures. It fills its container, which has a size and a background of its own, so nothing moves while
 * the picture loads or if it fails.
 */
export const Picture = memo(function Picture({ src, preview, alt = '', className = 'object-cover' }: Props) {
  const address = useMemo(() => new MediaAddress(src), [src])
  const [begun] = useState(() => performance.now())
  if (!src) return null
  return (
    <img
      key={src}
      ref={showIfThere}
      src={address.currentUrl}
      alt={alt}
      decoding="async"
      draggable={false}
      onLoad={({ currentTarget }) => {
        address.onLoadSucceeded()
        const isLate = performance.now() - begun > atOnce
        if (!preview && isLate && !isShown(currentTarget)) currentTarget.animate({ opacity: [0, 1] }, 300)
        show(currentTarget)
      }}
      onError={({ currentTarget }) => void loadAgain(currentTarget, address)}
      style={preview ? { backgroundImage: `url(${JSON.stringify(preview)})` } : undefined}
      className={`size-full ${preview ? 'bg-cover' : 'opacity-0 data-shown:opacity-100'} ${className}`}
    />
  )
})

/** Preloads a picture that is about to be shown. */
export function preparePicture(src: string) {
  new Image().src = new MediaAddress(src).currentUrl
}

// Bypasses React, so that a long grid costs no more than plain images.
const show = (image: HTMLImageElement) => {
  image.dataset.shown = ''
}

const isShown = (image: HTMLImageElement) => 'shown' in image.dataset

/** In milliseconds: a picture that loads faster appears at once, others fade in. */
const atOnce = 200

/** Cached pictures appear at once. */
const showIfThere = (image: HTMLImageElement | null) => {
  if (image?.complete && image.naturalWidth > 0) show(image)
}

const retryAfter = 15_000
const never = new AbortController().signal

async function loadAgain(image: HTMLImageElement, address: MediaAddress) {
  // Otherwise the browser's sign for a broken picture would stand on the preview.
  image.removeAttribute('src')
  if (!address.onLoadFailed()) await pause(retryAfter, never)
  if (image.isConnected) image.src = address.currentUrl
}
