import { observer } from 'mobx-react-lite'
import { type KeyboardEvent, useEffect, useLayoutEffect, useRef } from 'react'
import { followFinger } from '../../common/followFinger'
import { t } from '../../i18n'
import { Picture } from '../../media'
import { navigation, page } from '../../navigation'
import { IconButton, PictureFrame } from '../../ui'
import { ImagePreviewerLogic } from './ImagePreviewerLogic'
import { Opinions } from './Opinions'

export default page(ImagePreviewerLogic, ({ logic }) => {
  const { pictures, index, picture, show, save } = logic
  const { bot, isAlbum } = logic.args
  const { url, isVideo } = picture
  const row = useRef<HTMLDivElement>(null)
  const ground = useRef<HTMLDivElement>(null)
  useEffect(() => dragAway(ground.current!, row.current!, () => logic.crops[logic.index]!.isWhole), [])
  const goTo = (next: number, behavior: ScrollBehavior) => {
    row.current!.scrollTo({ left: next * row.current!.clientWidth, behavior })
  }
  useLayoutEffect(() => goTo(index, 'instant'), [])
  const step = (event: KeyboardEvent) => {
    const by = { ArrowLeft: -1, ArrowRight: 1 }[event.key]
    // In a picture that is zoomed in, the keys move it.
    if (!by || logic.crops[index]!.zoom > 1) return
    event.stopPropagation()
    goTo(index + by, 'smooth')
  }
  return (
    <div ref={ground} className="relative h-full bg-black">
      <div
        ref={row}
        onKeyDownCapture={step}
        onScroll={({ currentTarget: { scrollLeft, clientWidth } }) => show(Math.round(scrollLeft / clientWidth))}
        className="flex size-full snap-x snap-mandatory overflow-x-auto overscroll-contain"
      >
        {pictures.map((_, i) => (
          <div key={i} className="size-full shrink-0 snap-center snap-always">
            {Math.abs(i - index) <= 1 && <Slide logic={logic} at={i} />}
          </div>
        ))}
      </div>
      <header className="absolute inset-x-8 top-[max(env(safe-area-inset-top),0.5rem)] flex items-center justify-between">
        <div className="flex-1">
          <IconButton
            name="chevron-left"
            stroke={2.25}
            label={t('back')}
            onClick={() => navigation.back()}
            className="glass"
          />
        </div>
        {pictures.length > 1 && (
          <span className="glass rounded-full px-12 py-4 text-14 font-medium">
            {index + 1}/{pictures.length}
          </span>
        )}
        <div className="flex flex-1 justify-end gap-8">
          <IconButton name="download" label={t('savePhoto')} onClick={save} className="glass" />
          {logic.hasMore && <IconButton name="ellipsis" label={t('more')} onClick={logic.more} className="glass" />}
        </div>
      </header>
      {bot && isAlbum && !isVideo && <Opinions key={url} bot={bot} url={url} />}
    </div>
  )
})

/** Whoever pulls a picture down, away from its place, is done with it. Bypasses React to follow the finger at once. */
const dragAway = (ground: HTMLElement, row: HTMLElement, mayBegin: () => boolean) => {
  const move = (offset: number) => {
    const part = Math.min(1, offset / row.clientHeight)
    row.style.transform = offset ? `translateY(${offset}px) scale(${1 - 0.3 * part})` : ''
    ground.style.backgroundColor = offset ? `rgb(0 0 0 / ${100 - 70 * part}%)` : ''
  }
  return followFinger(row, 'down', {
    begins: mayBegin,
    moves: move,
    ends: (offset, speed) => {
      if (offset > far || speed > fast) return void navigation.back()
      row.animate({ transform: [row.style.transform || 'none', 'none'] }, { duration: 200, easing: 'ease-out' })
      move(0)
    },
  })
}
/** In pixels, and pixels per millisecond. */
const [far, fast] = [140, 0.6]

const Slide = observer(({ logic, at }: { logic: ImagePreviewerLogic; at: number }) => {
  const { url, thumbnailUrl, isVideo } = logic.pictures[at]!
  const crop = logic.crops[at]!
  if (isVideo) return <Film url={url} poster={thumbnailUrl} isShown={at === logic.index} />
  return (
    <PictureFrame
      crop={crop}
      label={t('photo')}
      // A finger moves on to the next picture, or moves this one if it is zoomed in.
      style={{ touchAction: crop.zoom > 1 ? 'none' : 'pan-x' }}
      className="size-full"
    >
      <Picture src={url} className="object-contain" />
    </PictureFrame>
  )
})

/** Plays while it is the one that is shown. */
function Film({ url, poster, isShown }: { url: string; poster: string; isShown: boolean }) {
  const video = useRef<HTMLVideoElement>(null)
  useEffect(() => {
    // If the browser refuses, the user can start it.
    if (isShown) video.current!.play().catch(() => {})
    else video.current!.pause()
  }, [isShown])
  return (
    // biome-ignore lint/a11y/useMediaCaption: the service has none
    <video ref={video} src={url} poster={poster} controls playsInline loop className="size-full object-contain" />
  )
}
