/*
 * Lets the user make a picture the cover, the face or the chat background of a character. Cover
 * and face are sent to the service first, and the character in the store changes once that has
 * succeeded. The background is left to `chatBackgrounds`.
 */
import { ask } from '../api'
import { track } from '../common/track'
import { setCover, setFace, updateCharacter } from '../contract'
import { t } from '../i18n'
import { botEventParams, isMine, type UserModel } from '../models'
import { askForFace, busy, toast } from '../ui'
import { characters } from './CharacterStore'
import { chatBackgrounds } from './chatBackgrounds'

/** What users can do with a picture of a character, as `showMoreOptions` offers it. */
export const usesOfPicture = (bot: UserModel, url: string) => ({
  coverPhotoSet: () => preferCover(bot, url),
  changeAvatar: () => makeFace(bot, url),
  chatBackground: () => putBehindChat(bot, url),
})

/** Nobody else sees it. */
async function preferCover(bot: UserModel, url: string) {
  const { userId: botId, backgroundUrl } = bot
  // The character's own `backgroundUrl` is not sent as a separate choice.
  const botSpaceCoverUrl = url === backgroundUrl ? '' : url
  const { result, errorMsg } = await busy(ask(setCover, { botId, botSpaceCoverUrl }))
  if (!result) return toast.refused(errorMsg, t('saveFailed'))
  characters().change(botId, { botSpaceCoverUrl })
  track('BotProfileCoverChangeSuccess', { cover_type: 'photos', ...botEventParams(bot) })
  toast.success(t('coverPhotoSet'))
}

/** Takes the character's face from a photo. Of one's own character, everybody sees it. */
async function makeFace(bot: UserModel, url: string) {
  // Without a face from the dialog, nothing is sent.
  const avatarUrl = await askForFace(url)
  if (!avatarUrl) return
  const { userId: botId } = bot
  // One's own character is itself updated; for somebody else's, `setFace` is asked instead.
  const { result, errorMsg } = await busy(
    isMine(bot) ? ask(updateCharacter, { botId, avatarUrl }) : ask(setFace, { botId, botAvatarUrl: avatarUrl }),
  )
  if (!result) return toast.refused(errorMsg, t('saveFailed'))
  characters().change(botId, { avatarUrl })
  track('BotAvatarChangeSuccess', botEventParams(bot))
  toast.success(t('savedSuccessfully'))
}

async function putBehindChat({ userId: botId, backgroundUrl }: UserModel, url: string) {
  // A network error counts as saved here, and only another failure is shown to the user.
  const { result, isNetworkError, errorMsg } = await chatBackgrounds().set(botId, url === backgroundUrl ? '' : url)
  if (result || isNetworkError) toast.success(t('savedSuccessfully'))
  else toast.refused(errorMsg, t('saveFailed'))
}
