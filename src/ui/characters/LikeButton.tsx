import { observer } from 'mobx-react-lite'
import { t } from '../../i18n'
import { shortCount, type UserModel } from '../../models'
import { likes } from '../../session'
import { Icon } from '../Icon'

interface Props {
  bot: UserModel
  /** The page on which it stands, as events name it. */
  from: string
}

/** A heart, and how many have given one. It stands on a picture. */
export const LikeButton = observer(({ bot, from }: Props) => {
  const liked = likes().has(bot.userId)
  const count = likes().countOf(bot)
  return (
    <button
      type="button"
      aria-label={t('likes')}
      aria-pressed={liked}
      onClick={() => likes().toggle(bot, from)}
      className="flex min-w-44 flex-col items-center text-12 font-medium text-shadow-photo transition active:scale-96"
    >
      <Icon name="heart" size={32} fill className={`transition-colors ${liked ? 'text-danger' : ''}`} />
      <span className="h-16">{count > 0 && shortCount(count)}</span>
    </button>
  )
})
