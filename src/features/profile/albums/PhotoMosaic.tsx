/*
 * Shows the first photos and moments of an album as a grid of at most six tiles, under a heading
 * that opens the whole album. Until the list has items, a shimmer or a way to retry stands in the
 * same section. For the creator, a tile for uploading takes a place that is left over, and spanOf
 * sizes the tiles so that the rows have no gaps.
 */
import { observer } from 'mobx-react-lite'
import type { PropsWithChildren } from 'react'
import { t } from '../../../i18n'
import { Icon, MediaTile } from '../../../ui'
import { FailedPart } from '../FailedPart'
import { mediaOf, type PhotoAlbum } from './PhotoAlbum'

/** A large picture, two beside it, and a row below. */
const mostTiles = 6

interface Props {
  album: PhotoAlbum
  /** The page scrolls to it. */
  isGoal: boolean
}

/** The beginning of an album. */
export const PhotoMosaic = observer((props: Props) => {
  const { list } = props.album
  if (list.items.length > 0) return <Photos {...props} />
  return (
    <Section {...props}>
      {list.failure ? <FailedPart onRetry={() => list.loadNext()} /> : <i className="block h-306 rounded-16 shimmer" />}
    </Section>
  )
})

const Photos = observer(({ album, isGoal }: Props) => {
  const { moments, list, isOwn } = album
  // The cover is above already.
  const photos = list.items.filter(photo => photo.url !== album.cover)
  // Moments come last but have their places reserved: with 10 photos and 2 moments, 4 photos are
  // followed by both moments.
  const shown = [...photos.slice(0, mostTiles - moments.length), ...moments].slice(0, mostTiles)
  // A next of null means that no page is left. If there is more than is shown, the sixth tile is
  // covered by the button for the whole album.
  const isWhole = list.next === null && shown.length === photos.length + moments.length
  const canAdd = isOwn && shown.length < mostTiles
  const count = shown.length + Number(canAdd)
  // Only an album of somebody else can end up here, since an empty one of the user's own still has
  // the upload tile.
  if (!count) return null
  return (
    <Section album={album} isGoal={isGoal}>
      <ul className="grid auto-rows-152 grid-cols-3 gap-2 overflow-hidden rounded-16">
        {shown.map((media, i) => (
          <li key={media.url} className={`relative ${spanOf(i, count)}`}>
            <MediaTile media={mediaOf(media)} onClick={() => album.openPhoto(mediaOf(media))} className="size-full" />
            {i === mostTiles - 1 && !isWhole && (
              <button
                type="button"
                onClick={album.openPage}
                className="absolute inset-0 bg-black/50 text-14 font-medium"
              >
                {t('seeAll')}
              </button>
            )}
          </li>
        ))}
        {canAdd && (
          <li className={spanOf(count - 1, count)}>
            <button
              type="button"
              onClick={album.openPage}
              className="flex size-full flex-col items-center justify-center gap-8 bg-white/5 text-12 text-white/64"
            >
              <Icon name="image-plus" size={28} />
              {t('uploadPhoto')}
            </button>
          </li>
        )}
      </ul>
    </Section>
  )
})

const Section = observer(({ album, isGoal, children }: PropsWithChildren<Props>) => (
  <section ref={isGoal ? scrollTo : undefined} className="[animation:appear_300ms_var(--ease-out)]">
    <button
      type="button"
      onClick={album.openPage}
      className="flex w-full items-center pb-12 text-left transition active:scale-96"
    >
      <h2 className="flex-1 text-16 font-medium">{t('photos')}</h2>
      <Icon name="chevron-right" size={20} className="text-white/64" />
    </button>
    {children}
  </section>
))

/** The first one is large, and the last one fills its row. */
function spanOf(i: number, count: number): string {
  if (i === 0 && count > 2) return 'col-span-2 row-span-2'
  if (i < count - 1) return ''
  // The large tile takes 4 cells of a grid with 3 columns, so the rest of count % 3 tells what the
  // last one must fill. With 5 tiles, 4 + 3 + 2 cells make three rows; with 4, it is 4 + 2 + 3;
  // with 3 or 6, a single cell is enough.
  return { 1: 'col-span-3', 2: 'col-span-2' }[count > 2 ? count % 3 : count] ?? ''
}

/**
 * Stays outside the component because React calls a ref again when the function is a new one, and
 * the page would then scroll at each render.
 */
const scrollTo = (section: HTMLElement | null) => section?.scrollIntoView({ behavior: 'smooth', block: 'center' })
