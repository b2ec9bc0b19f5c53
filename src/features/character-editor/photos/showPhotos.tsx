/*
 * Opens a bottom sheet with the pictures of the current drawing task. A tap on a picture goes to
 * `photos.choose`, and the mark of the chosen one is read back from the form's `backgroundUrl`.
 * Keeping a picture in the album is a separate action, offered only if there is an album.
 */
import { observer } from 'mobx-react-lite'
import { DrawnPictures } from '../../../generation'
import { t } from '../../../i18n'
import { Button, Icon, Sheet, showAppBottomSheet } from '../../../ui'
import type { CharacterForm } from '../CharacterForm'
import type { CharacterPhotos } from './CharacterPhotos'

/** Shows the drawn pictures, of which the user chooses one. */
export const showPhotos = (photos: CharacterPhotos, form: CharacterForm) =>
  showAppBottomSheet('SelectPhotoBottomSheet', close => (
    <Sheet title={t('selectYourImage')} close={close}>
      <Photos photos={photos} form={form} close={close} />
    </Sheet>
  ))

interface Props {
  photos: CharacterPhotos
  form: CharacterForm
  close: () => void
}

/**
 * Reads the task and the background inside an observer, so the open sheet follows their changes.
 */
const Photos = observer(({ photos, form, close }: Props) => {
  // With a task, the button waits for a background; without one, it is enabled at once.
  const { task } = photos
  const { backgroundUrl } = form.bot
  return (
    <>
      <DrawnPictures task={task} chosen={[backgroundUrl]} onChoose={photos.choose}>
        {url => photos.hasAlbum && <KeepButton photos={photos} url={url} />}
      </DrawnPictures>
      <Button disabled={task !== undefined && !backgroundUrl} onClick={() => close()} className="mt-24 w-full">
        {t('done')}
      </Button>
    </>
  )
})

/**
 * The click calls `photos.keep` whether or not the picture is kept already.
 */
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
