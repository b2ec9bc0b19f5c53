import { ask } from '../api'
import { characters, ownCharacterGone } from '../characters'
import { deleteStory as request } from '../contract'
import { t } from '../i18n'
import type { UserModel } from '../models'
import { busy, confirm, toast } from '../ui'
import { ownStoriesChanged } from './ownStoriesChanged'
import { storyDrafts } from './StoryDrafts'

/** Deletes a published story, if the user is sure, with what was changed about it on this device. */
export async function deleteStory({ storyId, userId: botId, name }: UserModel) {
  const text = t('deleteNamedWarning', name)
  if (!(await confirm({ name: 'DeleteStoryDialog', text, confirm: t('delete'), danger: true }))) return
  const { result, errorMsg } = await busy(ask(request, { storyId }))
  if (!result) return toast.refused(errorMsg)
  characters().change(botId, { deleted: true })
  await storyDrafts().removeOf(storyId)
  ownCharacterGone.emit(botId)
  ownStoriesChanged.emit()
  toast.success(t('deletedSuccessfully'))
}
