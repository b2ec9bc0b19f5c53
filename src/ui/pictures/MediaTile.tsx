import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { rich, t } from '../../i18n'
import { freeUnlocks, Picture, unlockedMedia, unlockPrice } from '../../media'
import type { Media } from '../../models'
import { Dots } from '../Dots'
import { Icon } from '../Icon'

interface Props {
  media: Media
  /** Shown until the picture has loaded. */
  preview?: string
  onClick: () => unknown
  /** It is the one chosen of several. */
  chosen?: boolean
  /** Gives the tile its size. */
  className: string
  /** Placed over the picture. */
  children?: ReactNode
}

/** A picture or video that opens on a tap. While it is locked, it is blurred and shows its price. */
export const MediaTile = observer(({ media, preview, onClick, chosen, className, children }: Props) => {
  const { url, thumbnailUrl, blurUrl, isVideo, isComic } = media
  const isLocked = unlockedMedia().isLocked(media)
  return (
    <button
      type="button"
      aria-label={t(isVideo ? 'video' : 'photo')}
      aria-pressed={chosen}
      onClick={() => void onClick()}
      className={`relative block bg-black/32 ${isLocked ? '@container overflow-clip' : ''} ${className}`}
    >
      {isLocked ? (
        <Picture key="blurred" src={blurUrl} className="scale-125 object-cover blur-lg" />
      ) : (
        <Picture
          key="clear"
          src={thumbnailUrl || (isVideo ? '' : url)}
          preview={preview}
          // Comics begin at the top left. Otherwise, faces are in the upper half.
          className={`object-cover ${isComic ? 'bg-[0_0] object-[0_0]' : 'bg-[50%_35%] object-[50%_35%]'}`}
        />
      )}
      {isLocked && <MediaLockedView media={media} />}
      {isVideo && !isLocked && (
        <span className="glass absolute top-1/2 left-1/2 flex size-48 -translate-1/2 items-center justify-center rounded-full">
          <Icon name="play" size={20} fill />
        </span>
      )}
      {children}
    </button>
  )
})

/** What it takes to see it. */
const MediaLockedView = observer(({ media }: { media: Media }) => {
  if (unlockedMedia().isUnlocking(media)) return <Dots className="absolute inset-0" />
  const price = unlockPrice(media)
  const free = freeUnlocks(media)
  return (
    <span className="absolute inset-0 flex flex-col items-center justify-center gap-8 bg-black/20 px-8 text-center">
      <b className="flex h-32 items-center gap-6 rounded-full bg-black/50 px-12 text-14 font-medium">
        <Icon name={price ? 'gem' : 'lock'} size={16} stroke={2} className={price ? 'text-bright' : ''} />
        {price || t('unlock')}
      </b>
      <span className="hidden text-12 text-white/80 text-shadow-photo @min-[10rem]:block">
        {price || free === Number.POSITIVE_INFINITY
          ? t(media.isVideo ? 'tapToSeeVideo' : 'tapToSeeImage')
          : rich('freeTimesLeftToday', free, today => today)}
      </span>
    </span>
  )
})
