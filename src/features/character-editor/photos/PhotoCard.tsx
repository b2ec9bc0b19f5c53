/*
 * Sums up the state of the character's picture in one card that can be tapped: nothing yet, being
 * drawn, failed, or there. Picture, title and second line are worked out from the drawing task and
 * the form on each render, so the card keeps no state. A tap leads to the drawn pictures, or to
 * `onEmpty` when there are none to choose from.
 */
import { observer } from 'mobx-react-lite'
import { track } from '../../../common/track'
import { t } from '../../../i18n'
import { Picture } from '../../../media'
import { Dots, Icon, ProgressBar } from '../../../ui'
import type { CharacterForm } from '../CharacterForm'
import type { CharacterPhotos } from './CharacterPhotos'
import { showPhotos } from './showPhotos'

interface Props {
  photos: CharacterPhotos
  form: CharacterForm
  /** There is nothing to choose from yet. */
  onEmpty?: () => unknown
}

/** The character's picture, or how far it is. */
export const PhotoCard = observer(({ photos, form, onEmpty }: Props) => {
  const { task, isDrawing, drawn, hasFailed } = photos
  const { backgroundUrl } = form.bot
  // The chosen picture comes first, then the first result with an address of either kind. If the
  // first result has none and the second only a thumbnail, that thumbnail is shown while the rest
  // is being drawn. After a failure the results are passed over, and the empty string leads to the
  // icon.
  const preview =
    backgroundUrl ||
    (!hasFailed && task?.results.map(({ url, thumbnailUrl }) => url || thumbnailUrl).find(Boolean)) ||
    ''
  // Drawing is checked first, so a new attempt shows as such even when a picture is already
  // chosen.
  const title = isDrawing
    ? 'generating'
    : backgroundUrl
      ? 'charactersPicture'
      : hasFailed
        ? 'imageGenerationFailed'
        : 'addNow'
  const choose = () => {
    // Without a task there is nothing to open, so the tap does what `onEmpty` says, or nothing.
    // After a failure `onEmpty` takes precedence if given; otherwise the pictures page still
    // opens.
    if (!task || (hasFailed && onEmpty)) return onEmpty?.()
    track('ProfileLoadingView', { status: isDrawing ? 'loading' : 'generated' })
    return showPhotos(photos, form)
  }
  return (
    <button
      type="button"
      onClick={choose}
      className="flex w-full items-center gap-16 rounded-16 bg-white/5 p-8 pr-16 text-left transition active:scale-96"
    >
      <span className="flex h-96 w-72 shrink-0 items-center justify-center overflow-hidden rounded-12 bg-white/5 text-white/50">
        {preview ? (
          <Picture src={preview} className="object-cover object-top" />
        ) : isDrawing ? (
          <Dots />
        ) : (
          <Icon name="image-plus" />
        )}
      </span>
      <span className="min-w-0 flex-1">
        <span className="block text-16 font-medium">{t(title)}</span>
        {isDrawing ? (
          <span className="flex items-center gap-12 pt-4 text-12 text-white/64 tabular-nums">
            <ProgressBar progress={task?.progress ?? 0} className="flex-1" />
            {Math.floor(100 * (task?.progress ?? 0))}%
          </span>
        ) : (
          <span className="block text-14 text-white/64">
            {drawn.length > 1 ? t('selectYourImage') : t(backgroundUrl ? 'edit' : 'addProfileImage')}
          </span>
        )}
      </span>
      <Icon name="chevron-right" size={20} className="text-white/50" />
    </button>
  )
})
