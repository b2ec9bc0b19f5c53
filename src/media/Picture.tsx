import { memo, useMemo, useState } from 'react'
import { pause } from '../platform/network'
import { AlternateDomainPollingManager } from './AlternateDomainPollingManager'

interface Props {
  src: string
  /** A smaller size that the device has already: it stands there until the picture itself has come. */
  preview?: string
  /** What it shows, where no text beside it says so. */
  alt?: string
  className?: string
}

/**
 * Every picture of the app. It fills the box around it, which has a size and a ground of its own: so nothing moves when
 * the picture comes, and nothing is missing where it doesn't.
 */
export const Picture = memo(function Picture({ src, preview, alt = '', className = 'object-cover' }: Props) {
  const address = useMemo(() => new AlternateDomainPollingManager(src), [src])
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
        const isLate = performance.now() - begun > soon
        if (!preview && isLate && !isShown(currentTarget)) currentTarget.animate({ opacity: [0, 1] }, 300)
        show(currentTarget)
      }}
      onError={({ currentTarget }) => void loadAgain(currentTarget, address)}
      style={preview ? { backgroundImage: `url(${JSON.stringify(preview)})` } : undefined}
      className={`size-full ${preview ? 'bg-cover' : 'opacity-0 data-shown:opacity-100'} ${className}`}
    />
  )
})

/** Gets a picture that is about to show. */
export function preparePicture(src: string) {
  new Image().src = new AlternateDomainPollingManager(src).currentUrl
}

// Done without React: a long grid of pictures costs no more than a grid of plain images.
const show = (image: HTMLImageElement) => {
  image.dataset.shown = ''
}

const isShown = (image: HTMLImageElement) => 'shown' in image.dataset

/** In milliseconds: what comes so soon is simply there. Later, it fades in. */
const soon = 200

/** What the browser still has appears at once. */
const showIfThere = (image: HTMLImageElement | null) => {
  if (image?.complete && image.naturalWidth > 0) show(image)
}

const retryAfter = 15_000
const never = new AbortController().signal

async function loadAgain(image: HTMLImageElement, address: AlternateDomainPollingManager) {
  if (!address.onLoadFailed()) await pause(retryAfter, never)
  if (image.isConnected) image.src = address.currentUrl
}
