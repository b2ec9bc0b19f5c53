import { observer } from 'mobx-react-lite'
import { t } from '../../i18n'
import type { UserModel } from '../../models'
import { likes } from '../likes'
import { CountButton } from './CountButton'

interface Props {
  bot: UserModel
  /** The page on which it stands, as events name it. */
  from: string
}

/** A heart, and how many have given one. */
export const LikeButton = observer(({ bot, from }: Props) => (
  <CountButton
    icon="heart"
    label={t('likes')}
    count={likes().countOf(bot)}
    isOn={likes().has(bot.userId)}
    onClick={() => likes().toggle(bot, from)}
  />
))
