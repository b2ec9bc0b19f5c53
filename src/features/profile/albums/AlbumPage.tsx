/*
 * Shows a character's album from top to bottom: uploads under way, moments, the sortable photos,
 * and what the user has had made. AlbumLogic joins the album with MadePictures, and the sections
 * take from it what they need. Owners also get controls to add, move and delete. A new order of
 * the photos stays pending until it is saved or cancelled in the bottom bar.
 */
import { observer } from 'mobx-react-lite'
import { memo } from 'react'
import { t, translated } from '../../../i18n'
import { Picture } from '../../../media'
import { displayName, type MediaContentModel } from '../../../models'
import { page } from '../../../navigation'
import {
  Button,
  CustomPagedSortableView,
  Dots,
  Icon,
  IconButton,
  type IconName,
  MediaTile,
  NotApproved,
  Screen,
  toast,
} from '../../../ui'
import { FailedPart } from '../FailedPart'
import { AlbumLogic } from './AlbumLogic'
import { albumUploads } from './AlbumUploads'
import { mediaOf, type PhotoAlbum } from './PhotoAlbum'

type Props = { album: PhotoAlbum }

/**
 * The bottom bar stays up for as long as isMoved holds, and during that time AlbumLogic asks
 * before the page is left. Methods of the album and the logic are passed without their object
 * here, so they must stay bound. Owners of an empty album get a large add button in addition to
 * the icon at the top.
 */
export default page(AlbumLogic, ({ logic, logic: { album, refresh } }) => (
  <Screen
    title={t('albumOf', displayName(album.bot))}
    actions={album.isOwn && <IconButton name="image-plus" label={t('add')} onClick={album.add} />}
    bottom={
      album.isMoved && (
        <>
          <Button kind="quiet" onClick={album.cancelOrder}>
            {t('cancel')}
          </Button>
          <Button onClick={album.saveOrder}>{t('save')}</Button>
        </>
      )
    }
    onRefresh={refresh}
    className=""
  >
    <Uploads album={album} />
    <Moments logic={logic} />
    <Grid album={album} />
    <MadeForUser logic={logic} />
    {album.isOwn && album.isEmpty && (
      <Button kind="quiet" icon="image-plus" onClick={album.add} className="mx-auto mt-40">
        {t('add')}
      </Button>
    )}
  </Screen>
))

/** Photos that are on their way, or didn't arrive. */
const Uploads = observer(({ album: { uploads } }: Props) => (
  <ul className="flex gap-8 overflow-x-auto px-16 not-empty:pb-12">
    {uploads.map(upload => (
      <li key={upload.id} className="relative h-120 w-90 shrink-0 overflow-hidden rounded-12 bg-white/5">
        <Picture src={upload.picture} />
        {upload.failure ? (
          <>
            <button
              type="button"
              aria-label={t('retry')}
              onClick={() => albumUploads().retry(upload)}
              className="absolute inset-0 flex flex-col items-center justify-end gap-8 bg-black/60 p-6 text-12 leading-tight"
            >
              <Icon name="refresh-cw" />
              <span className="line-clamp-3">{translated(upload.failure)}</span>
            </button>
            <Corner icon="x" label={t('delete')} onClick={() => albumUploads().remove(upload)} />
          </>
        ) : (
          <Dots className="absolute inset-0 bg-black/50" />
        )}
      </li>
    ))}
  </ul>
))

