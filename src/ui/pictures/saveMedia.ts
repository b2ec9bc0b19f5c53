import { track } from '../../common/track'
import { t } from '../../i18n'
import { loadToSave } from '../../media'
import type { Media } from '../../models'
import { saveFile } from '../../platform/files'
import { busy, toast } from '../layers/Overlays'

/** Saves a picture or film. On a phone, its share sheet takes it. */
export async function saveMedia({ url, isVideo }: Media, { isMarked = true } = {}) {
  try {
    const file = await busy(loadToSave(url, { isVideo, isMarked }))
    await saveFile(`Quorvel-${Date.now()}.${file.type.split('/')[1]}`, file)
  } catch {
    track('ImageSaveFailed', { type: isVideo ? 'video' : 'photo' })
    toast.error(t('saveFailed'))
  }
}
