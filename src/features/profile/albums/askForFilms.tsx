/*
 * Opens a sheet in which several films can be marked, and resolves with the marked ones. Films
 * keeps the choice in its own state and hands it over through onDone, which is the sheet's close
 * function, so nothing is passed on before the button is tapped.
 */
import { useState } from 'react'
import { t } from '../../../i18n'
import type { Media } from '../../../models'
import { Button, Icon, MediaTile, Sheet, showAppBottomSheet, toast } from '../../../ui'

/**
 * The warning's text names the same limit in words, so both have to change together.
 */
const mostAtOnce = 10

interface Props<T> {
  films: readonly T[]
  /**
   * Gets at least one film, as the button is disabled while none is chosen.
   */
  onDone: (chosen: readonly T[]) => void
}

/** Lets the user choose some of their films of a character, to be seen by everybody. */
export const askForFilms = <T extends Media>(films: readonly T[]): Promise<readonly T[] | undefined> =>
  showAppBottomSheet<readonly T[]>('SelectVideo', close => (
    <Sheet title={t('selectVideo')} close={close}>
      <Films films={films} onDone={close} />
    </Sheet>
  ))

function Films<T extends Media>({ films, onDone }: Props<T>) {
  const [chosen, setChosen] = useState<readonly T[]>([])
  const toggle = (film: T) => {
    // Films are compared by identity and kept in the order of the taps. Taking one away is tried
    // first, so it still works when ten are chosen; an eleventh only brings the warning.
    if (chosen.includes(film)) setChosen(chosen.filter(other => other !== film))
    else if (chosen.length < mostAtOnce) setChosen([...chosen, film])
    else toast.warn(t('youCanSelect', t('upToTenVideos')))
  }
  return (
    <>
      <p className="pb-16 text-14 whitespace-pre-line text-white/64">{t('addVideoToMoment')}</p>
      <ul className="grid grid-cols-3 gap-8">
        {films.map(film => {
          const isChosen = chosen.includes(film)
          return (
            <li key={film.url} className="aspect-3/4 overflow-hidden rounded-12 bg-white/5">
              <MediaTile media={film} chosen={isChosen} onClick={() => toggle(film)} className="size-full">
                {isChosen && (
                  <span className="absolute inset-0 rounded-12 bg-accent/20 edge-bright">
                    <i className="absolute top-8 right-8 flex size-24 items-center justify-center rounded-full bg-accent">
                      <Icon name="check" size={16} stroke={2.5} />
                    </i>
                  </span>
                )}
              </MediaTile>
            </li>
          )
        })}
      </ul>
      <Button disabled={!chosen.length} onClick={() => onDone(chosen)} className="sticky bottom-0 mt-24 w-full">
        {t('addToMoment')}
      </Button>
    </>
  )
}
