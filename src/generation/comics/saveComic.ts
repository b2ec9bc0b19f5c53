/*
 * Loads a comic's pages, turns them into named files and hands them over in one go. Loading and
 * saving share one `try`, so a failure in either is logged, tracked and told to the user.
 */
import { log } from '../../common/log'
import { track } from '../../common/track'
import { t } from '../../i18n'
import { loadToSave } from '../../media'
import { botEventParams, displayName, type UserModel } from '../../models'
import { saveFiles } from '../../platform/files'
import { busy, toast } from '../../ui'
import type { ComicSeries } from './ComicSeries'

/** Saves all pages of a comic, or none. On a phone, its share sheet takes them. */
export async function saveComic({ pages }: ComicSeries, bot: UserModel, from: string, { isMarked = true } = {}) {
  // A single page gets just this name, while three get `_1` to `_3`.
  const name = `${displayName(bot)}_Comic`
  try {
    // One page that fails to load rejects the whole `Promise.all`, so `saveFiles` is never reached
    // with a part of the comic.
    const files = await busy(
      Promise.all(
        pages.map(async ({ url }, i) =>
          fileOf(await loadToSave(url, { isMarked }), pages.length > 1 ? `${name}_${i + 1}` : name),
        ),
      ),
    )
    // Without a truthy answer nothing is tracked, neither as success nor as failure.
    if (!(await saveFiles(name, files))) return
    track('ImageSaveSuccess', { image_type: 'comic', from, page_count: pages.length, ...botEventParams(bot) })
  } catch (error) {
    log.warning('a comic was not saved', 'ComicSave', error)
    track('ImageSaveFailed', { type: 'comic' })
    toast.error(t('saveFailed'))
  }
}

/**
 * The file ending is the second half of the MIME type: `image/webp` gives `.webp`.
 */
const fileOf = (picture: Blob, name: string) =>
  new File([picture], `${name}.${picture.type.split('/')[1]}`, { type: picture.type })
