import { observer } from 'mobx-react-lite'
import { t } from '../../i18n'
import type { UserModel } from '../../models'
import { likes } from '../likes'
import { CountButton } from './CountButton'

interface Props {
  bot: UserModel
  /** The page that contains the button, by its name in events. */
  from: string
}

/** A heart with the number of likes. */
export const LikeButton = observer(({ bot, from }: Props) => (
  <CountButton
    icon="heart"
    label={t('likes')}
    count={likes().countOf(bot)}
    isOn={likes().has(bot.userId)}
    onClick={() => likes().toggle(bot, from)}
  />
))
