import type { NetResultData } from '../../../api'
import { track } from '../../../common/track'
import { t } from '../../../i18n'
import { botEventParams, type UserModel } from '../../../models'
import { busy, confirm, toast } from '../../../ui'

/** Deletes a picture or film of a character after a question. Returns whether it is gone; otherwise the user knows why. */
export async function deleteMedia(
  bot: UserModel,
  type: 'photo' | 'selfie' | 'video',
  request: () => Promise<Pick<NetResultData, 'result' | 'errorMsg'>>,
): Promise<boolean> {
  const event = { media_type: type, ...botEventParams(bot) }
  track('CharMediaDeleteDialogShow', event)
  const question = { name: 'DeleteMediaConfirmDialog', text: t('deleteImageQuestion'), confirm: t('delete') }
  if (!(await confirm({ ...question, danger: true }))) return false
  const { result, errorMsg } = await busy(request())
  if (result) track('CharMediaDeleteSuccess', event)
  else toast.refused(errorMsg)
  return result
}
