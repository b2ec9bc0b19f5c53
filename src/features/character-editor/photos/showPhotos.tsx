import { observer } from 'mobx-react-lite'
import { t } from '../../../i18n'
import { Picture } from '../../../media'
import { Button, Icon, ProgressBar, Sheet, showAppBottomSheet } from '../../../ui'
import type { CharacterForm } from '../CharacterForm'
import type { CharacterPhotos } from './CharacterPhotos'

/** Shows the drawn pictures, of which the user chooses one. */
export const showPhotos = (photos: CharacterPhotos, form: CharacterForm) =>
  showAppBottomSheet('SelectPhotoBottomSheet', close => (
    <Sheet title={t('selectYourImage')} close={close}>
      <Photos photos={photos} form={form} close={close} />
    </Sheet>
  ))

/** Until the service tells how many there are. */
const unknown = Array.from({ length: 4 }, () => ({ url: '', thumbnailUrl: '' }))

interface Props {
  photos: CharacterPhotos
  form: CharacterForm
  close: () => void
}

const Photos = observer(({ photos, form, close }: Props) => {
  const { task, isDrawing } = photos
  const { backgroundUrl } = form.bot
  const pictures = task?.results.length ? task.results : unknown
  return (
    <>
      <div className="grid grid-cols-2 gap-8">
        {pictures.map(({ url, thumbnailUrl }, i) => (
          <button
            key={i}
            type="button"
            aria-label={`${t('photo')} ${i + 1}`}
            aria-pressed={url !== '' && url === backgroundUrl}
            disabled={!url}
            onClick={() => photos.choose(url)}
            className="relative aspect-3/4 overflow-hidden rounded-16 bg-white/5 transition active:scale-96"
          >
            {thumbnailUrl || url ? (
              <Picture src={thumbnailUrl || url} className="object-cover object-top" />
            ) : (
              <i className="shimmer block size-full" />
            )}
            {url !== '' && url === backgroundUrl && (
              <span className="absolute inset-0 flex justify-end rounded-16 p-8 edge-bright">
                <Icon name="circle-check" stroke={2} className="fill-accent" />
              </span>
            )}
          </button>
        ))}
      </div>
      {isDrawing && <ProgressBar progress={task?.progress ?? 0} className="mt-16" />}
      <Button disabled={!backgroundUrl} onClick={() => close()} className="mt-24 w-full">
        {t('done')}
      </Button>
    </>
  )
})
