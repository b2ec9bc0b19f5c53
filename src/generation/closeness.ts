import { neededLevel, tellLevel } from '../characters'
import { flag } from '../common/record'
import { t } from '../i18n'
import { isMine, type UserModel } from '../models'
import { stored, storedPerUser } from '../storage'

/** What characters only do for those whom they know, from which level on. Own characters do it at once. */
const levels = { selfie: 3, comic: 3, video_generate: 5 }
export type Favour = keyof typeof levels

/** The user has read which level it takes, and doesn't want to be told again. */
const knowsLevel = {
  selfie: stored('SELFIE_LEVEL_TIPS_DIALOG_NO_LONGER_SHOW', flag()),
  comic: stored('COMIC_LEVEL_TIPS_DIALOG_NO_LONGER_SHOW', flag()),
  video_generate: storedPerUser('VIDEO_LEVEL_TIPS_DIALOG_NO_LONGER_SHOW', flag()),
}

/** The level that the user still has to reach for it. */
export function missingLevel(bot: UserModel, favour: Favour): number | undefined {
  const level = neededLevel(isMine(bot) ? 1 : levels[favour])
  return bot.favorLevel < level ? level : undefined
}

/** Returns whether they know each other well enough. If not, the user has been told. */
export async function isCloseEnough(bot: UserModel, favour: Favour): Promise<boolean> {
  const level = missingLevel(bot, favour)
  if (!level) return true
  const text = favour === 'selfie' ? t('selfieAtLevel', level) : undefined
  await tellLevel(bot, favour, { title: t('unlockAtLevel', level), text, skip: knowsLevel[favour] })
  return false
}
