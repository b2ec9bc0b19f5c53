import { track } from '../common/track'
import { t } from '../i18n'
import { botEventParams, type UserModel } from '../models'
import { confirm } from '../ui'

type Question = Pick<Parameters<typeof confirm>[0], 'title' | 'text' | 'skip'>

/** The user and the character don't know each other well enough yet for what `from` names in events. */
export function tellLevel(bot: UserModel, from: string, question: Question) {
  track('LevelLimitDialogShow', { ...botEventParams(bot), from })
  return confirm({ name: 'NotReachLevelTipsDialog', ...question, confirm: t('gotIt'), cancel: null })
}
