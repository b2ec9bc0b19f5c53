import { ask } from '../api'
import { track } from '../common/track'
import { shareCharacter } from '../contract'
import { t } from '../i18n'
import { botEventParams, CustomBotStatus, type UserModel } from '../models'
import { shareLink } from './shareLink'

export const canShareBot = ({ visibility, novelId }: UserModel): boolean =>
  visibility !== CustomBotStatus.Private && !novelId

/** Shares a link to a character. `from` is the place, by its name in events. */
export async function shareBot(bot: UserModel, from: string) {
  const { userId: botId, storyId } = bot
  track('ShareBotClick', { from, source: storyId ? 'story' : 'character', ...botEventParams(bot) })
  await shareLink(ask(shareCharacter, { botId }), link => t('shareChatText', ` ${link}`))
}
