import { track } from '../common/track'
import { t } from '../i18n'
import { botEventParams, type UserModel } from '../models'
import type { Stored } from '../storage'
import { confirm, toast } from '../ui'

interface Notice {
  title: string
  text?: string | undefined
  /** Whoever doesn't want it again gets a short message instead. */
  skip: Stored<boolean>
}

/** The user and the character don't know each other well enough yet for what `from` names in events. */
export async function tellLevel(bot: UserModel, from: string, { title, text, skip }: Notice) {
  if (skip.get()) return toast.warn(text ?? title)
  track('LevelLimitDialogShow', { ...botEventParams(bot), from })
  await confirm({ name: 'NotReachLevelTipsDialog', title, text, skip, confirm: t('gotIt'), cancel: null })
}
