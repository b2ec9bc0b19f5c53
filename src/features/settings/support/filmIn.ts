import { t } from '../../../i18n'
import { toast } from '../../../ui'

/** In seconds. */
const longest = 120
/** As many as the service takes. */
const mostBytes = 100 * 2 ** 20

/** Returns a local address at which a film can be seen, or undefined if the user has been told why it can't be sent. */
export async function filmIn(file: File): Promise<string | undefined> {
  const url = URL.createObjectURL(file)
  const isTooLong = (await secondsOf(url)) > longest
  if (!isTooLong && file.size <= mostBytes) return url
  URL.revokeObjectURL(url)
  toast.error(isTooLong ? t('videoDurationExceeded', longest) : t('videoTooLarge'), 5)
}

/** 0 for films that others can play, but this device can't. */
const secondsOf = (url: string): Promise<number> =>
  new Promise(resolve => {
    const film = document.createElement('video')
    film.onloadedmetadata = () => resolve(film.duration)
    film.onerror = () => resolve(0)
    film.preload = 'metadata'
    film.src = url
  })
