import { track } from '../common/track'
import type { RolePlayCharacter, UserModel } from '../models'
import { navigation, open } from '../navigation'

/** Opens a character's own page, or returns to it. `from` is the place where it happens, by its name in events. */
export function openProfile(bot: UserModel, from: string, toPhotos = false) {
  if (bot.novelId) return void open('/novelDetail', { botId: bot.userId, from })
  const isOpen = navigation.returnTo('/profile', args => args.bot.userId === bot.userId)
  if (!isOpen) void open('/profile', { bot, from, toPhotos })
}

/** Opens the page of somebody who takes part in a story. */
export function openCastMember(story: UserModel, character: RolePlayCharacter, from: string) {
  const { characterId: character_id, name: character_name } = character
  const { storyId: story_id, userId: bot_id } = story
  track('CharacterDetailClick', { character_id, character_name, story_id, bot_id, from })
  void open('/rolePlayCharacterDetail', { character, story })
}
