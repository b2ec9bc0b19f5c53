import { observer } from 'mobx-react-lite'
import { type ComponentProps, useEffect, useRef, useState } from 'react'
import { useIsOnTop } from '../navigation'
import { MediaAddress } from './MediaAddress'
import { Picture } from './Picture'

interface Props extends ComponentProps<typeof Picture> {
  /** A short silent film that begins like the picture. */
  film: string
  /** It only plays while the user looks at it. */
  active?: boolean
}

/** A picture that comes alive once its film has loaded. If that fails, it stays a picture. */
export const MotionPicture = observer(({ film, active = true, ...picture }: Props) => {
  const isWatched = useIsOnTop() && active
  const [isWanted, setWanted] = useState(false)
  useEffect(() => {
    if (isWatched && film && !prefersStillness()) setWanted(true)
  }, [isWatched, film])
  return (
    <>
      <Picture {...picture} />
      {isWanted && film && <Film key={film} src={film} isWatched={isWatched} className={picture.className} />}
    </>
  )
})

/** People who dislike movement or save data see the picture only. */
const prefersStillness = () =>
  matchMedia('(prefers-reduced-motion: reduce)').matches ||
  (navigator as { connection?: { saveData?: boolean } }).connection?.saveData === true

interface FilmProps {
  src: string
  isWatched: boolean
  className: string | undefined
}

function Film({ src, isWatched, className = 'object-cover' }: FilmProps) {
  const video = useRef<HTMLVideoElement>(null)
  const [url, setUrl] = useState('')
  const [isPlaying, setPlaying] = useState(false)

  useEffect(() => {
    const gone = new AbortController()
    let file = ''
    void load(src, gone.signal).then(film => {
      if (!film || gone.signal.aborted) return
      file = URL.createObjectURL(film)
      setUrl(file)
    })
    return () => {
      gone.abort()
      if (file) URL.revokeObjectURL(file)
    }
  }, [src])

  useEffect(() => {
    const { current: element } = video
    if (!element || !isWatched) return
    const observer = new IntersectionObserver(entries => {
      // A browser may refuse to play, for example to save power.
      if (entries.at(-1)!.isIntersecting) element.play().catch(() => {})
      else element.pause()
    })
    observer.observe(element)
    return () => {
      observer.disconnect()
      element.pause()
    }
  }, [url, isWatched])

  if (!url) return null
  return (
    <video
      ref={video}
      src={url}
      muted
      loop
      playsInline
      disablePictureInPicture
      aria-hidden
      tabIndex={-1}
      onTimeUpdate={() => setPlaying(true)}
      className={`pointer-events-none absolute inset-0 size-full transition-opacity duration-300 ${isPlaying ? '' : 'opacity-0'} ${className}`}
    />
  )
}

/** Fetched whole, so that it is kept like a picture and also plays offline. */
async function load(src: string, signal: AbortSignal): Promise<Blob | null> {
  const address = new MediaAddress(src)
  do {
    try {
      const response = await fetch(address.currentUrl, { signal })
      if (response.ok) return await response.blob()
    } catch {
      if (signal.aborted) return null
    }
  } while (address.onLoadFailed())
  return null
}
