/*
 * Shares a link to a character, with a separate request for stories. A story's link is shared
 * bare, while that of another character is put into a translated text. `shareLink` waits for
 * either request and tells the user how it went.
 */
import { ask } from '../api'
import { track } from '../common/track'
import { shareCharacter, shareStory } from '../contract'
import { t } from '../i18n'
import { botEventParams, CustomBotStatus, type UserModel } from '../models'
import { shareLink } from './shareLink'

export const canShareBot = ({ visibility, novelId }: UserModel): boolean =>
  visibility !== CustomBotStatus.Private && !novelId

/** Shares a link to a character. `from` is the place, by its name in events. */
export async function shareBot(bot: UserModel, from: string) {
  const { userId: botId, storyId } = bot
  track('ShareBotClick', { from, source: storyId ? 'story' : 'character', ...botEventParams(bot) })
  await (storyId
    ? shareLink(linkToStory(storyId), link => link)
    : shareLink(ask(shareCharacter, { botId }), link => t('shareChatText', ` ${link}`)))
}

/**
 * Renames `shareUrl` to the field that `shareLink` reads, and keeps `result` and `errorMsg` for
 * its refusal.
 */
async function linkToStory(storyId: string) {
  const answer = await ask(shareStory, { storyId })
  return { ...answer, data: { shareLink: answer.data.shareUrl } }
}
