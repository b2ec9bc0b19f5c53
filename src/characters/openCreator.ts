import { track } from '../common/track'
import { botEventParams, type UserModel } from '../models'
import { open } from '../navigation'

/** Opens the page of a character's creator. `from` is the place where it happens, by its name in events. */
export function openCreator(bot: UserModel, from: string) {
  const { creator, creatorId, creatorName, storyId, name, userId } = bot
  const id = (storyId && creatorId.trim()) || creator.trim()
  if (!id) return
  const { bot_owner } = botEventParams(bot)
  const source = storyId ? 'story' : 'character'
  track('CreatorNameClick', { from, creator_id: id, bot_name: name, bot_id: userId, bot_owner, source })
  void open('/allBotByCreator', { from, creatorId: id, creatorName, bot })
}
