/*
 * Lets the user decide where the character's picture comes from, and then handle a picture of
 * their own: bring it, crop the face, or go back to one from the album. The components hold no
 * state; they read the form and `photos`, call methods there, and are drawn again when the
 * observed values change. Drawing stays within reach, through a link and, while there is a task,
 * through its card.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { t } from '../../../i18n'
import { Picture } from '../../../media'
import { Avatar, Button, Icon } from '../../../ui'
import type { CreateBotLogic } from '../CreateBotLogic'
import type { CharacterPhotos } from './CharacterPhotos'
import { PhotoCard } from './PhotoCard'

/** Asks whether a picture shall be drawn. */
export const PictureChoiceStep = ({ logic }: { logic: CreateBotLogic }) => {
  // Only the click handlers use this, so nothing shown here depends on observed values, and the
  // component needs no `observer`.
  const { photos } = logic
  const draw = () => {
    // Both choices lead to the same step, and `isUploading`, which is set before it is shown,
    // tells them apart. This one clears it and may also bring up the guide.
    photos.describe()
    logic.show('generatePhoto')
  }
  const bring = () => {
    // Only switches the mode. No picture is asked for until the user taps the frame in the next
    // step.
    photos.upload(true)
    logic.show('generatePhoto')
  }
  return (
    <div className="flex flex-col gap-16 pt-40 text-center">
      <p className="pb-24 text-14 text-white/64">{t('createCharactersHere')}</p>
      <Button icon="sparkles" onClick={draw}>
        {t('generateAiPhotoLower')}
      </Button>
      <span className="text-12 text-white/64">{t('or')}</span>
      <Button kind="quiet" icon="image-plus" onClick={bring}>
        {t('uploadPhoto')}
      </Button>
    </div>
  )
}

/** The user's own picture, and the face in it. */
export const OwnPictureStep = observer(({ logic }: { logic: CreateBotLogic }) => {
  // Without `canUpload` the frame is disabled and the rules for uploads are hidden, but cropping,
  // the album and drawing remain available.
  const { photos, form, canUpload } = logic
  // The two can differ in time: `take` sets the picture at once and empties `avatarUrl` until the
  // face is found. The round crop button disappears meanwhile, and stays away if no face is found.
  const { backgroundUrl, avatarUrl } = form.bot
  return (
    <div className="flex flex-col items-center gap-24">
      <div className="relative">
        <button
          type="button"
          aria-label={t('uploadPhoto')}
          disabled={!canUpload}
          onClick={photos.bring}
          className="flex h-360 w-200 flex-col items-center justify-center gap-12 overflow-hidden rounded-20 bg-white/5 text-14 text-white/64 transition active:scale-96"
        >
          {backgroundUrl ? (
            <Picture src={backgroundUrl} />
          ) : (
            <>
              <Icon name="image-plus" size={32} />
              {t('uploadPhoto')}
            </>
          )}
        </button>
        {avatarUrl && (
          <button
            type="button"
            aria-label={t('cropFaceForAvatar')}
            onClick={photos.cropFace}
            className="absolute -right-40 -bottom-12 rounded-full border-4 border-page transition active:scale-96"
          >
            <Avatar src={avatarUrl} size={88} />
          </button>
        )}
      </div>
      {canUpload && <p className="text-center text-12 text-white/50">{t('imageUploadRules')}</p>}
      {!logic.isNew && <Album photos={photos} chosen={backgroundUrl} />}
      {photos.task && <PhotoCard photos={photos} form={form} />}
      <button
        type="button"
        onClick={photos.describe}
        className="tap relative flex items-center gap-6 text-14 text-white/80"
      >
        <Icon name="sparkles" size={16} />
        {t('generateAiPhotoLower')}
      </button>
    </div>
  )
})

/** The photos that the character already has, to choose from. */
const Album = observer(({ photos, chosen }: { photos: CharacterPhotos; chosen: string }) => {
  // Taking the methods out of the object works because `CharacterPhotos` binds them.
  const { album, loadAlbum, choose } = photos
  // `void` keeps the promise from being returned, as React expects an effect to return a cleanup
  // function or nothing. The bound method stays the same between renders, so drawing the component
  // again doesn't load the album again.
  useEffect(() => void loadAlbum(), [loadAlbum])
  // Must come after the effect, because the album is empty at first and returning earlier would
  // break the order of hooks. An album of [a] with `a` chosen offers no alternative and is hidden.
  // Once the user has brought another picture, the same [a] is shown, so that they can return to
  // it.
  if (!album.some(({ url }) => url !== chosen)) return null
  return (
    <section className="w-full">
      <h2 className="pb-12 text-16 font-medium">{t('album')}</h2>
      <div className="-mx-16 flex gap-8 overflow-x-auto px-16">
        {album.map(({ url, thumbnailUrl }, i) => (
          <button
            key={url}
            type="button"
            aria-label={`${t('photo')} ${i + 1}`}
            aria-pressed={url === chosen}
            onClick={() => choose(url)}
            className="relative h-96 w-72 shrink-0 overflow-hidden rounded-12 bg-white/5 transition active:scale-96"
          >
            <Picture src={thumbnailUrl || url} className="object-cover object-top" />
            {url === chosen && <i className="absolute inset-0 rounded-12 edge-bright" />}
          </button>
        ))}
      </div>
    </section>
  )
})
