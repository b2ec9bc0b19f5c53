import { t } from '../../../i18n'
import type { Media } from '../../../models'
import { MediaTile, Sheet, showAppBottomSheet } from '../../../ui'

/** Lets the user choose one of their films of a character, to be seen by everybody. */
export const askForFilm = <T extends Media>(films: readonly T[]): Promise<T | undefined> =>
  showAppBottomSheet<T>('SelectVideo', close => (
    <Sheet title={t('selectVideo')} close={close}>
      <p className="pb-16 text-14 whitespace-pre-line text-white/64">{t('addVideoToMoment')}</p>
      <ul className="grid grid-cols-3 gap-8">
        {films.map(film => (
          <li key={film.url} className="aspect-3/4 overflow-hidden rounded-12 bg-white/5">
            <MediaTile media={film} onClick={() => close(film)} className="size-full" />
          </li>
        ))}
      </ul>
    </Sheet>
  ))
