import { observer } from 'mobx-react-lite'
import { t } from '../i18n'
import type { UserModel } from '../models'
import { type Favour, missingLevel } from './closeness'

/** Tells at the top of a page if the user can't have it yet. */
export const LevelNeeded = observer(({ bot, favour }: { bot: UserModel; favour: Favour }) => {
  const level = missingLevel(bot, favour)
  if (!level) return null
  const text = favour === 'selfie' ? t('selfieAtLevel', level) : t('unlockAtLevel', level)
  return <p className="py-4 text-14 text-white/64">{text}</p>
})
