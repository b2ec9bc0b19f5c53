/*
 * Gathers a character's selfies and photos, drops those still locked for the user, and shows the
 * rest as tiles behind one for uploading. The sheet closes with an address, or with an empty text
 * that stands for uploading and leads to `askForPicture`. The two requests run side by side under
 * `busy`, and both get the `gone` signal.
 */
import { firstPhotos, selfiesOf } from '../characters'
import { t } from '../i18n'
import { Picture, unlockedMedia } from '../media'
import { pictureAt, type UserModel } from '../models'
import { askForPicture, busy, Icon, Sheet, showAppBottomSheet } from '../ui'

/**
 * Asked of `firstPhotos` only; the selfies aren't cut to it here.
 */
const mostPhotos = 30
const tile = 'relative aspect-3/4 w-full overflow-hidden rounded-12 bg-white/5 transition active:scale-96'

/** Lets the user choose a picture of a character from their album, or bring one. Returns its address. */
export async function askForPictureOf({ userId: botId }: UserModel, gone: AbortSignal): Promise<string | undefined> {
  const [selfies, photos] = await busy(Promise.all([selfiesOf(botId, gone), firstPhotos(botId, mostPhotos, gone)]))
  const all = [...selfies.map(url => pictureAt(url)), ...photos.map(photo => ({ ...photo, isVideo: false }))]
  const open = all.filter(picture => !unlockedMedia().isLocked(picture))
  // With an album that is empty or wholly locked, the sheet would hold nothing but the upload
  // tile, so it is left out.
  if (!open.length) return askForPicture()
  const chosen = await showAppBottomSheet<string>('SelectCharacterPhoto', close => (
    <Sheet title={t('whichPicture')} close={close}>
      <div className="grid grid-cols-3 gap-8">
        <button type="button" onClick={() => close('')} className={`${tile} text-12 text-white/80`}>
          <span className="flex flex-col items-center gap-8">
            <Icon name="image-plus" />
            {t('uploadPhoto')}
          </span>
        </button>
        {open.map(({ url, thumbnailUrl }, i) => (
          <button
            key={url}
            type="button"
            aria-label={`${t('photo')} ${i + 1}`}
            onClick={() => close(url)}
            className={tile}
          >
            <Picture src={thumbnailUrl || url} className="object-cover object-top" />
          </button>
        ))}
      </div>
    </Sheet>
  ))
  // Has to be compared with the empty text exactly: a check for any falsy value would also open
  // the upload when the sheet gave `undefined`.
  return chosen === '' ? askForPicture() : chosen
}
