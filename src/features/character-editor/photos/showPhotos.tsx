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

/** The places of those that the service hasn't begun yet. */
const expected = Array.from({ length: 4 }, () => ({ url: '', thumbnailUrl: '' }))

interface Props {
  photos: CharacterPhotos
  form: CharacterForm
  close: () => void
}

const Photos = observer(({ photos, form, close }: Props) => {
  const { task, isDrawing } = photos
  const { backgroundUrl } = form.bot
  const begun = task?.results ?? []
  const pictures = isDrawing ? [...begun, ...expected.slice(begun.length)] : begun
  return (
    <>
      <div className="grid grid-cols-2 gap-8">
        {pictures.map(({ url, thumbnailUrl }, i) => (
          <div key={i} className="relative">
            <button
              type="button"
              aria-label={`${t('photo')} ${i + 1}`}
              aria-pressed={url !== '' && url === backgroundUrl}
              disabled={!url}
              onClick={() => photos.choose(url)}
              className="relative block aspect-3/4 max-h-[28dvh] w-full overflow-hidden rounded-16 bg-white/5 transition active:scale-96"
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
            {photos.hasAlbum && url !== '' && url !== backgroundUrl && <KeepButton photos={photos} url={url} />}
          </div>
        ))}
      </div>
      {isDrawing && <ProgressBar progress={task?.progress ?? 0} className="mt-16" />}
      <Button disabled={task !== undefined && !backgroundUrl} onClick={() => close()} className="mt-24 w-full">
        {t('done')}
      </Button>
    </>
  )
})

const KeepButton = observer(({ photos, url }: { photos: CharacterPhotos; url: string }) => {
  const isKept = photos.kept.includes(url)
  return (
    <button
      type="button"
      aria-label={t('addToProfileAlbum')}
      aria-pressed={isKept}
      onClick={() => photos.keep(url)}
      className={`tap absolute right-8 bottom-8 flex h-28 items-center gap-4 rounded-full px-10 text-12 font-medium transition active:scale-96 ${isKept ? 'bg-accent' : 'bg-black/50'}`}
    >
      <Icon name={isKept ? 'check' : 'plus'} size={14} stroke={2} />
      {t('album')}
    </button>
  )
})
