/*
 * Plays one looping film whose playing state is derived, not stored: an effect turns each change
 * of it into play() or pause(), and does so again when the page is hidden or comes back. The
 * element's events feed state in return: whether it waits, has failed, or has sound, which decides
 * if the volume button appears. The timeline shares the element through a ref, reads its position
 * on each frame while it plays, and sets it when the user drags.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useRef, useState } from 'react'
import { durationLabel } from '../../common/durationLabel'
import { t } from '../../i18n'
import { isOnThePhone, silence } from '../../media'
import { useIsOnTop } from '../../navigation'
import { Dots } from '../Dots'
import { Icon } from '../Icon'
import { IconButton } from '../IconButton'

interface Props {
  url: string
  /** Shown until it plays. */
  poster: string
  /** It waits while the user looks at something else. */
  isShown?: boolean
  /** Places the line that shows how far it is. Without it, there is none. */
  timeline?: string
  className?: string
}

/** Plays a film again and again. A tap stops it. */
export const FilmPlayer = observer(({ url, poster, isShown = true, timeline, className = '' }: Props) => {
  const video = useRef<HTMLVideoElement>(null)
  const [isStopped, setStopped] = useState(false)
  const [isWaiting, setWaiting] = useState(true)
  const [hasFailed, setFailed] = useState(false)
  const [isMute, setMute] = useState(false)
  const [canSound, setCanSound] = useState(false)
  // Being covered or not shown leaves isStopped alone, so the film resumes by itself afterwards
  // unless it was stopped.
  const isPlaying = useIsOnTop() && isShown && !isStopped && !hasFailed

  useEffect(() => {
    const film = video.current!
    if (!isPlaying) return film.pause()
    const follow = () => {
      if (document.hidden) return film.pause()
      film.play().catch(({ name }: DOMException) => {
        // A pause() that overtakes a pending play() rejects it too, as AbortError, and that must
        // not mute the film.
        if (name !== 'NotAllowedError') return
        // Before the first tap, browsers only play what isn't heard. Some save power, and leave it to the user.
        film.muted = true
        // The play() below needs the property at once; the state keeps later renders and the
        // volume button in step with it.
        setMute(true)
        // Refused even without sound: this brings up the play button, so that a tap can start it.
        film.play().catch(() => setStopped(true))
      })
    }
    follow()
    document.addEventListener('visibilitychange', follow)
    return () => document.removeEventListener('visibilitychange', follow)
  }, [isPlaying])

  const isHeard = isPlaying && canSound && !isMute
  useEffect(() => {
    if (isHeard) silence()
  }, [isHeard])

  // load() makes the element drop its error and fetch again. With hasFailed cleared, isPlaying can
  // turn true, and the effect then starts the film.
  const retry = () => {
    setFailed(false)
    video.current!.load()
  }
  return (
    <div className={`relative ${className}`}>
      <video
        ref={video}
        src={url}
        poster={poster}
        aria-label={t('video')}
        muted={isMute || isOnThePhone()}
        loop
        playsInline
        disablePictureInPicture
        onWaiting={() => setWaiting(true)}
        onPlaying={() => setWaiting(false)}
        onTimeUpdate={() => setCanSound(hasSound(video.current!))}
        onError={() => setFailed(true)}
        className="size-full object-contain"
      />
      <button
        type="button"
        aria-label={t(hasFailed ? 'retry' : isStopped ? 'play' : 'pause')}
        onClick={hasFailed ? retry : () => setStopped(!isStopped)}
        className={`absolute inset-0 flex items-center justify-center transition ${isStopped || hasFailed ? 'bg-black/32' : ''}`}
      >
        {isStopped || hasFailed ? (
          <span className="glass flex size-64 items-center justify-center rounded-full">
            <Icon name={hasFailed ? 'refresh-cw' : 'play'} size={28} fill={!hasFailed} />
          </span>
        ) : (
          isPlaying && isWaiting && <Dots />
        )}
      </button>
      {canSound && (
        <IconButton
          name={isMute ? 'volume-x' : 'volume-2'}
          label={t(isMute ? 'audio' : 'mute')}
          onClick={() => setMute(!isMute)}
          className="glass absolute right-16 bottom-64"
        />
      )}
      {timeline !== undefined && <Timeline video={video} isPlaying={isPlaying} className={timeline} />}
    </div>
  )
})

/** Browsers tell in different ways, and only once it plays. */
function hasSound(video: HTMLVideoElement): boolean {
  const { webkitAudioDecodedByteCount, mozHasAudio, audioTracks } = video as {
    webkitAudioDecodedByteCount?: number
    mozHasAudio?: boolean
    audioTracks?: { length: number }
  }
  // The byte count is 0 until some sound is decoded, so an early false may still turn true. That
  // is why each time update asks again.
  return mozHasAudio || Boolean(webkitAudioDecodedByteCount) || (audioTracks?.length ?? 0) > 0
}

interface TimelineProps {
  video: { readonly current: HTMLVideoElement | null }
  isPlaying: boolean
  className: string
}

/** Bypasses React to keep up with the film. */
function Timeline({ video, isPlaying, className }: TimelineProps) {
  const seen = useRef<HTMLElement>(null)
  const slider = useRef<HTMLInputElement>(null)
  const [seconds, setSeconds] = useState(0)
  const [duration, setDuration] = useState(0)

  const show = () => {
    const { currentTime, duration } = video.current!
    // The duration is NaN until it is known, and `|| 0` turns the resulting NaN into 0. At 3 of 12
    // seconds, the part is 0.25.
    const part = currentTime / duration || 0
    seen.current!.style.transform = `scaleX(${part})`
    // The input rounds to steps of 0.01, which nobody sees: it is transparent, and the bar above
    // has the exact part.
    slider.current!.value = String(part)
    // Whole seconds change once a second, so React needn't render on every frame.
    setSeconds(Math.floor(currentTime))
    setDuration(duration || 0)
  }
  useEffect(() => {
    if (!isPlaying) return
    let frame = 0
    const follow = () => {
      show()
      frame = requestAnimationFrame(follow)
    }
    follow()
    return () => cancelAnimationFrame(frame)
  }, [isPlaying])

  return (
    <div className={`flex h-44 items-center gap-12 text-12 tabular-nums text-shadow-photo ${className}`}>
      {durationLabel(seconds)}
      <span className="relative flex h-full flex-1 items-center">
        <span className="h-4 flex-1 overflow-hidden rounded-full bg-white/20">
          <i ref={seen} style={{ transform: 'scaleX(0)' }} className="block h-full origin-left bg-white" />
        </span>
        <input
          ref={slider}
          type="range"
          aria-label={t('position')}
          max={1}
          step={0.01}
          defaultValue={0}
          onChange={({ target }) => {
            // Halfway along a film of 12 seconds, this seeks to 6. No frame loop runs while it is
            // paused, so show() has to move the bar.
            video.current!.currentTime = Number(target.value) * duration
            show()
          }}
          // The page would follow the finger, too.
          onPointerMoveCapture={event => event.preventDefault()}
          className="absolute inset-0 w-full cursor-pointer touch-none opacity-0"
        />
      </span>
      {durationLabel(Math.round(duration))}
    </div>
  )
}
