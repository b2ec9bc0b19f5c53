/*
 * Shows the media of a message as a single tile or a carousel, with the caption below and the
 * progress of sending on top. Without media, or when the filter hides the message, `Photo` hands
 * all its props to `Words` instead.
 */
import { observer } from 'mobx-react-lite'
import { type ReactNode, useState } from 'react'
import { t } from '../../../i18n'
import { chatFilter, outgoingPictures } from '../../../messaging'
import { isFromUser, type Media, mediaCaption } from '../../../models'
import { ActionText, Icon, MediaTile } from '../../../ui'
import { mediaOf } from './scenes'
import { type BodyProps, Words } from './Words'

/** The pictures and videos of a message with the words to them. A tap shows them in full. */
export const Photo = observer((props: BodyProps) => {
  const { message, onOpenMedia } = props
  const media = mediaOf(message)
  const caption = mediaCaption(message)
  // The device's own copy stays visible until the service's has loaded.
  const [own] = useState(media[0]?.url)
  // Has to stay below `useState`, since React needs the same hooks in each render, even when a
  // message gains or loses its media.
  if (media.length === 0 || chatFilter.hides(message)) return <Words {...props} />
  // Compared with `undefined` further down, so a progress of 0 still shows the bar.
  const sent = outgoingPictures().progressOf(message)
  // `own` is the first address this cell has seen. Once the message carries another one, `own`
  // becomes the preview beneath it. Several pictures get no preview, as `own` belongs to the first
  // alone.
  const tile = (one: Media) => (
    <MediaTile
      media={one}
      preview={one.url === own || media.length > 1 ? undefined : own}
      onClick={() => onOpenMedia?.(one, message)}
      className="size-full"
    />
  )
  // There is at least one picture from here on, which `media[0]!` relies on.
  return (
    <>
      <div
        className={`relative -mx-12 -my-6 w-208 overflow-hidden rounded-16 ${isFromUser(message) ? 'aspect-square' : 'aspect-3/4'}`}
      >
        {media.length > 1 ? <Carousel media={media} tile={tile} /> : tile(media[0]!)}
        {sent !== undefined && <Progress part={sent} />}
      </div>
      {caption && (
        <div className="w-184 pt-14">
          <ActionText text={caption} actionClassName={isFromUser(message) ? 'text-white/80' : undefined} />
        </div>
      )}
    </>
  )
})

/** Several pictures side by side, one visible at a time. */
const Carousel = ({ media, tile }: { media: readonly Media[]; tile: (one: Media) => ReactNode }) => {
  // The index of the picture nearest to view, taken from the scroll position. In a frame 200 wide,
  // scrolling to 300 gives 1.5, rounded to 2, so the label shows 3.
  const [shown, show] = useState(0)
  return (
    <>
      <div
        onScroll={({ currentTarget: { scrollLeft, clientWidth } }) => show(Math.round(scrollLeft / clientWidth))}
        className="flex size-full snap-x snap-mandatory overflow-x-auto overscroll-x-contain"
      >
        {media.map((one, i) => (
          <div key={i} className="size-full shrink-0 snap-center snap-always">
            {tile(one)}
          </div>
        ))}
      </div>
      <span className="pointer-events-none absolute right-8 bottom-8 flex items-center gap-4 rounded-full bg-black/50 px-8 py-3 text-12">
        <Icon name="image" size={12} />
        {shown + 1}/{media.length}
      </span>
    </>
  )
}

/** What is soon done shows no sign of it. */
const Progress = observer(({ part }: { part: number }) => (
  <span
    role="progressbar"
    aria-label={t('loading')}
    aria-valuenow={Math.round(part * 100)}
    className="absolute inset-x-16 bottom-16 h-4 overflow-hidden rounded-full bg-black/50 [animation:appear_200ms_500ms_backwards]"
  >
    <i className="block h-full rounded-full bg-white transition-[width]" style={{ width: `${part * 100}%` }} />
  </span>
))
