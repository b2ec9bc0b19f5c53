/*
 * Shows the start of an album as a sideways row of at most twelve tiles, moments before photos. A
 * tap on a tile opens that picture through the album, while the heading and the creator's last
 * tile both open the album's page. Visitors see nothing at all, not even the heading, as long as
 * there is nothing to show.
 */
import { observer } from 'mobx-react-lite'
import { t } from '../../../i18n'
import { Picture } from '../../../media'
import type { MediaContentModel } from '../../../models'
import { Icon } from '../../../ui'
import type { PhotoAlbum } from './PhotoAlbum'

/** The most pictures in the strip. */
const most = 12

interface Props {
  album: PhotoAlbum
  /** The page scrolls to it. */
  isGoal: boolean
}

/** The beginning of an album, in a row that scrolls sideways. */
export const PhotoStrip = observer(({ album, isGoal }: Props) => {
  const { moments, list } = album
  // The album keeps the main picture at the head of its list, so slice(1) leaves it out, and an
  // empty list simply gives nothing. With 3 moments and 20 items, the 3 moments are followed by
  // the first 9 of the other 19.
  const shown = [...moments, ...list.items.slice(1)].slice(0, most)
  if (!shown.length && !album.isOwn) return null
  return (
    <section ref={isGoal ? scrollTo : undefined} className="[animation:appear_300ms_var(--ease-out)]">
      <button
        type="button"
        onClick={album.openPage}
        className="flex w-full items-center pb-12 text-left transition active:scale-96"
      >
        <h2 className="flex-1 text-16 font-medium">{t('photos')}</h2>
        <Icon name="chevron-right" size={20} className="text-white/64" />
      </button>
      <ul className="-mx-16 flex gap-8 overflow-x-auto overscroll-x-contain px-16">
        {shown.map(media => (
          <li key={media.url} className="shrink-0">
            <Tile media={media} onClick={() => album.openPhoto(media)} />
          </li>
        ))}
        {album.isOwn && (
          <li className="shrink-0">
            <button
              type="button"
              aria-label={t('add')}
              onClick={album.openPage}
              className="flex h-160 w-120 items-center justify-center rounded-16 bg-white/5 text-white/64 transition active:scale-96"
            >
              <Icon name="image-plus" size={28} />
            </button>
          </li>
        )}
      </ul>
    </section>
  )
})

/**
 * React calls this when the section is attached, which may be later than the first render if the
 * strip was empty, and with null when it goes. Being one fixed function, it doesn't scroll again
 * at later renders.
 */
const scrollTo = (section: HTMLElement | null) => section?.scrollIntoView({ behavior: 'smooth', block: 'center' })

interface TileProps {
  media: MediaContentModel
  onClick: () => unknown
}

/**
 * Falls back to the full picture where there is no thumbnail. isMoment decides both the spoken
 * label and the play sign.
 */
const Tile = ({ media: { thumbnailUrl, url, isMoment }, onClick }: TileProps) => (
  <button
    type="button"
    aria-label={t(isMoment ? 'video' : 'photo')}
    onClick={() => void onClick()}
    className="relative block h-160 w-120 overflow-hidden rounded-16 bg-white/5 transition active:scale-96"
  >
    <Picture src={thumbnailUrl || url} className="object-cover object-top" />
    {isMoment && (
      <span className="glass absolute right-8 bottom-8 flex size-32 items-center justify-center rounded-full">
        <Icon name="play" size={14} fill />
      </span>
    )}
  </button>
)