/** Short films, side by side above the photos. Creators add some of those that they have had made. */
const Moments = observer(({ logic: { album, others, addMoments } }: { logic: AlbumLogic }) => (
  <ul className="flex gap-2 overflow-x-auto not-empty:pb-2">
    {album.moments.map(moment => (
      <li key={moment.url} className="relative h-208 min-w-[calc((100%-0.25rem)/3)] flex-1">
        <MediaTile media={mediaOf(moment)} onClick={() => album.openPhoto(mediaOf(moment))} className="size-full" />
        {album.isOwn && <Corner icon="trash-2" label={t('delete')} onClick={() => album.removeMoment(moment)} />}
      </li>
    ))}
    {album.isOwn && others.some(({ isVideo }) => isVideo) && (
      <li className="h-208 w-1/3 shrink-0">
        <button
          type="button"
          onClick={addMoments}
          className="flex size-full flex-col items-center justify-center gap-8 bg-white/5 text-12 text-white/64"
        >
          <Icon name="plus" size={22} />
          {t('addToMoment')}
        </button>
      </li>
    )}
  </ul>
))

/**
 * Not limited to the album's owner. The section disappears only if there is nothing to show and
 * the last load succeeded. After a failed reload, the retry panel stands above the pictures found
 * earlier, because MadePictures keeps those. The grid has just the others, which are in neither
 * the album nor the moments, while made.open lets the user page through all that were made.
 */
const MadeForUser = observer(({ logic: { made, others } }: { logic: AlbumLogic }) =>
  others.length === 0 && !made.hasFailed ? null : (
    <section>
      <h2 className="px-16 pt-24 pb-12 text-16 font-medium">{t('recentGenerationPhotos')}</h2>
      {made.hasFailed && (
        <div className="px-16 pb-12">
          <FailedPart onRetry={made.load} />
        </div>
      )}
      <ul className="grid grid-cols-3 gap-2">
        {others.map(one => (
          <li key={one.url} className="relative aspect-3/4 bg-white/5">
            <MediaTile media={one} onClick={() => made.open(one)} className="size-full" />
            <Corner icon="trash-2" label={t('delete')} onClick={() => made.remove(one)} />
          </li>
        ))}
      </ul>
    </section>
  ),
)

/** Isn't rendered again while photos are being moved. */
const Grid = memo(({ album }: Props) => (
  <CustomPagedSortableView
    list={album.list}
    columns={3}
    cellClass="aspect-3/4"
    onMove={album.isOwn ? album.move : undefined}
    canMove={album.canMove}
    onMoveRefused={() => toast.warn(t('firstBackgroundFixed'))}
    show={photo => <Photo album={album} photo={photo} />}
  />
))

/**
 * Has to be an observer itself, because the memo around Grid keeps the grid from rendering again
 * when the album changes. The button for options is left out on the main photo and, while a new
 * order is pending, on the rest too. It comes back once isMoved is false.
 */
const Photo = observer(({ album, photo }: Props & { photo: MediaContentModel }) => (
  <div className="relative size-full bg-white/5">
    <MediaTile media={mediaOf(photo)} onClick={() => album.openPhoto(mediaOf(photo))} className="size-full" />
    {album.isRefused(photo) && <NotApproved />}
    {album.isOwn && !album.isMoved && !album.isMain(photo) && (
      <Corner icon="ellipsis" label={t('more')} onClick={() => album.showOptions(photo)} />
    )}
  </div>
))

interface CornerProps {
  icon: IconName
  /**
   * Read out by screen readers, as the button shows only an icon.
   */
  label: string
  /**
   * Called without the click event. What it returns, such as a promise, is dropped.
   */
  onClick: () => unknown
}

/**
 * Placed at the top right of the nearest positioned ancestor, so a container that uses it needs
 * the class relative. It must come after the tile or overlay and beside it, not inside: this way
 * it lies above a full-size overlay, and a tap on it doesn't also trigger the button underneath.
 * It is hidden while an ancestor has the data-sorting attribute.
 */
const Corner = ({ icon, label, onClick }: CornerProps) => (
  <button
    type="button"
    aria-label={label}
    onClick={() => void onClick()}
    className="tap absolute top-6 right-6 flex size-24 items-center justify-center rounded-full bg-black/50 transition active:scale-96 in-data-sorting:hidden"
  >
    <Icon name={icon} size={14} stroke={2.5} />
  </button>
)
