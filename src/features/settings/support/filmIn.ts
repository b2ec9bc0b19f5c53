import { mostOfFile } from '../../../contract'
import { t } from '../../../i18n'
import { toast } from '../../../ui'

/** In seconds. */
const longest = 120
/** In milliseconds. Phones that save power or data may not look into a film before it plays. */
const patience = 5000

/** Returns a local address at which a film can be seen, or undefined if the user has been told why it can't be sent. */
export async function filmIn(file: File): Promise<string | undefined> {
  const url = URL.createObjectURL(file)
  const isTooLong = (await secondsOf(url)) > longest
  if (!isTooLong && file.size <= mostOfFile) return url
  URL.revokeObjectURL(url)
  toast.error(isTooLong ? t('videoDurationExceeded', longest) : t('videoTooLarge'), 5)
}

/** 0 for films that others can play, but this device can't, or not yet. */
const secondsOf = (url: string): Promise<number> =>
  new Promise(resolve => {
    const film = document.createElement('video')
    film.onloadedmetadata = () => resolve(film.duration)
    film.onerror = () => resolve(0)
    setTimeout(resolve, patience, 0)
    film.preload = 'metadata'
    film.src = url
  })
