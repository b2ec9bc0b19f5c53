import { observer } from 'mobx-react-lite'
import { type PlainTextKey, t } from '../../i18n'
import { PhotoLikeStatus, shortCount } from '../../models'
import { Icon, type IconName } from '../../ui'
import type { PictureOpinions } from './PictureOpinions'

/** Lets people like a picture in a character's album, and talk about it. */
export const Opinions = observer(({ opinions }: { opinions: PictureOpinions }) => {
  const { status, likeCount, commentCount, like, dislike, comment } = opinions
  return (
    <footer className="absolute inset-x-0 bottom-[max(env(safe-area-inset-bottom),1.5rem)] flex justify-center gap-12">
      <Opinion
        icon="heart"
        label="likes"
        count={likeCount}
        isOn={status === PhotoLikeStatus.like}
        onClick={like}
        className="text-danger"
      />
      <Opinion icon="thumbs-down" label="dislike" isOn={status === PhotoLikeStatus.dislike} onClick={dislike} />
      <Opinion icon="message-circle" label="comments" count={commentCount} onClick={comment} />
    </footer>
  )
})

interface OpinionProps {
  icon: IconName
  label: PlainTextKey
  count?: number
  isOn?: boolean
  onClick: () => unknown
  /** While it is on. */
  className?: string
}

const Opinion = observer(({ icon, label, count = 0, isOn, onClick, className = '' }: OpinionProps) => (
  <button
    type="button"
    aria-label={t(label)}
    aria-pressed={isOn}
    onClick={() => void onClick()}
    className="glass flex h-44 items-center gap-8 rounded-full px-16 text-14 font-medium tabular-nums transition active:scale-96"
  >
    <Icon name={icon} size={20} fill={isOn} className={isOn ? `[animation:pop_300ms] ${className}` : ''} />
    {count > 0 && shortCount(count)}
  </button>
))
