import { track } from '../../common/track'
import { t } from '../../i18n'
import { loadToSave } from '../../media'
import { botEventParams, type Media, UserModel } from '../../models'
import { hasShareSheet, saveFile } from '../../platform/files'
import { busy, toast } from '../layers/Overlays'

interface Options {
  isMarked?: boolean
  /** The character whom it shows. */
  bot?: UserModel
  /** The place where the user asked for it, by its name in events. */
  from?: string
}

/** Saves a picture or film. On a phone, its share sheet takes it. */
export async function saveMedia({ url, isVideo }: Media, { isMarked = true, bot, from = '' }: Options = {}) {
  const about = { ...botEventParams(bot ?? UserModel.make()), from }
  const isShared = hasShareSheet()
  if (isShared) track('ShareMediaClick', about)
  else if (isVideo) track('VideoDownloadClick', about)
  try {
    const file = await busy(loadToSave(url, { isVideo, isMarked }))
    if (!(await saveFile(`Quorvel-${Date.now()}.${file.type.split('/')[1]}`, file))) return
    if (isShared) track('ShareMediaSuccess', about)
    else if (isVideo) track('VideoDownloadSuccess', about)
    else track('ImageSaveSuccess', { ...about, image_type: 'photo', page_count: 1 })
  } catch {
    track('ImageSaveFailed', { type: isVideo ? 'video' : 'photo' })
    toast.error(t('saveFailed'))
  }
}
